using Pemko.Engine.Drawing;
using Pemko.Engine.Scene;
using Pemko.Engine.Skeletons;
using SkiaSharp;

namespace Pemko.Workshop.Skeletons;

/// <summary>Plays animations as the game does and lays pictures of them side by side.</summary>
sealed class FilmStrip(string rig, int pictures, float scale)
{
    const float Width = 440, Height = 600, Ground = 500;      // of one picture, in units of the character
    static readonly Color Sky = Color.Parse("#d9f2fb"), Band = Color.Parse("#c8e9f5");

    public void Save(string[] animations, string file)
    {
        int width = (int)(Width * scale), height = (int)(Height * scale);
        using var strip = SKSurface.Create(new SKImageInfo(width * pictures, height * animations.Length));
        for (int row = 0; row < animations.Length; row++)
        {
            Console.WriteLine($"{row + 1,3}  {animations[row]}");
            int column = 0;
            foreach (var picture in Play(animations[row], width, height, row % 2 == 0 ? Sky : Band))
                using (picture)
                    strip.Canvas.DrawImage(picture, column++ * width, row * height, SKSamplingOptions.Default);
        }
        using var image = strip.Snapshot();
        using var data = image.Encode(SKEncodedImageFormat.Png, 100);
        using var output = File.Create(file);
        data.SaveTo(output);
    }

    IEnumerable<SKImage> Play(string animation, int width, int height, Color background)
    {
        using var world = new World(seed: 5);
        world.View.PixelSize = new(width, height);
        world.View.CanvasSize = new(Width, Height);
        var actor = new SceneObject(rig) { AnchoredPosition = new(0, Height / 2 - Ground) }.Add<Skeleton>();
        (actor.Rig, actor.HasShadow) = (rig, true);
        actor.Play(animation);
        using var surface = SKSurface.Create(new SKImageInfo(width, height));
        var renderer = new Renderer(world) { Bars = background };
        for (int i = 0, frame = 0; i < pictures; i++)
        {
            for (int until = (int)(actor.CurrentLength * 60 * i / (pictures - 1)); frame < until; frame++) world.Step(draw: () => renderer.Draw(surface.Canvas));
            renderer.Draw(surface.Canvas);
            yield return surface.Snapshot();
        }
    }
}
