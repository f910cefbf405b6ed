using Pemko.Engine.Device;
using Pemko.Engine.Input;
using Pemko.Engine.Testing;
using Pemko.Game.Family;
using Pemko.Game.Home;
using Pemko.Game.Home.Friends;
using Pemko.Game.Play;
using Pemko.Game.Shell;

namespace Pemko.Game.Tests.Home;

public sealed class StartTests : IDisposable
{
    readonly string family = Directory.CreateTempSubdirectory("pemko-").FullName;

    public void Dispose() => Directory.Delete(family, recursive: true);

    /// <summary>The greeting's end, the full bar and the clip of the name all ask for the home screen; without a greeting a short wait does.</summary>
    [Theory]
    [InlineData(1, true, 9.8)]
    [InlineData(2, true, 9.8)]
    [InlineData(1, false, 4.2)]
    public void Home_opens_once_after_the_greeting(int seed, bool greets, double longest)
    {
        using var stage = new StagePlayer(world =>
        {
            world.Preferences.SetInt("IsSystemLanguageDetectFlowShow", 1);
            if (!greets) world.Preferences.SetInt("IsShowCharIntroOnLaunch", 0);
            GameStart.Boot(world);
        }, new() { Seed = seed })
        { StopsAtErrors = true };
        stage.Wait(greets ? 8 : 2.5);
        Assert.Null(MainScreen.Instance);
        stage.Until(() => MainScreen.Instance != null, longest);
        var home = MainScreen.Instance;
        stage.Wait(5);
        Assert.Equal(home, MainScreen.Instance);
        Assert.Equal(1, PreferedLangugaeController.Instance.LaunchCountForInitalHelp);
        Assert.DoesNotContain(stage.World.Root.Children, o => o.Name is "BootScene" or "PetalCurtain");
        stage.Tap("btn_play");
        stage.Wait(.1);
        Assert.True(GameplayUI.Instance!.Change.IsUnderWay);
    }

    [Fact]
    public void Who_solves_one_activity_a_day_gets_something_special_every_other_day()
    {
        foreach (bool isActivityNext in (bool[])[true, false, true])
        {
            using var stage = Stage.Start(new() { Data = family });
            var cycle = GameplayUI.Instance!.Cycle;
            cycle.CompletedActivityCount++;
            Assert.Equal(isActivityNext, cycle.isNextStartGamePlay());
        }
    }

    /// <summary>The fifth start belongs to a help that nobody opens; on all others the friends introduce themselves, Pemko first or Zuli in turn.</summary>
    [Fact]
    public void Each_start_shows_what_is_its_own()
    {
        for (int start = 1; start <= 6; start++)
        {
            using var stage = Stage.Start(new() { Data = family });
            stage.Wait(8);
            Assert.Equal((start, start != 5), (PreferedLangugaeController.Instance.LaunchCountForInitalHelp, CharacterIntroController.Instance.startMainScreenAnimation));
            Assert.Equal(start == 1 ? 0 : 3, stage.World.Preferences.GetInt("AppLaunchCountForHelp"));
            Assert.Equal(start % 2 == 0, CharacterIntroController.Instance.Current_Spine != null);
            Assert.Equal(start is 1 or 3, LionSpineMainScreenController.Instance!.LionSpineSkeletonGraphics.Current == "Front_W_S_Hi");
        }
    }

    [Fact]
    public void A_family_with_keys_is_shown_them_once_and_before_anything_else()
    {
        using (var first = Stage.Start(new() { Keyboard = KeyboardUse.On, Data = family })) SeesKeys(first);
        using var second = Stage.Start(new() { Keyboard = KeyboardUse.On, Data = family });
        second.Wait(3);
        Assert.Equal("MainMenu", StackManager.Instance.GetPeekScreenName());
    }

    static void SeesKeys(StagePlayer stage)
    {
        stage.Wait(3);
        Assert.Equal("KeyBoardIntialHelp", StackManager.Instance.GetPeekScreenName());
        Assert.False(CharacterIntroController.Instance.startMainScreenAnimation);
        stage.PressKey(Key.Space);
        stage.Wait(2);
        Assert.Equal("MainMenu", StackManager.Instance.GetPeekScreenName());
        Assert.True(CharacterIntroController.Instance.startMainScreenAnimation);
    }

    /// <summary>Two taps on Play open one activity, and it is one of those that every child begins with.</summary>
    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    public void A_new_child_begins_with_one_of_the_first_activities(int seed)
    {
        using var stage = Stage.Start(new() { Seed = seed });
        stage.Wait(3);
        Assert.Equal(1, MultiUserController.Instance.GetCurrentChildValueInt("isFirstGameplayLaunch"));
        stage.Tap("btn_play");
        stage.Tap("btn_play");
        stage.Wait(4);
        Assert.Single(GameplayUI.Instance!.Screens.Children);
        Assert.Contains(GameUIController.Instance.modeId, new[] { 14, 15, 16, 2 });
        Assert.Equal(0, MultiUserController.Instance.GetCurrentChildValueInt("isFirstGameplayLaunch"));         // though the window may be closed now
        GameplayUI.Instance.Leave.OnBack();
        stage.Wait(.2);
        GameplayUI.Instance.Leave.OnBack();
        stage.Until(() => StackManager.Instance.IsHomeInFront, 10);
        Assert.Empty(ConstantData.Instance.lstFirstLaunchFixedModes);
    }
}
