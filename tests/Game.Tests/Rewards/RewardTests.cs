using System.Numerics;
using Pemko.Engine.Controls;
using Pemko.Engine.Drawing;
using Pemko.Engine.Scene;
using Pemko.Engine.Testing;
using Pemko.Game.Characters.Lent;
using Pemko.Game.Family;
using Pemko.Game.Play;
using Pemko.Game.Rewards;
using Pemko.Game.Shell;

namespace Pemko.Game.Tests.Rewards;

/// <summary>What comes between the activities. Another reward joins with a line; the number chooses among the shows of those that have several.</summary>
public class RewardTests
{
    const string EnglishOnly = "PemkoBalloonPopScreen";

    static GameplayUI Frame => GameplayUI.Instance!;
    static MainScreen_Pemko Host => MainScreen_Pemko.Instance!;

    public static TheoryData<string, int> Rewards => new()
    {
        { "CollectGiftScreen", 0 },
        { "PemkoSpecialScreen", 0 },
        { "PemkoSpecialScreen", 1 },
        { "PemkoSpecialScreen", 2 },
        { "CollectSticker", 0 },
        { "StampCollection", 0 },
        { "GoodJob", 0 },
        { "FindPemkoGiftScreen", 0 },
        { EnglishOnly, 0 },
    };

    [Theory]
    [MemberData(nameof(Rewards))]
    public void A_child_who_only_watches_is_led_on(string reward, int show) => Watch(reward, show, "EN", static (_, _) => { });

    [Theory]
    [MemberData(nameof(Rewards))]
    public void A_child_who_taps_everywhere_is_led_on(string reward, int show) => Watch(reward, show, reward == EnglishOnly ? "EN" : "DE", static (stage, chance) =>
    {
        stage.Press(new Vector2(chance.Next(-500, 500), chance.Next(-300, 300)));
        stage.Release();
    });

    /// <summary>Whoever wants to go on presses Next until something happens.</summary>
    [Theory]
    [MemberData(nameof(Rewards))]
    public void A_child_who_always_presses_Next_is_led_on(string reward, int show) => Watch(reward, show, "EN", static (stage, _) =>
    {
        stage.Press(new Vector2(503, -252));
        stage.Release();
    });

    /// <summary>However often it is tapped, one present opens, and what was in it is kept.</summary>
    [Fact]
    public void One_toy_is_won()
    {
        for (int seed = 1; seed <= 4; seed++)
        {
            using var stage = Open("CollectGiftScreen", seed: seed);
            for (int i = 0; i < 90; i++)
            {
                foreach (var box in new[] { "GiftBox_1", "GiftBox_2", "GiftBox_3" }) stage.World.FindActive(box)?.Need<Button>().OnPointerClick(null!);
                stage.Wait(.1);
            }
            Assert.Single(MultiUserController.Instance.Won("Gift"));
        }
    }

    /// <summary>The board that borrowed Pemko goes in the middle of his show.</summary>
    [Fact]
    public void The_lent_Pemko_always_comes_back()
    {
        using var stage = Open("PemkoSpecialScreen");
        stage.Wait(3);
        Assert.False(InputController.canInput);

        StackManager.Instance.Remove(Frame.Screen!);
        stage.Wait(1);

        Assert.Equal(Host.Object, Host._PemkoMain!.Object.Parent);
        Assert.Equal(Vector2.Zero, Host._PemkoMain.Object.Scale);
        Assert.True(InputController.canInput);
        using var again = Host.Lend(Frame.Screens, _PemkoState.Jump);
        Assert.Equal(Frame.Screens, again.Rig.Object.Parent);
    }

    /// <summary>Taps and drops beside the board leave it in the strip; put on the board it is kept there, and isn't offered again.</summary>
    [Fact]
    public void One_sticker_is_won()
    {
        using var stage = Open("CollectSticker");
        stage.Wait(3);
        var sticker = Frame.Screen!.Need<CollectSticker>().Strip.FirstSeen!;
        string name = sticker.Name;
        Carry(stage, sticker, sticker.CanvasMiddle);
        Carry(stage, sticker, sticker.CanvasMiddle + new Vector2(90, 0));
        Assert.Empty(MultiUserController.Instance.Won("Sticker"));

        Carry(stage, sticker, new(-150, 100));
        var (number, block) = Assert.Single(MultiUserController.Instance.Won("Sticker"));
        Assert.Equal(name, $"{number}");
        stage.Until(() => Frame.Screen?.Name != "CollectSticker", 20, "the next activity");

        GoTo(stage, "CollectSticker");
        var place = Frame.Screen!.Need<CollectSticker>().ParentObj.Object.Need(block);
        Assert.Equal(name, Assert.Single(place.GetInChildren<Picture>()).Object.Name);
        Assert.DoesNotContain(Frame.Screen!.Need<CollectSticker>().Strip.stickerParent.Children, offered => offered.Name == name);
    }

    /// <summary>With nearly all usual stamps on the board there are still three others; the one that was touched first is kept, wherever the finger leaves it.</summary>
    [Fact]
    public void One_stamp_is_won()
    {
        using var stage = Open("StampCollection", prepare: stage =>
        {
            for (int i = 0; i < 9; i++) MultiUserController.Instance.OnWriteStampData($"{19 + i}", $"Place-{i + 1}");
            stage.World.Preferences.SetInt("StampEvent", 5);
        });
        stage.Wait(1.5);
        var offered = Frame.Screen!.GetInChildren<PressEvents>().Select(panel => panel.Object).ToList();
        var names = offered.Select(panel => int.Parse(panel.Need<Picture>("stamp/top").SpriteName)).ToList();
        Assert.Equal(3, names.Distinct().Count(name => name is > 27 and <= 38));

        stage.Press(offered[1].CanvasMiddle);
        stage.Move(offered[0].CanvasMiddle, .2);
        stage.Release();
        stage.Wait(.1);
        Assert.Equal(10, MultiUserController.Instance.Won("Stamp").Count());
        Assert.Equal(names[1], MultiUserController.Instance.Won("Stamp").First().Number);
    }

    static void Carry(StagePlayer stage, SceneObject thing, Vector2 to)
    {
        stage.Press(thing.CanvasMiddle);
        if (to != thing.CanvasMiddle) stage.Move(to, .3);
        stage.Release();
        stage.Wait(.3);
    }

    static void Watch(string reward, int show, string language, Action<StagePlayer, Random> act)
    {
        using var stage = Open(reward, show, language);
        var (screen, chance) = (Frame.Screen!, new Random(show));
        for (int i = 0; i < 250 && !screen.IsDestroyed; i++)
        {
            act(stage, chance);
            if (i > 150 && !screen.IsDestroyed) stage.Tap("btn_next");
            stage.Wait(.2);
        }
        Assert.True(screen.IsDestroyed);
        stage.Until(() => Frame.Screen?.Name == "GamePlay" && !Frame.Change.IsUnderWay, 10, "the next activity");
        Assert.Equal(Host.Object, Host._PemkoMain!.Object.Parent);
    }

    /// <summary>An activity, and then this reward.</summary>
    static StagePlayer Open(string reward, int show = 0, string language = "EN", int seed = 1, Action<StagePlayer>? prepare = null)
    {
        var stage = Stage.Start(new() { Seed = seed });
        stage.Wait(2.5);
        if (language != "EN") stage.Call($"LocaleManager.ChangeLocale(\"{language}\")");
        stage.Tap("btn_play");
        stage.Until(() => Frame.Screen != null && !Frame.Change.IsUnderWay, 10, "an activity");
        ConstantData.Instance.counter = show;
        prepare?.Invoke(stage);
        GoTo(stage, reward);
        return stage;
    }

    static void GoTo(StagePlayer stage, string reward)
    {
        stage.Until(() => Frame.Screen != null && !Frame.Change.IsUnderWay, 15, "an activity");
        Frame.Cycle.ScreenName[1] = reward;
        stage.World.Preferences.SetInt("IsSpecialScreen", 2);
        Frame.Cycle.CompletedActivityCount = 2;
        Frame.NextButtonClick();
        stage.Until(() => Frame.Screen?.Name == reward && !Frame.Change.IsUnderWay, 15, reward);
    }
}
