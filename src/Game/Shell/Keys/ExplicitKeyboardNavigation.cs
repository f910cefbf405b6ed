namespace Pemko.Game.Shell.Keys;

/// <summary>Put it on a screen, a popup or an activity, and its controls can be used by keys.</summary>
public sealed class ExplicitKeyboardNavigation : ScreenNavigation;
