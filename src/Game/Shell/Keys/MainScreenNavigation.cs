namespace Pemko.Game.Shell.Keys;

/// <summary>The navigation of the home screen, which others ask to take the selection back.</summary>
public sealed class MainScreenNavigation : ScreenNavigation
{
    static readonly PerRun<MainScreenNavigation?> stored = new(() => null);

    public static MainScreenNavigation? Instance => stored.Value.Exists() ? stored.Value : null;

    public void MainMenuSelectFirstSelectable() => SelectFirstSelectable();

    protected override void OnCreated()
    {
        if (Instance == null) stored.Value = this;
    }
}
