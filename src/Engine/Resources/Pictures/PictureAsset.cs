using System.Numerics;
using System.Runtime.InteropServices;
using SkiaSharp;

namespace Pemko.Engine.Resources.Pictures;

/// <summary>
/// A picture of the library. It keeps itself drawn at the sizes in which it is on screen: sharp where it rests, roughly while it grows or shrinks.
/// </summary>
public sealed partial class PictureAsset
{
    const int MostPixels = 1 << 24, MostLength = 8192;

    /// <summary>An animated picture may be drawn this much larger than its texture before anyone sees it.</summary>
    const float Stretch = 1.12f;

    /// <summary>Smaller than this part of its texture it would glitter.</summary>
    const float Shrink = .5f;

    readonly PictureLibrary library;
    readonly Func<PictureSource> read;
    readonly Dictionary<float, PictureAsset> outlines = [];
    readonly Dictionary<SKSize, PictureAsset?> stretched = [];
    readonly float rim, largestScale;
    float drawnFor;         // the usual scale when it was last drawn
    PictureSource? source;
    Draft? draft;

    /// <param name="read">Reads the file again when the picture is needed after a while.</param>
    internal PictureAsset(PictureLibrary library, string name, PictureSource source, Borders borders, Func<PictureSource> read)
    {
        (this.library, Name, this.source, Borders, this.read) = (library, name, source, borders, read);
        (Size, Joint, rim) = (source.Size, source.Joint, source.Rim);
        largestScale = MathF.Min(source.LargestScale, MathF.Sqrt(MostPixels / (Size.Width * Size.Height)));
    }

    public string Name { get; }
    public Borders Borders { get; }

    /// <summary>Native size in canvas units.</summary>
    public SKSize Size { get; }

    /// <summary>The point around which it was drawn, as pivots count: in parts of the size from the lower left.</summary>
    public Vector2 Joint { get; }

    /// <summary>It fills its rectangle and lets nothing shine through. Known once it was drawn.</summary>
    internal bool IsOpaque => Renditions.Count > 0 && Renditions[^1].IsOpaque;

    internal List<Rendition> Renditions { get; } = [];

    /// <summary>What the file holds. Any thread may ask.</summary>
    internal PictureSource Source
    {
        get
        {
            lock (read) return source ??= read();
        }
    }

    /// <summary>The picture as pixels for drawing it at a scale; nothing to see as long as it isn't drawn.</summary>
    /// <param name="pixelScale">Device pixels per unit of the picture.</param>
    /// <param name="gpu">The context of the canvas it is drawn on, none for a canvas in memory.</param>
    public PictureTexture At(float pixelScale, GRRecordingContext? gpu = null)
    {
        TakeDraft(gpu);
        var wanted = Limit(pixelScale);
        var rendition = Closest(wanted, gpu) ?? Draw(FirstScale(wanted), gpu, isMissed: true);
        if (rendition?.IsExact(wanted) == false && IsWorthSharpening(rendition, wanted)) rendition = Draw(wanted, gpu, library.Backstage.IsPatient) ?? rendition;
        library.IsDrawn = true;
        if (rendition?.IsExact(wanted) != true) TellDraft();
        if (rendition is null) return PictureTexture.Nothing;
        rendition.LastUsed = library.Frame;
        return new(rendition.Image, rendition.Scale, rim * rendition.Scale) { Origin = rendition };
    }

    /// <summary>For what the machine itself shows, such as the mouse pointer: there is no next frame in which it could come.</summary>
    public void DrawForGood(SKCanvas canvas, float scale) => library.Backstage.BePatient(() => At(scale).Draw(canvas, SKRect.Create(Size)));

    /// <summary>Draws the picture before it is needed, and tells whether it is there.</summary>
    internal bool IsReadyAt(float pixelScale)
    {
        if (IsPanorama) return true;        // nobody knows yet which part of it
        var wanted = Limit(pixelScale);
        foreach (var one in Renditions)
            if (Fits(one.Scale, wanted)) return true;
        if (draft is { } other && !Fits(other.Scale, wanted)) TakeDraft(null);         // whoever wanted that finds it
        return Begin(wanted).Image.IsCompleted;
    }

    /// <summary>The middle of what is drawn in a part of the picture. It and the part are told in parts of the size, from the lower left.</summary>
    public Vector2 MiddleOfDrawn(Vector2 from, Vector2 to)
    {
        const int Seen = 128;       // soft shadows don't count
        using var image = Finish(library.Backstage.Run(() => Source.Draw(.25f)));
        using var drawn = image.PeekPixels();
        var pixels = MemoryMarshal.Cast<byte, uint>(drawn.GetPixelSpan());
        var (min, max) = (to, from);
        for (int i = 0; i < pixels.Length; i++)
        {
            if (pixels[i] >> 24 < Seen) continue;
            var place = new Vector2(i % drawn.Width + .5f, drawn.Height - i / drawn.Width - .5f) / new Vector2(drawn.Width, drawn.Height);
            if (Vector2.Clamp(place, from, to) == place) (min, max) = (Vector2.Min(min, place), Vector2.Max(max, place));
        }
        return (min + max) / 2;
    }

    /// <summary>A rim around the picture's shape: the shape, this much wider on all sides, in white.</summary>
    public PictureAsset Outline(float width)
    {
        width = MathF.Max(.5f, MathF.Round(width * 2) / 2);
        if (outlines.TryGetValue(width, out var outline)) return outline;
        PictureSource Read() => new OutlineSource(Source, width);
        return outlines[width] = library.Add(new(library, Name, Read(), Borders.Wider(width), Read));
    }

    /// <summary>One with borders, stretched to the size at which it rests. None when it can't be drawn that way.</summary>
    internal PictureAsset? Stretched(SKSize size) => stretched.TryGetValue(size, out var known) ? known : stretched[size] = AddStretched(size);

    PictureAsset? AddStretched(SKSize size)
    {
        PictureSource Read() => new StretchedSource((CanvasSource)Source, Borders, size);
        return Source is CanvasSource ? library.Add(new(library, Name, Read(), default, Read)) : null;
    }

    /// <summary>What is drawn now isn't yet as good as it will be.</summary>
    internal void TellDraft() => library.Drafts++;

    float Limit(float scale) => MathF.Min(MathF.Max(scale, .01f), MathF.Min(largestScale, LongestSide / (MathF.Max(Size.Width, Size.Height) + rim * 2)));

    float LongestSide => Math.Min(MostLength, library.LongestTexture);

    /// <summary>A kept picture must be sharp at once, others once they rest.</summary>
    bool IsWorthSharpening(Rendition rendition, float wanted) => library.Backstage.IsPatient || rendition.Rests(wanted, library.Frame) && library.MaySharpen();

    Rendition? Closest(float scale, GRRecordingContext? gpu)
    {
        Rendition? best = null;
        foreach (var one in Renditions)
            if (one.Gpu == gpu && Fits(one.Scale, scale) && (best is null || MathF.Abs(one.Scale - scale) < MathF.Abs(best.Scale - scale))) best = one;
        return best;
    }

    bool Fits(float drawn, float wanted) => drawn * Stretch >= wanted && (drawn * Shrink <= wanted || drawn <= Tiny);

    /// <summary>Below this scale a picture is on its way in or out, and nobody sees how well it is drawn.</summary>
    float Tiny => library.UsualScale / 4;

    /// <summary>A picture that has outgrown a texture, though the window has not, is being animated: leave it room, so that it isn't drawn in every frame.</summary>
    float FirstScale(float wanted)
    {
        var grows = Renditions.Count > 0 && Renditions[^1].Scale < wanted && drawnFor == library.UsualScale;
        drawnFor = library.UsualScale;
        return Limit(MathF.Max(grows ? wanted * 1.6f : wanted, Tiny));
    }
}
