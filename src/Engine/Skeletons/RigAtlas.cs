using Pemko.Engine.Resources.Pictures;
using Pemko.Engine.Resources.Preparing;
using SkiaSharp;

namespace Pemko.Engine.Skeletons;

/// <summary>
/// The pictures of a rig at one size. Those of the character itself lie together on one image, so that it is drawn without changing textures;
/// things that it holds now and then are drawn when first shown.
/// </summary>
sealed class RigAtlas : IDisposable
{
    const int Gap = 2;

    readonly record struct Place(RigSheet? Sheet, SKRectI Area);

    readonly Rig rig;
    readonly Func<int, SKPicture> drawing;
    readonly Backstage backstage;
    readonly int[] own;
    readonly Place[] places;
    readonly List<RigSheet> sheets = [];
    readonly Dictionary<int, Task<(SKBitmap Bitmap, SKRectI[] Areas)>> drafts = [];     // by the first of their pictures

    public float Scale { get; }

    /// <summary>The graphics card that shows it, once somebody has looked at it.</summary>
    public GRRecordingContext? Gpu { get; private set; }

    public bool IsSeen { get; private set; }
    public int UnusedFrames { get; private set; }

    /// <summary>The window's scale when it was made.</summary>
    public float WindowScale { get; init; }

    public RigAtlas(Rig rig, Func<int, SKPicture> drawing, float scale, Backstage backstage)
    {
        (this.rig, this.drawing, Scale, this.backstage) = (rig, drawing, scale, backstage);
        places = new Place[rig.Pictures.Length];
        own = [.. Enumerable.Range(0, places.Length).Where(p => rig.Pictures[p].IsOwn)];
    }

    /// <summary>Begins to draw the character itself, and tells whether that is done.</summary>
    /// <param name="isMissed">The picture on screen waits for it.</param>
    public bool IsDrawn(bool isMissed = false) => IsDrawn(own, isMissed);

    /// <summary>None as long as the picture isn't drawn.</summary>
    public RigSheet? Find(int picture, out SKRectI area)
    {
        if (places[picture].Sheet == null) IsDrawn([picture], true);
        area = places[picture].Area;
        return places[picture].Sheet;
    }

    public void See(GRRecordingContext? gpu) => (Gpu, IsSeen, UnusedFrames) = (gpu, true, 0);

    public void EndFrame() => UnusedFrames++;

    bool IsDrawn(int[] pictures, bool isMissed)
    {
        if (places[pictures[0]].Sheet != null) return true;
        if (!drafts.TryGetValue(pictures[0], out var draft)) drafts[pictures[0]] = draft = backstage.Run(() => Draw(pictures));
        if (isMissed ? !backstage.Has(draft) : !draft.IsCompleted) return false;
        drafts.Remove(pictures[0]);
        var sheet = new RigSheet(draft.Result.Bitmap);
        sheets.Add(sheet);
        for (int i = 0; i < pictures.Length; i++) places[pictures[i]] = new(sheet, draft.Result.Areas[i]);
        return true;
    }

    (SKBitmap, SKRectI[]) Draw(int[] pictures)
    {
        var areas = Arrange(pictures, out var size);
        var bitmap = new SKBitmap(new SKImageInfo(size.Width, size.Height));
        bitmap.Erase(SKColors.Transparent);
        Parallel.For(0, pictures.Length, i => Draw(bitmap, pictures[i], areas[i]));
        return (bitmap, areas);
    }

    /// <summary>About as wide as high.</summary>
    SKRectI[] Arrange(int[] pictures, out SKSizeI size)
    {
        var sizes = Array.ConvertAll(pictures, p => new SKSizeI(Pixels(rig.Pictures[p].Size.Width), Pixels(rig.Pictures[p].Size.Height)));
        int width = Math.Max(sizes.Max(s => s.Width), (int)MathF.Sqrt(sizes.Sum(s => (float)(s.Width + Gap) * (s.Height + Gap)) * 1.1f)) + 2 * Gap;
        size = new(width, SheetRows.Arrange(sizes, width, Gap, out var areas));
        return areas;
    }

    void Draw(SKBitmap bitmap, int picture, SKRectI area)
    {
        using var surface = SKSurface.Create(bitmap.Info.WithSize(area.Width, area.Height), bitmap.GetAddress(area.Left, area.Top), bitmap.RowBytes);
        surface.Canvas.Scale(area.Width / rig.Pictures[picture].Size.Width, area.Height / rig.Pictures[picture].Size.Height);
        surface.Canvas.DrawPicture(drawing(picture));
    }

    int Pixels(float length) => Math.Max(1, (int)MathF.Ceiling(length * Scale - .01f));

    public void Dispose()
    {
        foreach (var sheet in sheets) sheet.Dispose();
    }
}
