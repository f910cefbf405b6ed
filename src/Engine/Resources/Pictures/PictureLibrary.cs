using Pemko.Engine.Resources.Preparing;
using Pemko.Engine.Scene;
using SkiaSharp;

namespace Pemko.Engine.Resources.Pictures;

/// <summary>All pictures by name ("ui/button-play"), read once and kept as textures as long as they are in use.</summary>
public sealed class PictureLibrary : IDisposable
{
    const int FramesKept = 1800;

    readonly World world;
    readonly PictureFiles files;
    readonly Dictionary<string, PictureAsset?> named = [];
    readonly ReadAhead<PictureSource?> reading;
    readonly List<PictureAsset> all = [];
    readonly PixelUploads uploads = new();
    bool hasSharpened, isTooMuch;

    /// <param name="open">Opens a file by its path below the pictures' folder ("ui/button-play.svg"); none when there is no such file.</param>
    public PictureLibrary(World world, Func<string, Stream?> open)
    {
        (this.world, files, Backstage) = (world, new(open), world.Service<Backstage>());
        reading = new(Backstage, files.Read);
        world.AddStep(FramePhase.FrameEnd, EndFrame);
    }

    internal PictureLibrary(World world) : this(world, name => world.Resources.TryOpen("Texture/" + name)) => world.Resources.Grown += LookAgain;

    /// <summary>Textures that weren't drawn lately go when all of them need more bytes than this.</summary>
    public long Budget { get; set; } = 160 << 20;

    /// <summary>Pixels that a texture may be wide or high. Small graphics cards draw nothing of a longer one.</summary>
    public int LongestTexture { get; set; } = int.MaxValue;

    internal Backstage Backstage { get; }

    /// <summary>Counts only frames with pictures: a slow machine doesn't draw them all.</summary>
    internal long Frame { get; private set; }

    internal bool IsDrawn { get; set; }

    /// <summary>The last frame in which the whole window was drawn. What was used since then may still be seen, whether it is drawn again or not.</summary>
    internal long WholeFrame { get; set; }

    /// <summary>Counts whatever was drawn in a way that another frame will better.</summary>
    internal long Drafts { get; set; }

    internal bool HasGrown { get; set; }

    /// <summary>The scale at which most pictures come to rest.</summary>
    internal float UsualScale => world.View.PixelScale;

    /// <summary>A picture by name; none, and a line in the log, when it is missing or damaged.</summary>
    public PictureAsset? Find(string name)
    {
        if (named.TryGetValue(name, out var asset)) return asset;
        return named[name] = TryRead(name) is { } found ? Add(found) : null;
    }

    /// <summary>Begins to read a picture, and tells whether that is done.</summary>
    internal bool IsRead(string name) => named.ContainsKey(name) || reading.Begin(name).IsCompleted;

    /// <summary>The same for a picture that is to be seen now: the window waits for it.</summary>
    internal bool HasRead(string name) => named.ContainsKey(name) || Backstage.Has(reading.Begin(name));

    /// <summary>Pictures of this folder ("imagebundle1") lie elsewhere; only those that are missing there are looked for among the built-in ones.</summary>
    /// <param name="open">Opens a file by its path below the folder; none when there is no such file.</param>
    public void AddFolder(string folder, Func<string, Stream?> open)
    {
        files.AddFolder(folder, open);
        LookAgain();
    }

    /// <summary>New files have arrived: what was missing may be there now.</summary>
    public void LookAgain()
    {
        foreach (var (name, asset) in named)
            if (asset is null) named.Remove(name);
    }

    /// <summary>The exact pixels of a picture, to read or to change.</summary>
    public PixelTexture? Pixels(string name)
    {
        using var file = files.OpenPixels(name);
        if (file is not null) return PixelTexture.Read(file);
        world.Log.ErrorOnce($"The picture \"{name}\" has no pixels to read");
        return null;
    }

    internal PictureTexture Texture(PixelTexture pixels, GRRecordingContext? gpu)
    {
        IsDrawn = true;
        return uploads.Texture(pixels, gpu, Frame);
    }

    /// <summary>It comes from a pack of a thousand pictures, of which a child sees a few at a time.</summary>
    internal bool IsOneOfMany(string name) => files.IsElsewhere(name);

    internal PictureAsset Add(PictureAsset asset)
    {
        all.Add(asset);
        return asset;
    }

    internal void Remove(PictureAsset asset)
    {
        all.Remove(asset);
        asset.Dispose();
    }

    /// <summary>Many pictures come to rest together; drawing one of them anew per frame keeps the game smooth.</summary>
    internal bool MaySharpen() => !hasSharpened && (hasSharpened = true);

    internal void TellDamaged(string name, Exception cause) => world.Log.ErrorOnce($"The picture \"{name}\" is damaged: {cause.Message}");

    PictureAsset? TryRead(string name) =>
        TryRead(name, reading.Take) is { } source ? new(this, name, source, files.BordersOf(name), () => files.Read(name) ?? throw new FileNotFoundException("it has gone")) : null;

    /// <summary>What the file of a picture holds, for somebody who draws it only once. Any thread may ask.</summary>
    internal PictureSource? Read(string name) => TryRead(name, files.Read);

    PictureSource? TryRead(string name, Func<string, PictureSource?> read)
    {
        try
        {
            if (read(name) is { } source) return source;
            world.Log.ErrorOnce($"The picture \"{name}\" is missing");
        }
        catch (Exception e) when (e is FormatException or IOException or System.Xml.XmlException) { TellDamaged(name, e); }
        return null;
    }

    /// <summary>Textures that are no longer needed go only now, when nobody holds one.</summary>
    void EndFrame()
    {
        if (!IsDrawn) return;
        if (HasGrown || isTooMuch && WholeFrame == Frame) Trim();
        if (Frame % FramesKept == 0)
        {
            DropOldSizes();
            LookAgain();        // what couldn't be read once may be there now
        }
        uploads.Trim(Frame);
        (IsDrawn, HasGrown, hasSharpened) = (false, false, false);
        Frame++;
    }

    void DropOldSizes()
    {
        foreach (var asset in all) asset.DropOldSizes(Frame - FramesKept);
    }

    void Trim()
    {
        long bytes = all.Sum(asset => asset.Bytes);
        isTooMuch = bytes > Budget;
        if (!isTooMuch) return;
        var unused = all.SelectMany(asset => asset.Renditions, (asset, rendition) => (asset, rendition)).Where(pair => pair.rendition.LastUsed < WholeFrame);
        foreach (var (asset, rendition) in unused.OrderBy(pair => pair.rendition.LastUsed).ToArray())
        {
            isTooMuch = bytes > Budget * 3 / 4;
            if (!isTooMuch) return;
            asset.Renditions.Remove(rendition);
            bytes -= rendition.Bytes;
            rendition.Dispose();
        }
    }

    public void Dispose()
    {
        foreach (var asset in all) asset.Dispose();
        uploads.Dispose();
    }
}
