using Pemko.Game.Parents.Gate;
using Pemko.Game.Shell;

namespace Pemko.Game.Outreach.Links;

/// <summary>Stands on a button, which then opens a page outside.</summary>
public sealed class OpensLink : Component
{
    /// <summary>Its name in the settings of the build; none: the name of the button.</summary>
    public string Address { get; set; } = "";

    /// <summary>Children may be here: first comes the gate.</summary>
    public bool AsksGrownUp { get; set; }

    Button Button => Object.Need<Button>();

    protected override void OnEnabled() => Button.Clicked += Press;

    protected override void OnDisabled() => Button.Clicked -= Press;

    void Press() => this.AnswerPress(Object, Open);

    void Open()
    {
        string link = ShopController.Address(Address == "" ? Object.Name : Address);
        if (AsksGrownUp) GateTargets.Ask(NEXTOPEN_PARENTSHARESCREEN.NewShopstore, link);
        else ShopController.OpenExternalURL(link);
    }
}
