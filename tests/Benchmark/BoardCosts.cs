using System.Numerics;
using Pemko.Engine.Drawing;
using Pemko.Engine.Testing;
using Pemko.Game.Catalogue;
using Pemko.Game.Garden;
using Pemko.Game.ModeHost;
using Pemko.Game.Packs;
using Pemko.Game.Play;
using Pemko.Game.Shell;
using SkiaSharp;

namespace Pemko.Benchmark;

/// <summary>What it costs to draw an activity that nobody touches, without a graphics card. A pretended window keeps its last picture as a real one does.</summary>
static class BoardCosts
{
    const int Frames = 120;

    /// <summary>Mean milliseconds of drawing a frame of home and of all activities. Each of them has a line.</summary>
    internal static double Mean()
    {
        var all = ModeTable.All.Select(mode => (Name: $"{mode.Id}", Cost: Of(mode.Id))).Prepend((Name: "home", Cost: Of(null))).ToArray();
        foreach (var (name, cost) in all) Console.WriteLine($"{name,-6}{cost,6:0.00}");
        return all.Average(one => one.Cost);
    }

    /// <summary>The same for the garden while it scrolls.</summary>
    internal static double Scrolling()
    {
        using var stage = OpenGarden();
        BackGroundMoving.Instance!.ScrollTo(3000, 10);
        return Draw(stage);
    }

    /// <summary>The same while a child wipes over the drawing board.</summary>
    internal static double Painting()
    {
        using var stage = OpenGarden();
        BackGroundMoving.Instance!.ScrollTo(float.MaxValue);
        stage.Wait(4);
        var board = stage.World.Root.Tree().Single(thing => thing.Name == "_texturePainter").CanvasMiddle;
        stage.Press("DrawingBoard/Duster");
        return Draw(stage, frame => stage.Move(board + 140 * new Vector2(MathF.Sin(frame * .2f), MathF.Cos(frame * .13f))));
    }

    /// <summary>The same for the film, which moves all over. Each of its shots has a line.</summary>
    internal static double Film()
    {
        const int ShotSeconds = 6, Shots = 8;
        using var stage = new StagePlayer(Game.GameStart.Open);
        stage.Wait(3);
        StackManager.Instance.SpawnUIScreen("OurStory_Video");
        stage.Wait(2);
        var all = new double[Shots];
        for (int i = 0; i < Shots; i++)
        {
            all[i] = Draw(stage);
            Console.WriteLine($"{i + 1,-6}{all[i],6:0.00}");
            stage.Wait(ShotSeconds - 2 * Frames / 60f);
        }
        return all.Average();
    }

    static StagePlayer OpenGarden()
    {
        var stage = new StagePlayer(Game.GameStart.Open);
        AssetBundleDownloader.Instance.SetAssetPackInQueueForDownload(new() { Name = AssetBundleManager.assetNamePemkoGardenBundle });
        stage.Until(() => StackManager.IsBuilt("Screen-5"), 10);
        stage.Wait(2);
        StackManager.Instance.SpawnUIScreen("Screen-5");
        stage.Wait(18);
        return stage;
    }

    static double Of(int? mode)
    {
        using var stage = new StagePlayer(Game.GameStart.Open);
        stage.Wait(2.5);
        if (mode is { } id) Open(stage, id);
        return Draw(stage);
    }

    /// <param name="touch">What a finger does before each frame.</param>
    static double Draw(StagePlayer stage, Action<int>? touch = null)
    {
        using var surface = SKSurface.Create(new SKImageInfo(1280, 800));
        var renderer = new Renderer(stage.World);
        double spent = 0;
        Action draw = () =>
        {
            var before = Environment.CpuUsage.TotalTime;        // others use the machine, too
            renderer.DrawChanges(surface.Canvas);
            spent += (Environment.CpuUsage.TotalTime - before).TotalMilliseconds;
        };
        double Frame(int number)
        {
            touch?.Invoke(number);
            spent = 0;
            stage.World.Step(draw: draw);
            return spent;
        }
        for (int i = 0; i < Frames; i++) Frame(i);
        return Enumerable.Range(0, Frames).Select(Frame).Order().Take(Frames * 9 / 10).Average();      // what the compiler does meanwhile only ever adds
    }

    static void Open(StagePlayer stage, int mode)
    {
        if (!CSVDataReader.Instance!.isimagebundledownloaded(mode))
        {
            stage.World.Preferences.SetInt("launchCount", 3);       // a family gets the later packs after a few days
            DownLoadAssetDeliveryBundle.Instance.CheckForDownloadModeBundles();
            stage.Until(() => CSVDataReader.Instance!.isimagebundledownloaded(mode), 30);
        }
        GameplayUI.Instance!.NextMode.PlayedModeId.Clear();
        ConstantData.Instance.lstFirstLaunchFixedModes.Add(mode);
        stage.Tap("btn_play");
        stage.Until(() => ActivityView.Instance?.Mode != null, 12, $"the board of mode {mode}");
        stage.Wait(6);
    }
}
