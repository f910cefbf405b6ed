using Pemko.Engine.Controls;
using Pemko.Engine.Device;
using Pemko.Engine.Input;
using Pemko.Engine.Scene;
using Pemko.Engine.Testing;
using Pemko.Game.Modes.Tracing.Colouring;
using Pemko.Game.Play;
using Pemko.Game.Shell;

namespace Pemko.Game.Tests.Modes;

public class KeysTests
{
    /// <summary>Cards, and pots of colour with the things that want it. Afterwards the keys are led to Next.</summary>
    [Theory]
    [InlineData(2)]
    [InlineData(9)]
    [InlineData(47)]
    public void A_board_to_tap_is_played_by_keys_alone(int mode)
    {
        using var child = new ActivityPlayer(mode);
        var stage = child.Stage;
        stage.Device.Keyboard = KeyboardUse.On;
        for (int most = 20; !child.Host.IsLevelCompleted && most > 0; most--)
        {
            foreach (var thing in Wanted(child)) Press(stage, thing);
            stage.Wait(1);
        }
        Assert.True(child.Host.IsLevelCompleted);
        stage.Until(() => stage.World.Selection.Selected?.Object.Name == "btn_next", 10, "that Next is chosen");
        stage.PressKey(Key.Enter);
        stage.Wait(.1);
        Assert.True(GameplayUI.Instance!.Change.IsUnderWay);
    }

    /// <summary>Whoever plays by keys would press what nobody sees.</summary>
    [Theory]
    [InlineData("StickerScreen")]
    [InlineData("Setting_Panel")]
    [InlineData("VisibleMode")]
    [InlineData("PemkoFriendsMainScreen")]
    public void What_a_key_selects_is_seen(string screen)
    {
        using var stage = Stage.Start(new() { Keyboard = KeyboardUse.On });
        stage.Wait(4);
        stage.PressKey(Key.Enter);              // the help of keys
        stage.Wait(2);
        StackManager.Instance.SpawnUIScreen(screen);
        stage.Wait(2);
        int looked = 0;
        for (int i = 0; i < 60; i++)
        {
            stage.PressKey(Key.Tab);
            stage.Wait(.6);
            if (stage.World.Selection.Selected?.Object is not { } control || control.GetInParents<ScrollView>()?.Object is not { } list) continue;
            Assert.True(list.Contains(list.FromCanvas(control.CanvasMiddle)), control.Path);
            looked++;
        }
        Assert.NotEqual(0, looked);
    }

    static SceneObject[] Wanted(ActivityPlayer child)
    {
        if (child.Host.Mode is not ColouringBoard board) return child.Open.Count > 0 ? [child.Open[0].StartObject!] : [];
        var white = board.Things.First(thing => !thing.isFilled);
        return [board.swatchPanel.GetInChildren<SelectionSwatch>().First(pot => pot.swatchColor == white.Wanted).Object, white.Object];
    }

    static void Press(StagePlayer stage, SceneObject thing)
    {
        for (int most = 30; stage.World.Selection.Selected is not { } chosen || chosen.Object != thing && !chosen.Object.IsBelow(thing) && !thing.IsBelow(chosen.Object); most--)
        {
            if (most == 0) throw new StageException($"no key leads to {thing.Path}");
            stage.PressKey(Key.Tab);
        }
        stage.PressKey(Key.Enter);
        stage.Wait(.7);
    }
}
