using Pemko.Engine.Controls;
using Pemko.Engine.Device;
using Pemko.Engine.Input;
using Pemko.Engine.Testing;
using Pemko.Game.Family;
using Pemko.Game.Parents.Children;
using Pemko.Game.Parents.Gate;
using Pemko.Game.Parents.Panel;
using Pemko.Game.Shell;

namespace Pemko.Game.Tests.Parents;

/// <summary>What parents do on their pages, and that the game obeys.</summary>
public sealed class ParentsTests
{
    static string Front => StackManager.Instance.GetPeekScreenName();

    static MultiUserController Family => MultiUserController.Instance;

    static StagePlayer AtHome(KeyboardUse keyboard = KeyboardUse.Off)
    {
        var stage = Stage.Start(new() { Keyboard = keyboard });
        stage.Wait(3);
        if (keyboard == KeyboardUse.On) stage.PressKey(Key.Space);
        stage.Wait(1);
        return stage;
    }

    /// <summary>Errs once, then answers as the gate wants it.</summary>
    static void PassGate(StagePlayer stage, Action<char> type)
    {
        stage.Wait(1);
        Assert.Equal("ParentSectionPopUp", Front);
        var gate = stage.World.FindComponent<ParentSectionScript>()!;
        var answer = gate.Question.Answer;
        foreach (var digit in answer) type(digit == '9' ? '8' : '9');
        stage.Wait(1.2);
        Assert.Equal("ParentSectionPopUp", Front);
        Assert.All(gate.Places, place => Assert.Equal("", place.Need("Text").Need<Engine.Text.Label>().Text));
        foreach (var digit in answer) type(digit);
        stage.Wait(1.5);
    }

    [Theory]
    [InlineData(1, false)]
    [InlineData(2, true)]
    [InlineData(3, false)]
    [InlineData(4, true)]
    public void A_grown_up_who_errs_once_gets_in(int kind, bool byKeys)
    {
        using var stage = AtHome(byKeys ? KeyboardUse.On : KeyboardUse.Off);
        stage.World.Preferences.SetInt(GateQuestion.Kind, kind);
        stage.Tap("buttonSettings");
        PassGate(stage, digit => { if (byKeys) stage.PressKey(Key.D0 + (digit - '0')); else stage.Tap($"NumberPad_Panel/{digit}"); });
        Assert.Equal("Setting_Panel", Front);
        stage.PressKey(Key.Escape);
        stage.Wait(1);
        Assert.Equal("MainMenu", Front);
    }

    [Fact]
    public void Questions_stay_within_what_they_promise()
    {
        using var stage = Stage.Start();
        for (int i = 0; i < 200; i++)
        {
            stage.World.Preferences.SetInt(GateQuestion.Kind, i % 4 + 1);
            var question = GateQuestion.Draw(stage.World, i < 100 ? NEXTOPEN_PARENTSHARESCREEN.Home : NEXTOPEN_PARENTSHARESCREEN.WoodenToyStore);
            if (question.IsWords)
            {
                Assert.True(i < 100 && question.Answer.Length == 4);
                continue;
            }
            var parts = question.Formula.Split(' ');
            var (a, b) = (int.Parse(parts[0]), int.Parse(parts[2]));
            Assert.Equal(parts[1] switch { "+" => a + b, "-" => a - b, _ => a * b }, int.Parse(question.Answer));
            Assert.True(a != b || parts[1] == "+");
            Assert.True(question.Answer.Length == 2 && question.Answer[0] != question.Answer[1]);
        }
    }

    [Fact]
    public void Children_are_added_refused_renamed_and_deleted()
    {
        using var stage = AtHome();
        StackManager.Instance.SpawnUIScreen("AddEditUser");
        stage.Wait(1);
        Assert.False(stage.Find("btn_DeleteStudent").Need<Button>().Interactable);

        Add(stage, "Mia!", "btn_Confirm");
        Add(stage, "  Ben ", "btn_Confirm");
        Assert.Equal(["Child 1", "Mia", "Ben"], Family.LoadCreatedUserDataFromAddUser());
        Assert.Equal("Ben", Family.CurrentActiveChildName);

        Add(stage, "mia", "btn_Confirm");
        Assert.Equal(("AddUserDetails", 3), (Front, Family.CheckUsersCount()));
        stage.Type("mia");
        stage.PressKey(Key.Enter);
        stage.Wait(.5);
        stage.Type("Tom");          // at once, while it still says that the other name is taken
        Assert.Equal("Tom", stage.World.FindComponent<AddUserPopupScript>()!.nameField.Text);
        stage.Wait(1.5);
        stage.Tap("AddUserDetails/MainContent/btn_close");
        stage.Wait(1);

        stage.Tap("Mia/btn_EditStudentName");
        stage.Wait(1);
        stage.Type(" Lea");
        stage.PressKey(Key.Enter);
        stage.Wait(1.5);
        stage.Tap("Ben/btn_DeleteStudent");
        stage.Wait(1);
        stage.Tap("btn_Yes");
        stage.Wait(1.5);
        Assert.Equal(["Child 1", "Mia Lea"], Family.LoadCreatedUserDataFromAddUser());
        Assert.Equal("Child 1", Family.CurrentActiveChildName);

        stage.Tap("Child 1/Toggle");
        stage.Wait(.5);
        Assert.True(stage.Find("Child 1/Toggle").Need<Toggle>().IsOn);       // somebody plays
        stage.Tap("Mia Lea/Toggle");
        stage.Wait(.5);
        Assert.Equal("Mia Lea", Family.CurrentActiveChildName);
        Assert.Equal([("Child 1", false), ("Mia Lea", true)], stage.World.Root.GetInChildren<ChildRow>().Select(row => (row.Child, row.Toggle.IsOn)).Order());
    }

    static void Add(StagePlayer stage, string name, string button)
    {
        stage.Tap("Addbtn");
        stage.Wait(1);
        stage.Type(name);
        stage.Tap(button);
        stage.Wait(1);
    }

    [Fact]
    public void Another_child_plays_only_when_a_grown_up_says_so()
    {
        using var stage = AtHome();
        Family.IsNamed = true;
        Family.OnAddNewUser("Mia", true);
        stage.Wait(1);
        stage.Tap("UserNameLogo");
        stage.Wait(.3);
        stage.Tap("Dropdown List/Viewport/Content/Child 1");
        stage.Wait(1);
        Assert.Equal("Mia", Family.CurrentActiveChildName);
        PassGate(stage, digit => stage.Tap($"NumberPad_Panel/{digit}"));
        Assert.Equal(("MainMenu", "Child 1"), (Front, Family.CurrentActiveChildName));
        Assert.Equal("Child 1", stage.Find("UserNameLogo/Caption").Need<Engine.Text.Label>().Text);
    }

    [Fact]
    public void Home_has_music_again_when_a_family_leaves_while_the_founder_speaks()
    {
        using var stage = AtHome();
        var music = BackgroundMusicController.Instance.BackgroundSource!;
        StackManager.Instance.SpawnUIScreen("Setting_Panel");
        stage.Wait(1);
        Assert.True(music.IsPlaying);
        stage.Tap("Sound_0");
        stage.Until(() => !music.IsPlaying, 20, "that the founder speaks");
        stage.Wait(1);
        Assert.False(music.IsPlaying);
        stage.PressKey(Key.Escape);
        stage.Wait(1);
        Assert.Equal(("MainMenu", true), (Front, music.IsPlaying));
    }

    [Fact]
    public void Every_switch_is_stored_and_follows_the_child()
    {
        using var stage = AtHome();
        StackManager.Instance.SpawnUIScreen("Setting_Panel");
        stage.Wait(1);
        stage.World.FindComponent<Setting_Panel_New>()!.Tabs.Press(stage.Find("Btn_Settings"));
        stage.Wait(.5);
        FamilySwitch[] all = [FamilySwitch.Music, FamilySwitch.Sound, FamilySwitch.Greeting, FamilySwitch.Hints, FamilySwitch.Skipping, FamilySwitch.Counting, FamilySwitch.ReportCard];
        var before = all.Select(option => option.IsOn).ToArray();
        var toggles = stage.Find("SettingContent").GetInChildren<Toggle>().Where(toggle => toggle.Object.Name == "Switch").ToArray();
        Assert.Equal(before, toggles.Select(toggle => toggle.IsOn));
        foreach (var toggle in toggles) toggle.Submit();
        stage.Wait(.5);
        Assert.Equal(before.Select(on => !on), all.Select(option => option.IsOn));

        Family.OnAddNewUser("Mia", true);
        stage.Wait(.1);
        Assert.Equal(all.Select(option => option.IsOn), toggles.Select(toggle => toggle.IsOn));
        Assert.True(FamilySwitch.Hints.IsOn);
    }
}
