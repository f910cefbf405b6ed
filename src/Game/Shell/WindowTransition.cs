namespace Pemko.Game.Shell;

/// <summary>Slides a popup's panel in from above over a backdrop that grows dark, and both away again.</summary>
public sealed class WindowTransition : Component
{
    const float FadeSeconds = .4f, DimmedOpacity = .75f, Above = 1200, Below = -1500;

    public SceneObject? WindowContent { get; set; }
    public Graphic? imgBlackBG { get; set; }
    public bool doAnimateOnSpawn { get; set; } = true;
    public bool doAnimateOnDespawn { get; set; }
    public bool doShowOpacityOnSpawn { get; set; } = true;
    public bool doShowOpacityOnDespawn { get; set; } = true;

    /// <summary>Destroyed after closing; otherwise only switched off.</summary>
    public bool RemoveOnDespawn { get; set; } = true;

    public void OnWindowSpawn()
    {
        SetTouchable(true);
        if (doShowOpacityOnSpawn) imgBlackBG?.AnimateOpacity(DimmedOpacity, FadeSeconds);
        if (!doAnimateOnSpawn || WindowContent == null) return;
        WindowContent.AnchoredPosition = WindowContent.AnchoredPosition with { Y = Above };
        WindowContent.AnimateLocalY(0, Object.Name.Contains("ReviewAndRatePopup") ? .2f : .4f).Ease(Ease.Linear);
    }

    public void OnWindowDespawn()
    {
        SetTouchable(false);
        if (doShowOpacityOnDespawn) imgBlackBG?.AnimateOpacity(0, FadeSeconds);
        if (doAnimateOnDespawn && WindowContent != null) WindowContent.AnimateLocalY(Below, FadeSeconds).Ease(Ease.Linear).OnComplete(End);
        else End();
    }

    /// <summary>A popup that leaves has had its answer. Its backdrop still keeps touches from the screen below.</summary>
    void SetTouchable(bool touchable)
    {
        if (WindowContent != null) (WindowContent.Get<Group>() ?? WindowContent.Add<Group>()).TakesTouches = touchable;
    }

    void End()
    {
        if (RemoveOnDespawn) Object.Destroy();
        else Object.Active = false;
    }
}
