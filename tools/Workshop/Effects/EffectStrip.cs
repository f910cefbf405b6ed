using System.Numerics;
using Pemko.Engine.Drawing;
using Pemko.Engine.Scene;
using SkiaSharp;

namespace Pemko.Workshop.Effects;

/// <summary>Plays effects as the game does and lays pictures of them side by side, a row an effect.</summary>
sealed class EffectStrip(Vector2 view, Vector2 card, int pictures, float seconds)
{
    static readonly Color Sky = Color.Parse("#a6def8"), Milk = Color.Parse("#fffdf8"), Meadow = Color.Parse("#8fce66");

    /// <summary>An object that is moved shows what its trail looks like.</summary>
    public bool Moves { get; init; }

    public void Save(string[] effects, string file)
    {
        var cell = new SKSizeI((int)view.X, (int)view.Y);
        using var strip = SKSurface.Create(new SKImageInfo(cell.Width * pictures, cell.Height * effects.Length));
        for (int row = 0; row < effects.Length; row++)
        {
            int column = 0;
            foreach (var picture in Play(effects[row], cell))
                using (picture)
                    strip.Canvas.DrawImage(picture, column++ * cell.Width, row * cell.Height, SKSamplingOptions.Default);
        }
        using var image = strip.Snapshot();
        using var data = image.Encode(SKEncodedImageFormat.Png, 100);
        using var output = File.Create(file);
        data.SaveTo(output);
    }

    IEnumerable<SKImage> Play(string effect, SKSizeI cell)
    {
        using var world = new World(seed: 5);
        world.View.PixelSize = new(cell.Width, cell.Height);
        world.View.CanvasSize = view;
        Patch("ground", world.Root, new(view.X, view.Y / 4), new(0, view.Y * -.375f), Meadow, 0);
        var target = Patch("card", world.Root, card, Vector2.Zero, Milk, 26);
        world.Effects.Spawn(effect, target);
        using var surface = SKSurface.Create(new SKImageInfo(cell.Width, cell.Height));
        var renderer = new Renderer(world) { Bars = Sky };
        for (int i = 0, frame = 0; i < pictures; i++)
        {
            for (int until = (int)(seconds * 60 * (i + .3f) / pictures) + 1; frame < until; frame++)
            {
                if (Moves) target.AnchoredPosition = new Vector2(MathF.Cos(frame * .06f), MathF.Sin(frame * .06f)) * view / 3.2f;
                world.Step();
            }
            renderer.Draw(surface.Canvas);
            yield return surface.Snapshot();
        }
    }

    static SceneObject Patch(string name, SceneObject parent, Vector2 size, Vector2 place, Color color, float corner)
    {
        var patch = new SceneObject(name, parent) { SizeDelta = size, AnchoredPosition = place };
        var shape = patch.Add<Shape>();
        (shape.Tint, shape.Corner) = (color, corner);
        return patch;
    }
}
