using Pemko.Engine.Scene;
using Pemko.Game.Shell;

namespace Pemko.Game.Tests.Shell;

public sealed class StackTests : EmptyWorld
{
    readonly List<string> announced = [];

    public StackTests() => StackManager.OnScreenStatusUpdatedEvent.Hear((status, name) => announced.Add(status ? name : $"({name})"));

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
        var help = Screen("OnBoardingHelpPopup");
        help.Add<ScreenTraits>().IsFirstHelp = true;
        Stack.PushScreen(help);
        Stack.PopScreeen()!.DestroyNow();
        Assert.Equal(["Below", "OnBoardingHelpPopup"], announced);      // opening that help is not told, closing it is
    }

    /// <summary>As after the film on the welcome page.</summary>
    [Fact]
    public void The_back_key_rests_only_while_a_first_help_is_open()
    {
        Stack.PushScreen(Screen("Below"));
        var help = Screen("Welcome");
        help.Add<ScreenTraits>().IsFirstHelp = true;
        Stack.PushScreen(help);
        Stack.PushScreen(Screen("Film"));
        Stack.OnBackButtonPressed(true);
        Assert.True(InputController.Instance.IsIntialHelpEnable);
        Stack.OnBackButtonPressed(true);
        Assert.False(InputController.Instance.IsIntialHelpEnable);
    }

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
    public void A_top_screen_that_somebody_destroyed_is_no_dead_end()
    {
        Stack.PushScreen(Screen("Below"));
        var middle = Screen("Middle");
        Stack.PushScreen(middle);
        var lost = Screen("Lost");
        Stack.PushScreen(lost);
        lost.Destroy();
        Assert.Equal("Middle", Stack.GetPeekScreenName());
        Stack.OnBackButtonPressed(true);
        Assert.True(middle.IsLeaving);
        Assert.Equal("Below", Stack.GetPeekScreenName());
    }

    /// <summary>The wait for a language's voices lies in the scene and shows again and again.</summary>
    [Fact]
    public void A_screen_that_shows_again_is_in_front()
    {
        var wait = Screen("Wait");
        Stack.PushScreen(wait);
        wait.Active = false;
        Stack.PushScreen(Screen("List"));
        wait.Active = true;
        Stack.PushScreen(wait);
        Assert.Equal("Wait", Stack.GetPeekScreenName());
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
}
