namespace Pemko.Game.Home;

/// <summary>Shown by everything that needs the internet while there is none.</summary>
public sealed class NoInternetConnectionErrorPopup : Component
{
    protected override void OnDisabled()
    {
        if (!World.IsEnding) PreferedLangugaeController.Instance.SetPrefsForSelectLanguageFlow();
    }
}
