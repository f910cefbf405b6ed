using Pemko.Game.Localisation;

namespace Pemko.Game.Home;

/// <summary>Lets a family wait for its language or go on in English.</summary>
public sealed class SlowInternetConnectionErrorPopup : ErrorPopup
{
    const float SecondsWithoutWait = 15;

    public SceneObject? btn_Wait { get; set; }
    public SceneObject? btn_Skip { get; set; }
    public SceneObject? btnClose { get; set; }

    /// <summary>Set before the popup first shows: it has waited once already, offers only English and closes by itself.</summary>
    public bool isHideWaitBtn { get; set; }

    public void OnWaitButtonClick(SceneObject button) => OnClose(button);

    public void OnSkipButtonClick(SceneObject button) => OnClose(button);

    protected override void OnStarted()
    {
        btn_Skip?.Find("Text")?.Need<Label>().setFormattedTextWithID("txt_ContinueIn", new("###", LocalizationExtention.GetTextFromID("txt_EnglishWord")));
        if (!isHideWaitBtn) return;
        if (btn_Wait != null) btn_Wait.Active = false;
        if (btnClose != null) btnClose.Active = true;
        CallAfter(SecondsWithoutWait, onBackClick);
    }
}
