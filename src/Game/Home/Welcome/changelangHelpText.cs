using Pemko.Game.Localisation;

namespace Pemko.Game.Home.Welcome;

/// <summary>Tells in how many languages the game can be played.</summary>
public sealed class changelangHelpText : Component
{
    protected override void OnEnabled() =>
        Object.Need<Label>().setFormattedTextWithID("txtInitHelpChangeLangDesc", new("###", $"{LocaleManager.Instance.locales.Count}"));
}
