using System.Diagnostics;
using System.Numerics;
using Pemko.Engine.Controls;
using Pemko.Engine.Drawing;
using Pemko.Engine.Input;
using Pemko.Engine.Scene;
using Pemko.Engine.Testing;
using Pemko.Game.Garden;
using Pemko.Game.Packs;
using Pemko.Game.Play;
using Pemko.Game.Shell;
using SkiaSharp;

namespace Pemko.Benchmark;

/// <summary>
/// Milliseconds of the longest frame when something is seen for the first time, without a graphics card and without anything prepared by hand. Each is
/// measured in a process of its own, since the second time everything is quicker.
/// </summary>
static class FirstSights
{
    const int Pictures = 40, Across = 8;

    /// <summary>From the first picture of the start until the friends at home have said hello.</summary>
    internal static double Home() => Play((_, frame) => Longest(frame, 16), Game.GameStart.Boot);

    internal static double Popup() => Play((stage, frame) =>
    {
        Longest(frame, 4);
        stage.World.Input.Add(InputEvent.Press(Key.Escape));
        return Longest(frame, 2);
    });

    /// <summary>Sixty names in twenty scripts.</summary>
    internal static double Languages() => Play((stage, frame) =>
    {
        Longest(frame, 4);
        StackManager.Instance.SpawnUIScreen("SelectLanguagePopup");
        return Longest(frame, 2);
    });

    internal static double FullScreen() => Play((stage, frame) =>
    {
        Longest(frame, 4);
        Show(stage.World);
        return Longest(frame, 2);
    });

    /// <summary>From home into play, on to some activities, and home again.</summary>
    internal static double Changes() => Play((stage, frame) =>
    {
        Longest(frame, 4);
        GameplayUI.Instance!.StartPlay();
        double longest = Longest(frame, 6);
        for (int i = 0; i < 3; i++)
        {
            GameplayUI.Instance.NextButtonClick();
            longest = Math.Max(longest, Longest(frame, 9));
        }
        GameplayUI.Instance.Leave.GoHome();
        return Math.Max(longest, Longest(frame, 4));
    });

    /// <summary>It opens, and goes by from end to end.</summary>
    internal static double Garden() => Play((stage, frame) =>
    {
        AssetBundleDownloader.Instance.SetAssetPackInQueueForDownload(new() { Name = AssetBundleManager.assetNamePemkoGardenBundle });
        Longest(frame, 4);
        StackManager.Instance.SpawnUIScreen("Screen-5");
        double longest = Longest(frame, 14);
        BackGroundMoving.Instance!.ScrollTo(float.MaxValue, 6);
        return Math.Max(longest, Longest(frame, 7));
    });

    /// <summary>Pemko's room opens, and he goes to his family and on to his friends.</summary>
    internal static double Rooms() => Play((stage, frame) =>
    {
        AssetBundleDownloader.Instance.SetAssetPackInQueueForDownload(new() { Name = AssetBundleManager.PemkoRoomRevampBundle });
        Longest(frame, 4);
        StackManager.Instance.SpawnUIScreen("PemkoRoomRewamp");
        double longest = Longest(frame, 3);
        foreach (var way in new[] { "PemkoRoomBottompanel/FamilyButton", "FamilyBar/FriendsButton" })
        {
            stage.World.Root.GetInChildren<Button>().First(b => b.Object.Path.EndsWith(way, StringComparison.Ordinal)).Submit();
            longest = Math.Max(longest, Longest(frame, 12));
        }
        return longest;
    });

    static double Play(Func<StagePlayer, Func<bool>, double> play, Action<World>? open = null)
    {
        Renderer renderer = null!;
        using var stage = new StagePlayer(world =>
        {
            renderer = new(world) { IsWatched = true };     // before the first frame, as in the window
            (open ?? Game.GameStart.Open)(world);
        });
        using var surface = SKSurface.Create(new SKImageInfo(1280, 800));
        bool isNew = false;
        Action draw = () => isNew = renderer.Draw(surface.Canvas);
        bool Frame()
        {
            stage.World.Step(draw: draw);
            return isNew;
        }
        while (!Frame()) Thread.Yield();
        return play(stage, Frame);
    }

    /// <summary>Sixty frames a second, so that other threads have the time that they have in play.</summary>
    static double Longest(Func<bool> frame, double seconds)
    {
        double longest = 0;
        for (int i = 0; i < seconds * 60; i++)
        {
            long start = Stopwatch.GetTimestamp();
            frame();
            longest = Math.Max(longest, Stopwatch.GetElapsedTime(start).TotalMilliseconds);
            var rest = TimeSpan.FromSeconds(1 / 60.0) - Stopwatch.GetElapsedTime(start);
            if (rest > TimeSpan.Zero) new ManualResetEventSlim().Wait(rest);
        }
        return longest;
    }

    /// <summary>A landscape and a board full of pictures.</summary>
    static void Show(World world)
    {
        var all = world.Resources.In("Texture").Where(name => name.EndsWith(".svg", StringComparison.Ordinal) && !name.StartsWith("Texture/effects")).ToArray();
        var screen = new SceneObject("Screen");
        screen.Stretch();
        screen.Add<Picture>().Sprite = "backgrounds/forest";
        for (int i = 1; i < Pictures; i++)
        {
            var o = new SceneObject($"Picture {i}", screen) { Size = new(120), AnchoredPosition = new Vector2(i % Across - 3.5f, i / Across - 2) * 130 };
            var picture = o.Add<Picture>();
            (picture.Sprite, picture.KeepProportions) = (all[i * all.Length / Pictures]["Texture/".Length..^4], true);
        }
    }
}
