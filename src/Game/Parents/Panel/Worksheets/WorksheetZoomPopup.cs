using Pemko.Engine.Resources.Pictures;
using Pemko.Game.Localisation;
using Pemko.Game.Outreach.Share;
using Pemko.Game.Shell;

namespace Pemko.Game.Parents.Panel.Worksheets;

/// <summary>A page as large as it fits, to be printed or passed on. The family's own program prints it: what opens there, the game doesn't learn, so it says where the page lies.</summary>
public sealed class WorksheetZoomPopup : Component
{
    const string Title = "Pemko Worksheet";
    const float SecondsOfNote = 9;

    public Picture worksheet_Image { get; set; } = null!;
    public Picture Shadow { get; set; } = null!;

    /// <summary>Says where the printed page lies, or that there was no room for it.</summary>
    public SceneObject Note { get; set; } = null!;
    public Label NoteText { get; set; } = null!;

    PictureAsset? Page => World.Pictures.Find(worksheet_Image.Sprite ?? "");

    public void onBtnPrintClick(SceneObject button) => this.AnswerPress(button, Print, rest: .8f);

    public void onBtnShareClick(SceneObject button) => this.AnswerPress(button, () =>
    {
        if (Page is { } page) NativeShareController.Instance.onNativeShareWithImage($"{Title}.pdf", PrintedPage.Pdf(page, Title), worksheet_Image.Sprite!);
    });

    protected override void OnCreated()
    {
        var pages = worksheetController.Instance;
        worksheet_Image.Sprite = Shadow.Sprite = pages.Of(pages.currentlyZoomWorksheet).Page;
    }

    void Print()
    {
        if (Page is not { } page) return;
        if (World.Device.OpenForPrinting($"{Title}.pdf", PrintedPage.Pdf(page, Title)) is { } folder) NoteText.setFormattedTextWithID("txtPageSaved", new("###", folder));
        else NoteText.setTextWithID("txtNoSpaceTitle");
        Note.Active = true;
        CallAnew(SecondsOfNote, HideNote);
    }

    void HideNote() => Note.Active = false;
}
