using Pemko.Engine.Scene;
using Pemko.Engine.Skeletons;
using Pemko.Game.Home;
using Pemko.Game.Home.Friends;
using Pemko.Game.Shell;

namespace Pemko.Game.Tests.Home;

public class FriendsTests
{
    static CharacterIntroController Round => CharacterIntroController.Instance;

    static SceneObject Zuli => MainScreen.Instance!.Object.Need("Scenery/Zuli");

    /// <summary>She runs off before she looks in, and is back in her place afterwards. The next round begins with her.</summary>
    [Fact]
    public void Pemko_says_hello_and_Zuli_visits()
    {
        using var stage = Stage.Start();
        var place = Zuli.AnchoredPosition;
        stage.Until(() => Round.Current_Spine != null, 30);
        Assert.Equal(["voice/LionSpineMainScreenController/LionIntrodSound", "voice/LionSpineMainScreenController/LionLaughSound"], Spoken());
        stage.Wait(4);
        Assert.False(stage.World.View.Shows(Zuli));
        Assert.Equal("Intro", Round.Current_Spine!.Need<Skeleton>().Current);
        stage.Until(() => !Round.startMainScreenAnimation, 15);
        stage.Wait(3);
        Assert.Equal(place, Zuli.AnchoredPosition);
        Assert.Equal(["voice/MainScreenRabbitSpine/RabbitIntro", "voice/MainScreenRabbitSpine/RabbitLaugh"], Spoken());

        Round.StartAnimationFromMainScreen();
        stage.Wait(5.1);
        Assert.NotNull(Round.Current_Spine);

        string[] Spoken() => [.. stage.TakeSounds().Where(s => s.Clip.StartsWith("voice/", StringComparison.Ordinal)).Select(s => s.Clip)];
    }

    /// <summary>Whatever goes on at home, it is over when the child leaves, and everybody is in place when it comes back.</summary>
    [Fact]
    public void Play_ends_a_visit_and_home_is_in_order_afterwards()
    {
        using var stage = Stage.Start();
        var place = Zuli.AnchoredPosition;
        stage.Until(() => Round.Current_Spine != null, 30);
        stage.Wait(1);
        var home = MainScreen.Instance!.Object;
        home.Active = false;
        stage.Wait(1);
        home.Active = true;
        stage.Wait(1);
        Assert.Equal(place, Zuli.AnchoredPosition);
        Assert.Null(stage.World.FindActive("Other_Spine"));
        Assert.Equal("MainIdle", LionSpineMainScreenController.Instance!.AnimationState);
        Assert.False(Round.startMainScreenAnimation);
    }

    /// <summary>A popup over the home screen makes the next friend wait for as long as it is open, and a little longer.</summary>
    [Fact]
    public void Nobody_comes_while_a_popup_is_open()
    {
        using var stage = Stage.Start();
        stage.Until(() => Round.startMainScreenAnimation, 5);
        stage.Wait(2.5);
        StackManager.Instance.CommonPopUp();
        stage.Wait(20);
        Assert.False(Round.isAnyOtherAnimationWorking);
        StackManager.Instance.OnBackButtonPressed(true);
        stage.Wait(9.5);
        Assert.False(Round.isAnyOtherAnimationWorking);
        stage.Wait(1);
        Assert.True(Round.isAnyOtherAnimationWorking);
    }

    [Theory]
    [InlineData("Pemko", "LionLaughSound")]
    [InlineData("Zuli", "RabbitLaugh")]
    [InlineData("Korvo", "Bear_laugh_Sound")]
    [InlineData("Qavo", "Cat_laugh_Sound")]
    public void Whom_the_child_pokes_laughs(string friend, string laugh)
    {
        using var stage = Stage.Start();
        stage.Wait(3);
        var size = stage.Find($"Scenery/{friend}").Scale;
        stage.TakeSounds();
        stage.Tap($"Scenery/{friend}/Touch");
        Assert.EndsWith(laugh, Assert.Single(stage.TakeSounds()).Clip);
        stage.Wait(3);
        Assert.Equal(size, stage.Find($"Scenery/{friend}").Scale);
    }
}
