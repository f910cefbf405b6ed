using System.Text;
using Pemko.Engine.Drawing;
using Pemko.Engine.Resources.Pictures;
using Pemko.Engine.Scene;
using SkiaSharp;

namespace Pemko.Engine.Tests.Drawing;

/// <summary>A world that is drawn into memory, one pixel a canvas unit, with vector pictures that a test writes down.</summary>
sealed class DrawnWorld : IDisposable
{
    readonly SKSurface surface;
    readonly Renderer renderer;

    public World World { get; }
    public PictureLibrary Pictures { get; }
    public Dictionary<string, byte[]> Files { get; } = [];
    public List<string> Log { get; } = [];

    public DrawnWorld(int size = 100)
    {
        World = new(seed: 1, log: Log.Add);
        World.View.PixelSize = new(size, size);
        World.View.CanvasSize = new(size, size);
        World.Provide(Pictures = new(World, name => Files.TryGetValue(name, out var file) ? new MemoryStream(file) : null));
        surface = SKSurface.Create(new SKImageInfo(size, size));
        renderer = new(World) { Bars = Color.White };
    }

    /// <summary>Adds a vector picture of 100 x 100 units, or of another size.</summary>
    public void AddSvg(string name, string content, int width = 100, int height = 100) => Files[name + ".svg"] =
        Encoding.UTF8.GetBytes($"""<svg xmlns="http://www.w3.org/2000/svg" width="{width}" height="{height}" viewBox="0 0 {width} {height}">{content}</svg>""");

    /// <summary>A picture that fills the whole view.</summary>
    public Picture Show(string name, SceneObject? parent = null)
    {
        var picture = new SceneObject(name, parent).Add<Picture>();
        picture.Object.Stretch();
        picture.Sprite = name;
        return picture;
    }

    public void Frame(int times = 1)
    {
        while (times-- > 0) World.Step(draw: () => renderer.Draw(surface.Canvas));
    }

    /// <summary>Colour on screen, counted from the upper left: "#rrggbb".</summary>
    public string At(int x, int y)
    {
        using var pixels = surface.PeekPixels();
        var color = pixels.GetPixelColor(x, y);
        return $"#{color.Red:x2}{color.Green:x2}{color.Blue:x2}";
    }

    public void Dispose()
    {
        World.Dispose();
        surface.Dispose();
    }
}
