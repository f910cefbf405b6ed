using Pemko.Game.Localisation;

namespace Pemko.Game.Shell.Fitting;

/// <summary>Keeps a text from growing wider than its place. In scripts that need more room the fitter goes on measuring it.</summary>
public sealed class selfSizeHandler : Component
{
    public float maxWidth { get; set; }

    protected override void OnEnabled() => StartRoutine(SetText());

    IEnumerator<Wait> SetText()
    {
        yield return Wait.EndOfFrame;
        if (Get<ContentFitter>() is { } fitter && LocaleManager.CurrentCode is not ("GU" or "PA" or "BN")) fitter.Enabled = false;
        if (Object.SizeDelta.X > maxWidth) Object.SizeDelta = Object.SizeDelta with { X = maxWidth };
    }
}
