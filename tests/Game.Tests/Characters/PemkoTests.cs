using Pemko.Engine.Skeletons;
using Pemko.Engine.Testing;
using Pemko.Game.Characters;
using Pemko.Game.Play;
using Pemko.Game.Shell;

namespace Pemko.Game.Tests.Characters;

/// <summary>What Pemko and Zuli do beside a board, seen by the animations that they begin.</summary>
public sealed class PemkoTests : IDisposable
{
    readonly StagePlayer stage = Stage.Start(new() { Seed = 3 });
    readonly List<string> begun = [];

    static LionSpineAnimationController Pemko => LionSpineAnimationController.Instance!;

    public PemkoTests()
    {
        stage.Wait(2);
        stage.Call("ConstantData.lstFirstLaunchFixedModes.Add(15)");
        stage.Tap("btn_play");
        stage.Wait(7.5);        // he has shown the board
        Pemko.Object.Need<Skeleton>().Started += begun.Add;
    }

    public void Dispose() => stage.Dispose();

    string Begun(double seconds)
    {
        begun.Clear();
        stage.Wait(seconds);
        return string.Join(" ", begun);
    }

    /// <summary>An animation for each call; the calls are this many seconds apart.</summary>
    string After(Action call, int times, double apart)
    {
        begun.Clear();
        for (int i = 0; i < times; i++)
        {
            call();
            stage.Wait(apart);
        }
        return string.Join(" ", begun.Where(name => name != "Idle"));
    }

    [Fact]
    public void Each_wrong_answer_gets_another_shake_of_the_head_but_not_when_they_come_too_fast()
    {
        Assert.Equal("Saying_No Saying_No_1 Saying_No_2", After(Pemko.WrongAnimationCall, 3, 2.1));
        Assert.Equal("Saying_No", After(Pemko.WrongAnimationCall, 3, .4));
    }

    [Fact]
    public void Zuli_comes_for_the_lively_cheers_once_at_a_time_and_goes_by_herself()
    {
        Pemko.RightMatchAnimation(false);
        stage.Wait(.5);
        Assert.False(Rabbit_Gameplay.Instance!.IsRabbitInScreen);
        Assert.Equal("Dance_Step Clapping", After(() => Pemko.RightMatchAnimation(false), 2, 1));
        Assert.Single(stage.TakeSounds(), sound => sound.Clip.EndsWith("Wuhaa", StringComparison.Ordinal));
        Assert.True(Rabbit_Gameplay.Instance!.IsRabbitInScreen);
        stage.Wait(4);
        Assert.False(Rabbit_Gameplay.Instance!.IsRabbitInScreen);
    }

    [Fact]
    public void A_child_that_hesitates_hears_a_kind_word_and_the_task_in_turn()
    {
        stage.TakeSounds();
        stage.Wait(50);
        var spoken = stage.TakeSounds().Select(sound => sound.Clip[(sound.Clip.LastIndexOf('/') + 1)..]).Where(name => name is "I believe in you" or "You Can Do It" or "Match the colours");
        Assert.Equal(["I believe in you", "Match the colours", "You Can Do It", "Match the colours"], spoken.Take(4));
    }

    /// <summary>Whatever he was about to do, he forgets it when he sets off.</summary>
    [Fact]
    public void He_goes_on_by_foot_in_the_air_running_and_on_his_board()
    {
        string[] ways = ["N/Pe_N_Fun_Walk_P", "Fan_On_Head_Step_1", "Running_Animation", "Skateboard_1", "N/Pe_N_Fun_Walk_P"];
        foreach (var (way, mode) in ways.Zip([5, 7, 14, 16, 18]))       // to these he goes himself
        {
            ConstantData.Instance.lstFirstLaunchFixedModes.Add(mode);
            Pemko.HappyJump(true);
            stage.Wait(.6);
            GameplayUI.Instance!.NextButtonClick();
            var done = Begun(6.5).Split(' ');
            Assert.Contains(way, done);
            Assert.DoesNotContain("Blowing_Whistle", done[Array.IndexOf(done, way)..]);
            stage.Until(() => InputController.canInput);
        }
    }

    [Fact]
    public void A_dance_ends_with_its_own_way_out_when_he_sets_off()
    {
        foreach (var (opening, way) in new[] { ("Dance_Pose", "Dance_Reverse"), ("N/Pe_N_Happy_Roll_Dance_P", "N/Pe_N_Happy_Roll_Dance_R") })
        {
            begun.Clear();
            Pemko.DancePose();
            stage.Wait(4);
            Assert.Equal(opening, begun[0]);
            begun.Clear();
            Pemko.StartRoutine(Pemko.LionTransation());
            Assert.Equal(way, begun[0]);
        }
    }

    /// <summary>However his joy begins, it leads to a dance; a motion that is missing keeps nobody waiting.</summary>
    [Fact]
    public void Every_celebration_ends_in_a_dance()
    {
        stage.Allow("has no animation \"Somersault\"");
        Pemko.RightMatchAnimation_ShapeSearch("Somersault");
        Assert.StartsWith("Idle", Begun(1.1), StringComparison.Ordinal);
        Pemko.CancelCall(Pemko.ShowingAlphabatsforMotivation_1);
        for (int i = 0; i < 6; i++)
        {
            Pemko.HappyJump(true);
            stage.Wait(4);
            Assert.NotNull(Dance.Of(begun[^1]));
        }
    }
}
