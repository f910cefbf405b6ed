using Pemko.Game.Outreach.Links;
using Pemko.Game.Shell;

namespace Pemko.Game.Outreach.Shop;

/// <summary>Apps and films for everybody; shirts, books and toys where they are sold.</summary>
public sealed class ShopPopUp : Component
{
    public Tabs Tabs { get; set; } = null!;
    public SceneObject ButtonShop { get; set; } = null!;
    public SceneObject ButtonWoodenToys { get; set; } = null!;

    protected override void OnEnabled()
    {
        World.Pointers.MultiTouch = false;
        (ButtonShop.Active, ButtonWoodenToys.Active) = (ShopController.IsValidCountryForShop, ConstantData.IsToyModuleEnable);
    }

    protected override void OnStarted()
    {
        bool isForToys = ConstantData.IsToyModuleEnable && World.Preferences.GetInt("OpenDirectToySection") == 1;
        Tabs.Choose(isForToys ? ButtonWoodenToys.Need<Tab>() : Tabs.First!);
    }

    protected override void OnDisabled() => World.Pointers.MultiTouch = true;
}
