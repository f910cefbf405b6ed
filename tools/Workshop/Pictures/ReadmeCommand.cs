using Pemko.Engine.Drawing;
using Pemko.Engine.Testing;
using Pemko.Game;
using Pemko.Game.Garden;
using Pemko.Game.Shell;
using SkiaSharp;

namespace Pemko.Workshop.Pictures;

/// <summary>Plays until three moments that show what the game is like, and lays them side by side.</summary>
static class ReadmeCommand
{
    public const string Help = "  readme                                 the picture at the top of the project's README";

    const int Width = 640, Height = 400, Gap = 20, Corner = 24;

    public static int Run()
    {
        (int Seed, Action<StagePlayer> Play)[] moments = [(7, Home), (8, Train), (5, Garden)];
        using var page = SKSurface.Create(new SKImageInfo(moments.Length * (Width + Gap) - Gap, Height));
        foreach (var (i, (seed, play)) in moments.Index())
        {
            using var stage = new StagePlayer(GameStart.Open, new() { Seed = seed, Size = new(Width, Height) }) { StopsAtErrors = true };
            play(stage);
            using var window = SKSurface.Create(new SKImageInfo(Width, Height));
            new Renderer(stage.World).DrawForGood(window.Canvas);
            using var picture = window.Snapshot();
            var place = SKRect.Create(i * (Width + Gap), 0, Width, Height);
            page.Canvas.Save();
            page.Canvas.ClipRoundRect(new(place, Corner), antialias: true);
            page.Canvas.DrawImage(picture, place.Left, place.Top, SKSamplingOptions.Default);
            page.Canvas.Restore();
        }
        using var image = page.Snapshot();
        using var png = image.Encode(SKEncodedImageFormat.Png, 100);
        File.WriteAllBytes(Path.Combine(Project.Root, "tools/Workshop/Pictures/readme.png"), png.ToArray());
        return 0;
    }

    /// <summary>Pemko laughs.</summary>
    static void Home(StagePlayer stage) => stage.Wait(9.6);

    /// <summary>Zuli has got her picture.</summary>
    static void Train(StagePlayer stage)
    {
        stage.Wait(3);
        ConstantData.Instance.lstFirstLaunchFixedModes.Add(38);
        stage.Tap("btn_play");
        stage.Wait(7);
        stage.Drag("Ans_1", "Box_2/Image", .4);
        stage.Wait(1.35);
    }

    /// <summary>Pemko swings, and Zuli is at the top of the ramp.</summary>
    static void Garden(StagePlayer stage)
    {
        stage.Wait(3);
        StackManager.Instance.SpawnUIScreen("Screen-5");
        stage.Wait(3);
        var garden = BackGroundMoving.Instance!;
        garden.Pemko.PlayWith(stage.Find("Swing").Need<Toy>());
        garden.Zuli.PlayWith(stage.Find("SkateRampToy").Need<Toy>());
        stage.Wait(2);
        garden.ShowPlace(1505);
        stage.Wait(3.1);
    }
}
