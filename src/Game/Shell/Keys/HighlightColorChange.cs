namespace Pemko.Game.Shell.Keys;

/// <summary>Gives the highlight frame the calm colour of the grown-ups' settings, and its own everywhere else.</summary>
public sealed class HighlightColorChange : Component
{
    /// <summary>Dark beside white pages, a full glow would look like a second frame.</summary>
    const float CalmGlow = .45f;

    public Color defaultColor { get; set; } = Color.White;
    public Color defaultColor_Glow { get; set; } = Color.White;
    public Color NewSettingScreen { get; set; } = Color.White;

    public Graphic? Frame { get; set; }
    public Graphic? Glow { get; set; }

    protected override void OnEnabled()
    {
        StackManager.OnScreenStatusUpdatedEvent.Hear(Recolour);
        Recolour(true, StackManager.Instance.GetPeekScreenName());
    }

    void Recolour(bool status, string screenName)
    {
        bool calm = ScreenTraits.Of(StackManager.Instance.PeekScreen()).IsCalm;
        if (Frame != null) Frame.Tint = calm ? NewSettingScreen : defaultColor;
        if (Glow != null) Glow.Tint = calm ? NewSettingScreen.WithAlpha(CalmGlow) : defaultColor_Glow;
    }
}
