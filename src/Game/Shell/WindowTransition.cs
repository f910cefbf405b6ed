namespace Pemko.Game.Shell;

/// <summary>
/// Slides a popup's panel in from above over a backdrop that grows dark. A popup that closes is gone at once, with all that its closing brings about; only
/// its picture slides away (<see cref="LeavingPicture"/>).
/// </summary>
public sealed class WindowTransition : Component
{
    internal const float FadeSeconds = .4f;
    const float DimmedOpacity = .75f, Above = 1200;

    public SceneObject? WindowContent { get; set; }
    public Graphic? imgBlackBG { get; set; }
    public bool doAnimateOnSpawn { get; set; } = true;
    public bool doAnimateOnDespawn { get; set; }
    public bool doShowOpacityOnSpawn { get; set; } = true;
    public bool doShowOpacityOnDespawn { get; set; } = true;

    /// <summary>For a whole page: it fades in and out instead of sliding. Its content has a <see cref="Group"/>.</summary>
    public bool Fades { get; set; }

    /// <summary>How long the panel takes to come in.</summary>
    public float SlideSeconds { get; set; } = .4f;

    /// <summary>Destroyed after closing; otherwise only switched off.</summary>
    public bool RemoveOnDespawn { get; set; } = true;

    public void OnWindowSpawn()
    {
        if (doShowOpacityOnSpawn) imgBlackBG?.AnimateOpacity(DimmedOpacity, FadeSeconds);
        if (!doAnimateOnSpawn || WindowContent == null) return;
        if (Fades)
        {
            var page = WindowContent.Need<Group>();
            page.Opacity = 0;
            page.AnimateOpacity(1, FadeSeconds);
            return;
        }
        WindowContent.AnchoredPosition = WindowContent.AnchoredPosition with { Y = Above };
        WindowContent.AnimateLocalY(0, SlideSeconds).Ease(Ease.Linear);
    }

    public void OnWindowDespawn()
    {
        if (doAnimateOnDespawn && WindowContent != null) LeavingPicture.Of(WindowContent, doShowOpacityOnDespawn ? imgBlackBG : null, Fades);
        if (RemoveOnDespawn) Object.Destroy();
        else Object.Active = false;
    }
}
