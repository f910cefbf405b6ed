using System.Numerics;
using Pemko.Engine.Scene;
using Pemko.Engine.Testing;
using Pemko.Game.Modes.Balloon;
using Pemko.Game.Modes.Balloon.PopIt;
using Pemko.Game.Play;

namespace Pemko.Game.Tests.Modes;

/// <summary>Free play between the activities. Another kind joins with a line: its template, and its place among the turns.</summary>
public class FunActivityTests
{
    public static TheoryData<string, int> Kinds => new()
    {
        { "RegularBalloonMainPanel", 0 },
        { "FireWorkMode", 1 },
        { "SmileyBalloonMainPanel", 2 },
        { "AnimalBalloonMainPanel", 4 },
    };

    [Theory]
    [MemberData(nameof(Kinds))]
    public void Whatever_the_fingers_do_fills_the_bar_and_leads_on(string template, int turn)
    {
        using var stage = Open(template, turn);
        var chance = new Random(turn);

        for (int i = 0; i < 400 && FunActivity.Instance is { islevelCompleted: false }; i++)
        {
            int finger = i % 3;
            stage.Press(Somewhere(), finger);
            stage.Move(Somewhere(), .15, finger);
            stage.Release(finger);
        }

        Assert.True(FunActivity.Instance!.islevelCompleted);
        stage.Until(() => FunActivity.Instance == null, 8, "the end of the activity");
        stage.Until(() => GameplayUI.Instance!.Screen?.Name == "GamePlay" && !GameplayUI.Instance.Change.IsUnderWay, 10, "the next activity");

        Vector2 Somewhere() => new(chance.Next(-480, 480), chance.Next(-200, 200));
    }

    /// <summary>The first time, the sky waits for the child; afterwards everything rises on, and the hand never comes again.</summary>
    [Fact]
    public void A_hand_shows_the_first_balloon()
    {
        using var stage = Open("RegularBalloonMainPanel", 0);
        var sky = (BalloonSpawner)FunActivity.Instance!;
        stage.Until(() => sky.isStartHelpWait, 10, "the hand");
        var balloon = sky.ClickHint.Parent!;
        var (count, height) = (sky.BalloonID, balloon.CanvasPosition.Y);

        stage.Wait(5);
        Assert.Equal((count, height), (sky.BalloonID, balloon.CanvasPosition.Y));

        stage.Press(balloon.CanvasMiddle);
        stage.Release();
        stage.Wait(4);
        Assert.False(sky.ClickHint.ActiveInScene);
        Assert.True(sky.BalloonID > count);
        Assert.Equal(1, stage.World.Preferences.GetInt("RegularBalloonsHelp"));
    }

    /// <summary>A finger that stays plays on for as long as it likes; lifting it is one step.</summary>
    [Fact]
    public void Only_lifted_fingers_fill_the_bar_of_the_night_sky()
    {
        using var stage = Open("FireWorkMode", 1);
        var sky = (FireworksMode)FunActivity.Instance!;

        stage.Press(Vector2.Zero);
        stage.Wait(1);
        Assert.Equal(0, sky.Fill);
        Assert.True(sky.Sky.Children.Count > 5);

        stage.Release();
        stage.Wait(.5);
        Assert.Equal(sky.barMargin, sky.Fill, .001f);
    }

    /// <summary>It has no end: full boards turn over, and the child leaves when it likes. The next visit brings another one.</summary>
    [Fact]
    public void A_board_of_flat_bubbles_turns_over()
    {
        using var stage = Open(5);
        var board = stage.World.FindComponent<PopUpHandler>()!;
        var bubbles = board.Object.GetInChildren<Bubble>().ToList();
        stage.Wait(25);
        Assert.True(board.ClickHint.Object.Active);
        Assert.NotNull(stage.World.FindActive("btn_next"));

        for (int round = 0; round < 2; round++)
        {
            stage.Press(bubbles[0].Object.CanvasMiddle);
            foreach (var bubble in bubbles) stage.Move(bubble.Object.CanvasMiddle, .05);
            stage.Release();
            Assert.Equal(0, board.BubbleCount);
            stage.Wait(1);
            Assert.Equal(bubbles.Count, board.BubbleCount);
        }

        GameplayUI.Instance!.NextButtonClick();
        stage.Until(() => !board.Exists(), 10, "the next activity");
        Assert.Equal(1, stage.World.Preferences.GetInt("board_counterValue"));
    }

    static StagePlayer Open(string template, int turn)
    {
        var stage = Open(turn);
        stage.Until(() => FunActivity.Instance != null, 10, template);
        Assert.Equal(template, FunActivity.Instance!.Object.Name);
        return stage;
    }

    static StagePlayer Open(int turn)
    {
        var stage = Stage.Start();
        stage.Wait(2.5);
        stage.World.Preferences.SetInt("FunActivity", 1);
        stage.World.Preferences.SetInt("funmodeindex", turn);
        stage.Tap("btn_play");
        stage.Until(() => GameplayUI.Instance!.Screen != null && !GameplayUI.Instance.Change.IsUnderWay, 10, "the activity");
        return stage;
    }
}
