using Pemko.Engine.Resources.Templates;
using Pemko.Engine.Scene;

namespace Pemko.Engine.Resources.Preparing;

/// <summary>On a screen: what a child may see next from here, made ready in a quiet moment.</summary>
public sealed class PrepareNext : Component, IChecked
{
    /// <summary>Screens, popups and parts.</summary>
    public List<string> Templates { get; set; } = [];

    public List<string> Effects { get; set; } = [];

    /// <summary>Seconds until its own screen has come to rest.</summary>
    public float After { get; set; } = 1;

    protected override void OnStarted() => CallAfter(After, Begin);

    IEnumerable<string> IChecked.FindFaults() =>
        Templates.Where(name => !World.Resources.Has(name + ".scene")).Concat(Effects.Except(World.Effects.Names)).Select(name => $"there is no \"{name}\" to prepare");

    void Begin()
    {
        var ahead = World.Prepare();
        foreach (var effect in Effects) ahead.Effect(effect);
        foreach (var template in Templates) ahead.Template(template);
    }
}
