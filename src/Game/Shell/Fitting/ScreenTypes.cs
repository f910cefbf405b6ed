namespace Pemko.Game.Shell.Fitting;

static class ScreenTypes
{
    /// <summary>From the squarest to the widest.</summary>
    internal static T Pick<T>(this ScreenType type, params ReadOnlySpan<T> values) => values[(int)type];
}
