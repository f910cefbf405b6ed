namespace Pemko.Game.Localisation;

/// <summary>Turns its object round while the language is written from right to left, and back afterwards, also when it was hidden meanwhile.</summary>
public abstract class Mirrored : Component
{
    bool isMirrored;

    /// <summary>For objects that come in with a motion of their own.</summary>
    public float Delay { get; set; }

    protected abstract void Mirror(bool rightToLeft);

    protected override void OnEnabled()
    {
        ArabicLanguageController.LanguageChange.Hear(Follow);
        CallAfter(Delay, Follow);
    }

    void Follow()
    {
        if (!IsRunning || isMirrored == ArabicLanguageController.Instance.IsArabicLanguage) return;
        isMirrored = !isMirrored;
        Mirror(isMirrored);
    }
}
