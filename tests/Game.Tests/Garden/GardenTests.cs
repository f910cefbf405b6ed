using System.Numerics;
using Pemko.Engine.Controls;
using Pemko.Engine.Device;
using Pemko.Engine.Skeletons;
using Pemko.Engine.Testing;
using Pemko.Game.Garden;
using Pemko.Game.Garden.Toys;
using Pemko.Game.Packs;
using Pemko.Game.Shell;

namespace Pemko.Game.Tests.Garden;

public sealed class GardenTests : IDisposable
{
    const float LongestRide = 60;

    /// <summary>New balloons take their time.</summary>
    const float UntilWhole = 15;

    readonly StagePlayer stage = Stage.Start();

    static BackGroundMoving Garden => BackGroundMoving.Instance!;

    public GardenTests() => Enter(stage);

    internal static void Enter(StagePlayer stage)
    {
        AssetBundleDownloader.Instance.SetAssetPackInQueueForDownload(new() { Name = AssetBundleManager.assetNamePemkoGardenBundle });
        stage.Until(() => StackManager.IsBuilt("Screen-5"), 10);
        stage.Wait(2);
        StackManager.Instance.SpawnUIScreen("Screen-5");
    }

    public void Dispose() => stage.Dispose();

    [Fact]
    public void Each_toy_plays_with_either_friend_and_is_whole_again_however_that_ends()
    {
        stage.Wait(3);
        foreach (var toy in Garden.Content.GetInChildren<Toy>().ToArray())
            foreach (var friend in Garden.Friends)
            {
                var before = Look(toy);
                friend.PlayWith(toy);
                Assert.Equal((toy.Activity, false), (friend.CurrentStatus, toy.IsActivityFree));
                stage.Until(() => toy.IsActivityFree, LongestRide, $"the end of {toy.Object.Name}");
                Check(friend, toy, before);

                friend.PlayWith(toy);
                stage.Wait(1.2);
                stage.Press(friend.Object.CanvasMiddle);
                stage.Move(friend.Object.CanvasMiddle + new Vector2(0, 60), .2);
                stage.Release();
                Assert.True(toy.IsActivityFree || friend.Toy == toy, $"{friend.Object.Name} can't be taken from {toy.Object.Name}");
                stage.Until(() => friend.CurrentStatus == Status.Idle, LongestRide);
                Check(friend, toy, before);
            }
    }

    [Fact]
    public void A_child_pops_the_balloons_and_new_ones_come()
    {
        var toy = Show<BallonActivity>();
        var balloons = toy.Balloons;
        Garden.Pemko.PlayWith(toy);
        stage.Until(() => !balloons.First.Active, 8, "his pin");
        for (int i = 1; i <= 12; i++)
        {
            Assert.False(toy.IsActivityFree);
            stage.Press(toy.Object.Tree().Single(part => part.Name == $"Balloon{i}").CanvasMiddle);
            stage.Release();
        }
        stage.Wait(1.1);
        Assert.Equal("Toy_Garden/Happy_Jumping", Garden.Pemko.Skeleton.Current);
        stage.Wait(8);
        Assert.False(balloons.AreLeft);
        stage.Wait(2);
        Assert.DoesNotContain(balloons.Object.Tree(), part => part is { Active: false, IsGuest: false });
    }

    [Fact]
    public void The_egg_answers_each_tap_in_another_way()
    {
        var egg = Show<GardenEggActivity>().Egg;
        Assert.NotEqual(0, egg.Object.Need<Skeleton>().PlaceOf("foot-l")!.Value.M22);        // it stands on feet, without legs
        List<string> answers = [];
        for (int i = 0; i < 5; i++)
        {
            stage.Press(egg.Object.CanvasMiddle);
            stage.Release();
            stage.Wait(.1);
            answers.Add(egg.Object.Need<Skeleton>().Current);
            stage.Until(() => !egg.IsBusy, 8, "the end of its answer");
        }
        Assert.Equal((4, answers[0]), (answers.Distinct().Count(), answers[4]));
    }

    [Theory]
    [InlineData(-300, "c4 c4 d4 e4 g4 g4 e4 e4 d4")]
    [InlineData(0, "g4 g4 e4 g4 a4 a4 g4 e4 g4")]
    [InlineData(300, "c5 c5 a4 c5 d5 d5 c5 a4 c5")]
    public void Each_key_of_the_piano_sounds_under_his_feet(float droppedAt, string notes)
    {
        var piano = Show<PianoActivity>();
        var friend = Garden.Pemko;
        friend.Object.AnchoredPosition = friend.Object.AnchoredPosition with { X = Garden.PlaceOf(piano.Object).X + droppedAt };
        friend.PlayWith(piano);
        stage.TakeSounds();
        while (!piano.IsActivityFree)
        {
            stage.Step();
            Assert.InRange(friend.Place.X - Garden.PlaceOf(piano.Object).X, -420, 420);
        }
        Assert.Equal($"{notes} {notes}", string.Join(' ', stage.TakeSounds().Select(sound => sound.Clip.Split("/piano-")).Where(clip => clip is [_, { Length: 2 }]).Select(clip => clip[1])));
    }

    [Fact]
    public void Whoever_is_put_down_on_the_other_makes_room()
    {
        var bench = Show<BenchActivity>();
        var (pemko, zuli) = (Garden.Pemko, Garden.Zuli);
        zuli.PlayWith(bench);
        stage.Wait(1);
        DropOnHer();
        Assert.Equal((bench, null), (zuli.Toy, pemko.Toy));
        stage.Until(() => zuli.Toy == null && zuli.CurrentStatus == Status.Idle, LongestRide);
        zuli.Object.AnchoredPosition = zuli.Object.AnchoredPosition with { X = 500 };       // away from all toys
        DropOnHer();

        void DropOnHer()
        {
            stage.Press(pemko.Object.CanvasMiddle);
            stage.Move(zuli.Object.CanvasMiddle, .5);
            stage.Wait(.2);
            stage.Release();
            stage.Wait(2);
            Assert.True(MathF.Abs(pemko.Place.X - zuli.Place.X) > 120, $"Pemko at {pemko.Place} hides Zuli at {zuli.Place}");
        }
    }

    [Fact]
    public void Friends_come_to_a_child_who_only_watches_and_stay()
    {
        Garden.Pemko.Object.World.Preferences.SetInt("IsIntroHandhelp", 1);
        Show<WoobleToyActivity>();
        stage.Until(() => Garden.Friends.All(friend => stage.World.View.Shows(friend.Object)), 150);
        for (int i = 0; i < 60; i++)
        {
            stage.Wait(1);
            Assert.All(Garden.Friends, friend => Assert.True(stage.World.View.Shows(friend.Object), $"{friend.Object.Name} walked off to {friend.Place}"));
        }
    }

    /// <summary>A hand lies on the grass and has scrolled the garden a little, while the other one plays.</summary>
    [Fact]
    public void A_hand_that_rests_leaves_the_other_one_free_and_the_garden_where_it_is()
    {
        Show<BenchActivity>();
        stage.Press(new Vector2(-300, -290), 2);
        stage.Move(new Vector2(-400, -290), .3, 2);

        stage.TakeSounds();
        var bench = stage.Find("Bench").CanvasMiddle;
        stage.Press(bench);
        stage.Move(bench + new Vector2(20, 10), .1);         // small fingers slip
        stage.Release();
        Assert.Contains(stage.TakeSounds(), sound => sound.Clip.EndsWith("/sofa", StringComparison.Ordinal));

        var edge = new Vector2(stage.World.View.CanvasSize.X / 2 - 5, 0);
        stage.Press(Garden.Pemko.Object.CanvasMiddle);
        stage.Move(edge, .3);
        stage.Wait(1);
        stage.Release();
        stage.Wait(3);
        float start = Garden.ViewStart;
        stage.Move(new Vector2(-402, -290), .1, 2);
        stage.Wait(1);
        Assert.Equal(start, Garden.ViewStart);
    }

    /// <summary>The other friend's face comes up at the edge in the middle of the ride.</summary>
    [Fact]
    public void The_car_drives_to_the_end_whatever_is_tapped_and_is_back_at_its_place()
    {
        var car = Show<CarActivity>();
        var (parking, spot) = (car.Object.Parent, car.Object.AnchoredPosition);
        Garden.Pemko.PlayWith(car);
        stage.Until(() => Garden.Zuli.ArrowRight.Active, 8, "Zuli's face");
        stage.Press(Garden.Zuli.ArrowRight.CanvasMiddle);
        stage.Release();
        stage.Until(() => car.IsActivityFree, LongestRide);
        Assert.Equal(Garden.Content.Size.X, Garden.ViewStart + Garden.ViewWidth, 1f);
        Assert.Equal((parking, spot), (car.Object.Parent, car.Object.AnchoredPosition));
    }

    [Fact]
    public void A_mushroom_can_be_taken_again_wherever_it_was_planted()
    {
        Show<BenchActivity>();
        foreach (var friend in Garden.Friends) (friend.Object.AnchoredPosition, friend.IdleTime) = (friend.Object.AnchoredPosition with { X = 3600 }, 1000);
        var mushroom = Garden.Content.GetInChildren<Movable>().First(thing => thing.Object.Name == "MushRoom").Object;
        foreach (float x in new[] { 330, 470, 560, 1250, 2766, 5040, 5300 })
        {
            Garden.ShowPlace(Garden.PlaceOf(mushroom).X);
            stage.Wait(4);
            stage.Press(mushroom.CanvasMiddle);
            stage.Move(new Vector2(0, 100), .3);
            Garden.ScrollTo(x - Garden.ViewWidth / 2);
            stage.Wait(4);
            stage.Move(mushroom.CanvasMiddle + new Vector2(x - Garden.PlaceOf(mushroom).X, 0), .3);
            stage.Release();
            stage.Wait(1);
            stage.Press(mushroom.CanvasMiddle);
            Assert.True(stage.World.Pointers.Held[0].Dragged == mushroom, $"planted at {x} it lies behind {stage.World.Pointers.Held[0].Hit?.Path}");
            stage.Release();
        }
    }

    /// <summary>A tablet with a notch at its left is turned over.</summary>
    [Fact]
    public void Arrows_keep_clear_of_a_notch()
    {
        var screen = GameUIController.Instance;
        (screen.isNotchDevice, screen.BothSideNotch, screen.NotchDifference) = (true, false, 40);
        Show<WoobleToyActivity>();
        int turned = 0;
        NewCCOrientationControl.OnOrientationChange.Hear(() => turned++);
        var arrow = Garden.Pemko.ArrowRight;
        Assert.InRange(arrow.AnchoredPosition.X, 110, 130);
        foreach (var (side, expected) in new[] { (ScreenOrientation.LandscapeRight, 1), (ScreenOrientation.Portrait, 1), (ScreenOrientation.LandscapeRight, 1) })
        {
            stage.Device.Orientation = side;
            NewCCOrientationControl.Instance!.CheckForOrientationChange();
            Assert.Equal(expected, turned);
        }
        stage.Wait(.5);
        Assert.InRange(arrow.AnchoredPosition.X, 70, 90);
    }

    [Fact]
    public void A_friend_who_is_poked_rides_on()
    {
        var bench = Show<BenchActivity>();
        Garden.Pemko.PlayWith(bench);
        stage.Wait(9);
        var motion = Garden.Pemko.Skeleton.Current;
        stage.Press(Garden.Pemko.Object.CanvasMiddle);
        stage.Move(Garden.Pemko.Object.CanvasMiddle + new Vector2(20, 0), .05);
        stage.Release();
        Assert.Equal((bench, false, motion), (Garden.Pemko.Toy, Garden.Pemko.IsCarried, Garden.Pemko.Skeleton.Current));
    }

    /// <summary>A wild child, with two fingers: nobody gets lost or stuck.</summary>
    [Fact]
    public void Nobody_gets_lost()
    {
        stage.Wait(5);
        var chance = new Random(5);
        var half = stage.World.View.CanvasSize / 2 - new Vector2(20);
        Vector2 Anywhere() => new(chance.Next(-(int)half.X, (int)half.X), chance.Next(-(int)half.Y, (int)half.Y));
        for (int i = 0; i < 300; i++)
        {
            int finger = chance.Next(2);
            var friend = Garden.Friends.ElementAt(chance.Next(2)).Object;
            stage.Press(chance.Next(3) > 0 && stage.World.View.Shows(friend) ? friend.CanvasMiddle : Anywhere(), finger);
            stage.Move(Anywhere(), chance.NextSingle() * .4, finger);
            if (chance.Next(4) > 0) stage.Release(finger);
        }
        stage.Release(0);
        stage.Release(1);
        stage.Until(() => Garden.Friends.All(friend => friend.CurrentStatus == Status.Idle), LongestRide * 2);
        stage.Wait(1);
        foreach (var friend in Garden.Friends) CheckStands(friend);
        Assert.True(InputController.canInput && Garden.Object.Need<ScrollView>().FollowsFingers);
    }

    [Fact]
    public void The_garden_can_be_left_at_any_moment_and_entered_again()
    {
        int toys = Garden.Content.GetInChildren<Toy>().Count();
        for (int i = -2; i < toys; i++)
        {
            stage.Wait(i == -2 ? 2 : 5);
            if (i >= 0) Garden.Pemko.PlayWith(Garden.Content.GetInChildren<Toy>().ElementAt(i));
            if (i >= 0) stage.Wait(2);
            stage.Until(() => InputController.canInput, 15, "the end of the car's ride");
            Garden.OnBackButtonPressed(Garden.Object.Need("Buttons/Exit"));
            stage.Until(() => BackGroundMoving.Instance == null, 3);
            Assert.Equal(new Vector2(1136, 640), stage.World.View.CanvasSize with { X = 1136 });
            stage.Wait(1);
            Assert.True(InputController.canInput);
            StackManager.Instance.SpawnUIScreen("Screen-5");
        }
    }

    T Show<T>() where T : Toy
    {
        stage.Wait(10);         // Pemko comes in
        var toy = Garden.Content.GetInChildren<T>().Single();
        Garden.ShowPlace(Garden.PlaceOf(toy.Object).X);
        stage.Wait(3);
        return toy;
    }

    void Check(CharacterDragControl friend, Toy toy, string before)
    {
        stage.Until(() => friend.Toy == null && friend.CurrentStatus == Status.Idle, LongestRide);
        stage.Wait(1);
        stage.Until(() => Look(toy) == before, UntilWhole, $"a whole {toy.Object.Name}");
        CheckStands(friend);
        Assert.True(Garden.Object.Need<ScrollView>().FollowsFingers);
    }

    static void CheckStands(CharacterDragControl friend) =>
        Assert.True(friend.Place.X is > 300 and < 5700 && Garden.Grounds.Any(ground => MathF.Abs(ground.Y - friend.Place.Y) < 1), $"{friend.Object.Name} is at {friend.Place}");

    /// <summary>Which of its parts show.</summary>
    static string Look(Toy toy) => string.Join(" ", toy.Object.Tree().Where(part => part is { Active: true, IsGuest: false }).Select(part => part.Name));
}
