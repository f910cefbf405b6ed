using Pemko.Engine.Scene;
using SkiaSharp;

namespace Pemko.Engine.Resources.Pictures;

/// <summary>All pictures by name ("ui/button-play"), read once and kept as textures as long as they are in use.</summary>
public sealed class PictureLibrary : IDisposable
{
    readonly World world;
    readonly Func<string, Stream?> open;
    readonly BorderTable borders;
    readonly Dictionary<string, PictureAsset> assets = [];
    long bytes;
    bool hasSharpened;

    /// <summary>Textures that weren't drawn lately go when all of them need more memory than this.</summary>
    public long Budget { get; set; } = 256 << 20;

    /// <summary>The scale at which most pictures come to rest.</summary>
    internal float UsualScale => world.View.PixelScale;

    internal long Frame { get; private set; }

    /// <param name="open">Opens a file by its path below the pictures' folder ("ui/button-play.svg"); none when there is no such file.</param>
    public PictureLibrary(World world, Func<string, Stream?> open)
    {
        (this.world, this.open, borders) = (world, open, new(open));
        world.AddStep(FramePhase.FrameEnd, EndFrame);
    }

    /// <summary>A picture by name; none, and a line in the log, when it is missing or damaged.</summary>
    public PictureAsset? Find(string name)
    {
        if (assets.TryGetValue(name, out var asset)) return asset;
        try
        {
            if (Read(name) is { } source) return assets[name] = new(this, name, source, borders.Of(name));
            world.Log.ErrorOnce($"The picture \"{name}\" is missing");
        }
        catch (Exception e) when (e is FormatException or IOException or System.Xml.XmlException)
        {
            world.Log.ErrorOnce($"The picture \"{name}\" is damaged: {e.Message}");
        }
        return null;
    }

    PictureSource? Read(string name)
    {
        using (var vector = open(name + ".svg"))
            if (vector is not null) return new VectorSource(SvgReader.Read(vector));
        using var pixels = open(name + ".png") ?? open(name + ".jpg");
        return pixels is null ? null : new BitmapSource(SKData.Create(pixels));
    }

    /// <summary>Textures that are no longer needed go only now, when nobody holds one.</summary>
    void EndFrame()
    {
        if (bytes > Budget) Trim();
        hasSharpened = false;
        Frame++;
    }

    /// <summary>Many pictures come to rest together; drawing one of them anew per frame keeps the game smooth.</summary>
    internal bool MaySharpen() => !hasSharpened && (hasSharpened = true);

    internal void Added(Rendition rendition) => bytes += rendition.Bytes;

    void Trim()
    {
        var old = assets.Values.SelectMany(asset => asset.Renditions, (asset, rendition) => (asset, rendition))
            .Where(pair => pair.rendition.LastUsed < Frame).OrderBy(pair => pair.rendition.LastUsed).ToList();
        foreach (var (asset, rendition) in old)
        {
            if (bytes <= Budget * 3 / 4) return;
            asset.Renditions.Remove(rendition);
            bytes -= rendition.Bytes;
            rendition.Dispose();
        }
    }

    public void Dispose()
    {
        foreach (var asset in assets.Values) asset.Dispose();
        assets.Clear();
    }
}
