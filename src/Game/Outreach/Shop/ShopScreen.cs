using Pemko.Game.Outreach.Links;
using Pemko.Game.Shell;

namespace Pemko.Game.Outreach.Shop;

/// <summary>
/// Shirts on the parents' pages. A press asks in which shop to look at it. Each third visit begins with the question whether the family would like to help in
/// another way.
/// </summary>
public sealed class ShopScreen : Component
{
    const string HintWasShown = "IsFirstTimeScroll", Support = "WayToSupportShare";
    const float UntilSupport = 1, HintRest = 1.5f, HintSeconds = 2;
    const int VisitsBetween = 3;

    public ScrollView Scroll { get; set; } = null!;

    public void onShopButtonClick(SceneObject item) => this.AnswerPress(item, () => AskForShop(item));

    protected override void OnStarted()
    {
        bool isKnown = World.Preferences.GetInt(HintWasShown) == 1;
        if (ShopController.Instance.ShopCount() % VisitsBetween == 1) CallAfter(UntilSupport + (isKnown ? 0 : HintRest + HintSeconds), AskForSupport);
        if (isKnown) return;
        World.Preferences.SetInt(HintWasShown, 1);
        StartRoutine(ShowThatItScrolls());
    }

    /// <summary>In front, and with the picture of what was pressed.</summary>
    static void AskForShop(SceneObject item)
    {
        if (StackManager.Instance.SpawnUIScreen("ShopItemBuyConformationPopup") is not { } question) return;
        question.Need("MainContent/Figure").Need<Picture>().Sprite = item.Need("Picture").Need<Picture>().Sprite;
    }

    void AskForSupport()
    {
        if (StackManager.Instance.IsInFront(Object) && StackManager.IsBuilt(Support)) StackManager.Instance.SpawnUIScreen(Support);
    }

    IEnumerator<Wait> ShowThatItScrolls()
    {
        InputController.Instance.DisableInputForDelay(HintRest + HintSeconds);
        yield return Wait.Frame;
        Scroll.FollowsFingers = false;
        Scroll.HorizontalPosition = 1;
        yield return Wait.Seconds(HintRest);
        Scroll.Content!.AnimateAnchoredX(0, HintSeconds).OnComplete(() => Scroll.FollowsFingers = true);
    }
}
