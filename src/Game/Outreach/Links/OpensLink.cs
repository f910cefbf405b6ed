using Pemko.Game.Parents.Gate;
using Pemko.Game.Shell;

namespace Pemko.Game.Outreach.Links;

/// <summary>Stands on a button, which then opens a page outside. On a screen that is <see cref="ScreenTraits.IsOpenToChildren"/> the gate comes first.</summary>
public sealed class OpensLink : AnswersButton
{
    /// <summary>Its name in the settings of the build; none: the name of the button.</summary>
    public string Address { get; set; } = "";

    /// <summary>The whole address, where a table knows it; it goes before the name.</summary>
    public string Link { get; set; } = "";

    /// <summary>What the gate is told; its question depends on it.</summary>
    public NEXTOPEN_PARENTSHARESCREEN Target { get; set; } = NEXTOPEN_PARENTSHARESCREEN.NewShopstore;

    /// <summary>The screen has done its work with it and closes. Offline it stays, to be tried again.</summary>
    public bool ClosesScreen { get; set; }

    bool AsksGrownUp => Object.GetInParents<ScreenTraits>()?.IsOpenToChildren == true;

    protected override void Press() => this.AnswerPress(Object, Open);

    void Open()
    {
        string link = Link != "" ? Link : ShopController.Address(Address == "" ? Object.Name : Address);
        bool asks = AsksGrownUp;
        if (ClosesScreen && World.Device.IsOnline) StackManager.Instance.CloseScreenOf(Object);
        if (asks) GateTargets.Ask(Target, link);
        else ShopController.OpenExternalURL(link);
    }
}
