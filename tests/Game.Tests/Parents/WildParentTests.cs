using Pemko.Engine.Controls;
using Pemko.Engine.Device;
using Pemko.Engine.Input;
using Pemko.Engine.Scene;
using Pemko.Engine.Testing;
using Pemko.Game.Parents.Gate;
using Pemko.Game.Shell;

namespace Pemko.Game.Tests.Parents;

/// <summary>Somebody in a hurry presses whatever there is on the parents' pages, and types into it. Any error in the game's log fails the test.</summary>
public sealed class WildParentTests
{
    const int Presses = 1200, Most = 200;

    /// <summary>Those behind them would be seen too seldom if all began at the gate.</summary>
    static readonly string[] pages = ["AddEditUser", "OurStory_Video", "FeedbackForGame"];

    static SceneObject? Front => StackManager.Instance.PeekScreen();

    [Theory]
    [InlineData(3, KeyboardUse.Off)]
    [InlineData(4, KeyboardUse.On)]
    public void Nothing_breaks_and_every_page_leads_home(int seed, KeyboardUse keyboard)
    {
        using var stage = Stage.Start(new() { Seed = seed, Keyboard = keyboard });
        stage.Wait(4);
        var chance = new Random(seed);
        var seen = new HashSet<string>();
        for (int press = 0, away = 0; press < Presses; press++)
        {
            seen.Add(Front?.Name ?? "");
            away = StackManager.Instance.IsHomeInFront ? 0 : away + 1;
            Assert.True(away < Most, $"never came home from {Front?.Name}");
            if (away == 0 && chance.Next(2) == 0) StackManager.Instance.SpawnUIScreen(pages[chance.Next(pages.Length)]);
            else if (away == 0) stage.Tap("buttonSettings");
            else if (away > Most / 2) stage.PressKey(Key.Escape);
            else if (stage.World.FindComponent<ParentSectionScript>() is { } gate && chance.Next(3) == 0) Answer(gate);
            else Press(stage, chance);
            stage.Wait(chance.NextDouble() * chance.Next(3));
        }
        Assert.Superset(new HashSet<string> { "Setting_Panel", "AddEditUser", "AddUserDetails", "EditUserDetails" }, seen);
    }

    static void Answer(ParentSectionScript gate)
    {
        foreach (var digit in gate.Question.Answer) gate.OnBtnNumPadPress($"{digit}");
    }

    static void Press(StagePlayer stage, Random chance)
    {
        var controls = Front!.GetInChildren<Selectable>().Where(control => control.IsUsable).ToList();
        if (stage.Device.TakesText && chance.Next(3) == 0)
        {
            stage.Type($"{(char)chance.Next(' ', 'z')}{chance.Next(99)}");
            if (chance.Next(3) == 0) stage.PressKey(Key.Enter);
        }
        else if (controls.Count > 0 && chance.Next(8) > 0)
        {
            stage.Press(controls[chance.Next(controls.Count)].Object.CanvasMiddle);
            stage.Release();
        }
        else stage.PressKey(Key.Escape);
    }
}
