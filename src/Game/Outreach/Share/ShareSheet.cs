using Pemko.Game.Localisation;
using Pemko.Game.Shell;

namespace Pemko.Game.Outreach.Share;

/// <summary>Asks how pictures and words shall reach others: a letter, words to paste, or the folder in which the pictures lie.</summary>
public sealed class ShareSheet : Component
{
    const float SecondsOfCopied = 2;

    /// <summary>The words on the button that copies.</summary>
    public Label Copy { get; set; } = null!;

    /// <summary>Afterwards it says where the pictures lie.</summary>
    public Label Info { get; set; } = null!;

    public Label Title { get; set; } = null!;
    public Picture Figure { get; set; } = null!;

    static NativeShareController Shared => NativeShareController.Instance;

    /// <summary>Who has no program for letters can paste the words into a page for them.</summary>
    public void WriteLetter(SceneObject button) => this.AnswerPress(button, () =>
    {
        if (!World.Device.BeginLetter(Shared.Subject, Shared.Message)) TakeCopy();
    });

    public void CopyWords(SceneObject button) => this.AnswerPress(button, TakeCopy, after: .1f);

    public void ShowPicture(SceneObject button) => this.AnswerPress(button, () =>
    {
        if (World.Device.ShowInFolder(Shared.Files) is { } folder) Info.Text = folder;
        else Info.setTextWithID("txtNoSpaceTitle");
    });

    protected override void OnCreated()
    {
        Shared.Complete();
        if (Shared.Preview is not { } preview) return;
        Figure.Sprite = preview;
        Title.setTextWithID("txtShare");
    }

    protected override void OnDisabled() => Shared.Forget();

    void TakeCopy()
    {
        if (!World.Device.CopyText(Shared.Message)) return;
        Copy.setTextWithID("txtShareCopied");
        CallAnew(SecondsOfCopied, OfferCopy);
    }

    void OfferCopy() => Copy.setTextWithID("txtShareCopy");
}
