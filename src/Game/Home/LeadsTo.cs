using Pemko.Game.Packs;
using Pemko.Game.Shell;

namespace Pemko.Game.Home;

/// <summary>
/// Stands on a button and names what it opens. A button that leads nowhere yet stays out of sight, whatever else the rules say; it shows by itself as soon as
/// the last of its screens has a template.
/// </summary>
public sealed class LeadsTo : Component
{
    public List<string> Screens { get; set; } = [];

    /// <summary>Brings its own screens.</summary>
    public string Pack { get; set; } = "";

    bool IsThere => Screens.TrueForAll(StackManager.IsBuilt) && (Pack == "" || AssetBundleManager.Instance.isBundleContains(Pack) || World.PackStore.Has(Pack));

    protected override void OnEnabled()
    {
        if (!IsThere) Object.Active = false;
    }
}
