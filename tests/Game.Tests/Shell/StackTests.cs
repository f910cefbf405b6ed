using Pemko.Engine.Scene;
using Pemko.Game.Shell;

namespace Pemko.Game.Tests.Shell;

public sealed class StackTests : EmptyWorld
{
    readonly List<string> announced = [];

    public StackTests() => StackManager.OnScreenStatusUpdatedEvent += (status, name) => announced.Add(status ? name : $"({name})");

    static StackManager Stack => StackManager.Instance;

    [Fact]
    public void A_full_screen_hides_the_one_below_and_an_overlay_does_not()
    {
        var home = Screen("Home");
        var (full, overlay) = (Screen("Full", active: false), Screen("Overlay", active: false, isScreen: false));
        Stack.PushScreen(home);

        Assert.Same(overlay, Stack.SpawnUIScreen("Overlay"));
        Assert.True(home.Active && overlay.Active);
        Stack.PopScreeen();
        Assert.Same(full, Stack.SpawnUIScreen("Full"));
        Assert.True(full.Active && !home.Active);

        // a screen that is open already keeps its place, hides nothing, and is told again
        home.Active = true;
        Stack.PushScreen(overlay);
        Stack.SpawnUIScreen("Full");
        Assert.True(overlay.Active);
        Assert.Equal("Overlay", Stack.GetPeekScreenName());
        Assert.Equal(["Home", "Overlay", "Overlay", "Full", "Overlay", "Full"], announced);
    }

    [Fact]
    public void A_popped_screen_is_told_by_its_own_name_and_an_empty_stack_has_none()
    {
        Assert.Null(Stack.PopScreeen());
        Assert.Equal("", Stack.GetPeekScreenName());
        Assert.Null(Stack.SpawnUIScreen(""));
        Assert.Null(Stack.SpawnUIScreen("Nowhere"));        // no empty screen for a child to be lost on
        Stack.PushScreen(Screen("Below"));
        Stack.PushScreen(Screen("OnBoardingHelpPopup"));
        Stack.PopScreeen()!.DestroyNow();
        Assert.Equal(["Below", "OnBoardingHelpPopup"], announced);      // opening that help is not told, closing it is
    }

    [Theory]
    [InlineData("StampCollection", true, true)]
    [InlineData("GoodJob_EN", true, true)]
    [InlineData("My StampCollection", false, false)]
    [InlineData("GamePlay", true, false)]
    [InlineData("MainMenu", false, false)]
    public void Rewards_and_play_are_known_by_their_names(string name, bool special, bool reward) =>
        Assert.Equal((special, reward), (Stack.IsSpecialScreen(name), Stack.IsBackAllowed(name)));

    [Fact]
    public void Back_passes_a_closed_gate_only_from_a_close_button()
    {
        Stack.PushScreen(Screen("Below"));
        var top = Screen("Top");
        Stack.PushScreen(top);
        InputController.Instance.DisableInput();
        Stack.OnBackButtonPressed(false);
        Assert.Equal("Top", Stack.GetPeekScreenName());
        Stack.OnBackButtonPressed(true);
        world.Step();
        Assert.True(top.IsDestroyed);
        Assert.Equal("Below", announced[^1]);
    }

    [Fact]
    public void A_screen_may_refuse_and_one_with_tabs_first_goes_to_its_first_tab()
    {
        Stack.PushScreen(Screen("Below"));
        var refusing = Screen("Asks");
        refusing.Add<Refusal>();
        Stack.PushScreen(refusing);
        Stack.OnBackButtonPressed(true);
        Assert.Equal("Asks", Stack.GetPeekScreenName());
        Stack.PopScreeen();

        var tabbed = Screen("Setting_Panel");
        tabbed.Add<Tabs>();
        Stack.PushScreen(tabbed);
        Stack.OnBackButtonPressed(true);
        Assert.Equal("Setting_Panel", Stack.GetPeekScreenName());
        Stack.OnBackButtonPressed(true);
        Assert.Equal("Below", Stack.GetPeekScreenName());
    }

    [Fact]
    public void The_hiding_game_slides_away_before_it_goes()
    {
        Stack.PushScreen(Screen("Below"));
        var hiding = Screen("FindPemkoGiftScreen");
        AddFrame().HasPressedNext = true;
        Stack.PushScreen(hiding);
        Stack.OnBackButtonPressed(true);
        Assert.Equal("Below", Stack.GetPeekScreenName());
        Play(.9);
        Assert.Equal(0, hiding.AnchoredPosition.X);
        Play(1);
        Assert.InRange(hiding.AnchoredPosition.X, -1599, -1);
        Play(.7);
        Assert.True(hiding.IsDestroyed);
    }

    /// <summary>The first press shows the notice, the second one leaves.</summary>
    [Theory]
    [InlineData(false, .5)]
    [InlineData(true, 0)]          // the closing book covers the change
    public void Back_leads_from_play_to_the_home_screen(bool hasBook, double delay)
    {
        var home = Stack.MainMenu = Screen("MainMenu", active: false);
        var frame = AddFrame();
        if (hasBook) GameUIController.Instance.LoadingBookAnimation = new("Book");
        ConstantData.Instance.lstFirstLaunchFixedModes.Add(3);
        Stack.PushScreen(home);
        var play = Screen("GamePlay");
        Stack.PushScreen(play);

        Stack.OnBackButtonPressed(true);
        Play(1);
        Assert.Equal(("GamePlay", false, "notice"), (Stack.GetPeekScreenName(), home.Active, string.Join(' ', frame.Calls)));

        Stack.OnBackButtonPressed(true);
        Play(delay * .9);
        Assert.True(play.Active);
        Play(.1);
        Assert.Equal(("MainMenu", true, true), (announced[^1], home.Active, play.IsDestroyed));
        Play(delay);
        Assert.Equal(["notice", "remove", "remove", "leave"], frame.Calls);
        Assert.Empty(ConstantData.Instance.lstFirstLaunchFixedModes);
    }

    static Frame AddFrame() => (GameUIController.Instance.GameplayUI = new("Frame")).Add<Frame>();

    static SceneObject Screen(string name, bool active = true, bool isScreen = true)
    {
        var screen = new SceneObject(name, active: active);
        if (!active) screen.Add<PrespawedScreen>().isScreen = isScreen;
        return screen;
    }

    sealed class Refusal : Component, IAnswersBack
    {
        public bool OnBackButton() => false;
    }

    sealed class Tabs : Component, IHasTabs
    {
        public bool IsOnHomeTab { get; private set; }

        public void DeviceBackCall() => IsOnHomeTab = true;
    }

    sealed class Frame : Component, IGameplayFrame
    {
        public bool HasPressedNext { get; set; }
        public List<string> Calls { get; } = [];

        public bool OnBackButton() => HasPressedNext;

        public bool OnBackButton_1()
        {
            if (HasPressedNext || Calls.Contains("notice")) return true;
            Calls.Add("notice");
            return false;
        }

        public void SetUpForBg() { }
        public void HideExitNotice() { }
        public void DisablePreviousObj() => Calls.Add("remove");
        public void LeavePlay() => Calls.Add("leave");
    }
}
