using System.Numerics;
using Pemko.Engine.Drawing;
using Pemko.Engine.Scene;
using SkiaSharp;

namespace Pemko.Workshop;

/// <summary>Plays things as the game does and lays pictures of them side by side, a row for each.</summary>
/// <param name="view">What one picture shows, in canvas units.</param>
sealed class Strip(Vector2 view, float scale, int pictures)
{
    /// <param name="play">Puts the thing of a row into the world, and returns its scene.</param>
    public void Save(string file, int rows, Func<World, int, Scene> play)
    {
        if (!file.EndsWith(".png", StringComparison.OrdinalIgnoreCase)) throw new FormatException($"{file} must end in .png");     // else a drawing could be lost
        int width = (int)(view.X * scale), height = (int)(view.Y * scale);
        using var strip = SKSurface.Create(new SKImageInfo(width * pictures, height * rows)) ?? throw new FormatException($"{pictures} pictures of {width} x {height} make no strip");
        for (int row = 0; row < rows; row++)
        {
            using var world = new World(seed: 5);
            world.View.PixelSize = new(width, height);
            world.View.CanvasSize = view;
            var scene = play(world, row);
            if (world.Log.Errors > 0) throw new InvalidDataException($"{file} isn't made");
            using var surface = SKSurface.Create(new SKImageInfo(width, height));
            var renderer = new Renderer(world) { Bars = scene.Sky };
            for (int i = 0, frame = 0; i < pictures; i++)
            {
                for (int until = scene.FrameOf(i); frame < until; frame++)
                {
                    scene.BeforeFrame?.Invoke(frame);
                    world.Step(draw: () => renderer.Draw(surface.Canvas));
                }
                renderer.Draw(surface.Canvas);
                using var picture = surface.Snapshot();
                strip.Canvas.DrawImage(picture, i * width, row * height, SKSamplingOptions.Default);
            }
        }
        using var image = strip.Snapshot();
        using var data = image.Encode(SKEncodedImageFormat.Png, 100);
        Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(file))!);
        using var output = File.Create(file);
        data.SaveTo(output);
    }

    /// <param name="FrameOf">When each picture is taken.</param>
    internal sealed record Scene(Color Sky, Func<int, int> FrameOf, Action<int>? BeforeFrame = null);
}
