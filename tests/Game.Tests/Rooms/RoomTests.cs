using System.Numerics;
using Pemko.Engine.Controls;
using Pemko.Engine.Input;
using Pemko.Engine.Testing;
using Pemko.Game.Packs;
using Pemko.Game.Rooms;
using Pemko.Game.Shell;

namespace Pemko.Game.Tests.Rooms;

public class RoomTests
{
    static PemkoRoomAnimations Hub => PemkoRoomAnimations.Instance!;

    public static TheoryData<string, PresentRoom, float> Ways => new()
    {
        { "FamilyButton", PresentRoom.FamilyRoom, 1150 },
        { "FriendsButton", PresentRoom.FriendsRoom, -1200 },
    };

    /// <summary>There, through the whole introduction and what they do by themselves afterwards, over to the other room, and home again.</summary>
    [Theory]
    [MemberData(nameof(Ways))]
    public void He_walks_to_both_rooms_and_home(string button, PresentRoom room, float strip)
    {
        using var stage = Open(new() { Size = new(1136, 640) });
        stage.Tap($"PemkoRoomBottompanel/{button}");
        stage.Wait(6);
        Assert.Equal(room, Hub.PemkoState);
        Assert.Equal(strip, Hub.Strip.Object.AnchoredPosition.X, 1f);
        stage.Wait(60);

        stage.Tap(room == PresentRoom.FamilyRoom ? "FamilyBar/FriendsButton" : "FriendsBar/FamilyButton");
        stage.Wait(20);
        Assert.NotEqual(room, Hub.PemkoState);

        stage.Tap("btn_close");
        stage.Wait(6.5);
        Assert.Equal(PresentRoom.PemkoRoom, Hub.PemkoState);
        stage.Tap("btn_close");
        stage.Wait(1);
        Assert.Equal((true, true), (StackManager.Instance.IsHomeInFront, BackgroundMusicController.Instance.BackgroundSource!.IsClipPlaying));
    }

    /// <summary>Which introduction the child gets is a matter of chance. A friend's laugh never swallows what Pemko says next.</summary>
    [Fact]
    public void He_is_heard_when_he_introduces_his_friends()
    {
        using var stage = Open();
        HashSet<string> awaited =
        [
            "ZulitheRabbit", "QavotheCat", "KorvotheBear", "MyNameisPemko",
            "FriendsRoomIntro1", "QavoIntro", "ZuliIntro", "KorvoIntro1", "KorvoIntro2", "TheyareMyBestFriends",
        ];
        for (int visit = 0; visit < 20 && awaited.Count > 0; visit++)
        {
            stage.Tap("PemkoRoomBottompanel/FriendsButton");
            stage.Wait(35);
            awaited.ExceptWith(stage.TakeSounds().Select(sound => sound.Clip.Split('/')[^1]));
            stage.Tap("btn_close");
            stage.Wait(6.5);
        }
        Assert.Empty(awaited);
    }

    /// <summary>Whatever he was doing, the next thing begins at once, and what he had borrowed lies in its place.</summary>
    [Fact]
    public void Each_show_gives_way_to_the_next()
    {
        using var stage = Open();
        foreach (var thing in new[] { "Flute", "Whistle", "Bugal", "Trumpet", "Sexophone", "Balls" })
        {
            stage.Tap($"PemkoRoomBottompanel/{thing}");
            stage.Wait(1);
            Assert.False(Hub.PemkoRoomBottompanel.Need(thing).Active);
        }
        stage.Tap("DanceButton");
        stage.Wait(1);
        Assert.True(Hub.Radio.Active);
        stage.Tap("Ray_Tummy");
        stage.Wait(.1);
        Assert.False(Hub.Radio.Active);
        Assert.All(Hub.PemkoRoomBottompanel.Children, thing => Assert.True(thing.Active));
    }

    [Theory]
    [InlineData("Ray_Tummy", "Touch_Tummy1 Touch_Tummy4 (Touch_Tummy3|Saying_No_2) Touch_Tummy1")]
    [InlineData("Ray_Left_Hand", "Touch_Left_Hand Touch_Left_Hand Touch_Left_Hand Saying_No_1 Touch_Left_Hand")]
    [InlineData("Ray_Right_Leg", "Touch_Right_Leg Touch_Right_Leg Touch_Right_Leg Touch_Right_Leg_Jump Touch_Right_Leg2 Touch_Right_Leg")]
    [InlineData("Ray_Face_Mid", "Touch_Face_Mid Touch_Face_Mid Touch_Face_Mid Touch_Face_Fun Touch_Face_Mid")]
    public void He_notices_when_it_becomes_too_much(string place, string answers)
    {
        using var stage = Open();
        var heard = new List<string>();
        for (int i = 0; i < answers.Split(' ').Length; i++)
        {
            stage.Tap(place);
            stage.Wait(.1);
            heard.Add(Hub.Pemko.Skeleton.Current.Split('/')[^1]);
            stage.Wait(3);
        }
        Assert.Matches($"^{answers}$", string.Join(' ', heard));
    }

    [Fact]
    public void He_lives_on_when_he_dances_at_the_end_of_his_greetings()
    {
        using var stage = Open();
        stage.Until(() => stage.Holds("PemkoRoomCharacterAnimations.PemkoIdleAnimCounter == 21", out _), 200, "his last greeting");
        stage.Tap("DanceButton");
        stage.Wait(1);
        stage.Until(() => Hub.Pemko.IsFree, 60, "the end of his dance");
    }

    [Theory]
    [InlineData("FriendsButton")]
    [InlineData("FamilyButton")]
    public void Whoever_speaks_gives_way_to_the_one_who_is_tapped(string button)
    {
        using var stage = Open();
        stage.Tap($"PemkoRoomBottompanel/{button}");
        stage.Wait(8);
        var room = stage.World.Root.GetInChildren<SideRoom>().Single(room => room.Room == Hub.PemkoState);
        var friends = room.Object.GetInChildren<Roommate>().ToArray();
        room.OnChacterButtonClick(friends[0].Object);
        stage.Wait(.5);
        Assert.False(friends[0].IsFree);
        room.OnChacterButtonClick(friends[1].Object);
        Assert.Equal((true, false), (friends[0].IsFree, friends[1].IsFree));
    }

    /// <summary>Something else opens while the light of the way into the rooms grows.</summary>
    [Fact]
    public void Home_is_never_left_covered_by_light()
    {
        using var stage = Stage.Start();
        stage.Wait(3);
        stage.Tap("PemkoRoomBtn");
        stage.Until(() => stage.World.FindActive("RoomLight") != null, 2);
        var home = StackManager.Instance.MainMenu!;
        home.Active = false;
        stage.Wait(1);
        home.Active = true;
        stage.Wait(.1);
        Assert.Null(stage.World.FindActive("RoomLight"));
    }

    /// <summary>The child stays in the room, and goes home when it likes.</summary>
    [Fact]
    public void A_message_on_the_way_home_leaves_no_light_behind()
    {
        using var stage = Open();
        stage.Tap("btn_close");
        stage.Until(() => stage.World.FindActive("Whitetransition") != null, 2);
        StackManager.Instance.SpawnUIScreen("QuitConfirmPopup");
        stage.Wait(2);
        Assert.Null(stage.World.FindActive("Whitetransition"));
        stage.Tap("btn_No");
        stage.Wait(1);
        stage.Tap("btn_close");
        stage.Wait(2);
        Assert.True(StackManager.Instance.IsHomeInFront);
        Assert.Null(stage.World.FindActive("RoomLight"));
    }

    /// <summary>Only what a key selects comes wholly into view. A tap on a touch pad is over within one frame.</summary>
    [Fact]
    public void The_room_does_not_slip_away_under_a_quick_tap()
    {
        using var stage = Open();
        var strip = Hub.Strip.Object;
        float place = strip.AnchoredPosition.X, edge = -stage.World.View.CanvasSize.X / 2;
        var thing = strip.GetInChildren<Selectable>().First(thing => thing.Object.CanvasMiddle.X > edge && thing.Object.CanvasMiddle.X - thing.Object.Size.X / 2 < edge);
        foreach (var kind in new[] { InputKind.PointerDown, InputKind.PointerUp })
            stage.World.Input.Add(InputEvent.Touch(kind, stage.World.View.CanvasToScreen(thing.Object.CanvasMiddle)));
        stage.Wait(.5);
        Assert.Equal((thing, place), (stage.World.Selection.Selected, strip.AnchoredPosition.X));
    }

    /// <summary>A new size shows those who live there. Who only comes back to the game finds the room where a finger left it.</summary>
    [Fact]
    public void The_room_moves_for_another_window_only()
    {
        using var stage = Open();
        var strip = Hub.Strip.Object;
        stage.World.View.PixelSize = new(1024, 768);
        stage.Press(new Vector2(100, 200));
        stage.Move(new Vector2(-100, 200), .3);
        stage.Release();
        stage.Wait(1);
        float pulled = strip.AnchoredPosition.X;
        stage.World.SetFocus(true);
        stage.Wait(.5);
        Assert.True(pulled < -50);
        Assert.Equal(pulled, strip.AnchoredPosition.X);
        stage.World.View.PixelSize = new(1100, 768);
        Assert.Equal(0, strip.AnchoredPosition.X);
    }

    /// <summary>A child with ten fingers always finds the way home, and leaves nothing behind.</summary>
    [Theory]
    [InlineData(1, 1136, 640)]
    [InlineData(2, 1024, 768)]
    [InlineData(3, 2400, 1000)]
    public void Nobody_is_locked_in(int seed, int width, int height)
    {
        using var stage = Open(new() { Seed = seed, Size = new(width, height) });
        var chance = new Random(seed);
        for (int i = 0; i < 600; i++)
        {
            stage.Press(new Vector2(chance.Next(-560, 560), chance.Next(-315, 315)));
            if (chance.Next(4) == 0) stage.Move(new Vector2(chance.Next(-560, 560), chance.Next(-315, 315)), .2);
            stage.Release();
            stage.Wait(chance.Next(8) == 0 ? chance.Next(12) : chance.NextDouble() / 2);
            if (StackManager.Instance.IsHomeInFront) StackManager.Instance.SpawnUIScreen("PemkoRoomRewamp");
        }
        stage.Wait(30);
        WayHome.Go(stage);
        Assert.True(StackManager.Instance.IsHomeInFront);
        Assert.True(InputController.canInput);
    }

    static StagePlayer Open(StageSettings? settings = null)
    {
        var stage = Stage.Start(settings);
        stage.Wait(1);
        AssetBundleManager.Instance.StartRoutine(AssetBundleManager.Instance.LoadPemkoRoomRevampBundle(0));
        stage.Wait(1);
        StackManager.Instance.SpawnUIScreen("PemkoRoomRewamp");
        stage.Wait(1);
        return stage;
    }
}
