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
    readonly Place[] places;
    readonly List<RigSheet> sheets = [];

    public float Scale { get; }
    public GRRecordingContext? Gpu { get; }
    public int UnusedFrames { get; set; }

    public RigAtlas(Rig rig, Func<int, SKPicture> drawing, float scale, GRRecordingContext? gpu)
    {
        (this.rig, this.drawing, Scale, Gpu) = (rig, drawing, scale, gpu);
        places = new Place[rig.Pictures.Length];
        Draw([.. Enumerable.Range(0, places.Length).Where(p => rig.Pictures[p].IsOwn)]);
    }

    public RigSheet Find(int picture, out SKRectI area)
    {
        if (places[picture].Sheet == null) Draw([picture]);
        area = places[picture].Area;
        return places[picture].Sheet!;
    }

    void Draw(int[] pictures)
    {
        var areas = Arrange(pictures, out var size);
        var bitmap = new SKBitmap(new SKImageInfo(size.Width, size.Height));
        bitmap.Erase(SKColors.Transparent);
        Parallel.For(0, pictures.Length, i => Draw(bitmap, pictures[i], areas[i]));
        var sheet = new RigSheet(bitmap, Gpu);
        sheets.Add(sheet);
        for (int i = 0; i < pictures.Length; i++) places[pictures[i]] = new(sheet, areas[i]);
    }

    /// <summary>In rows, the tall ones first.</summary>
    SKRectI[] Arrange(int[] pictures, out SKSizeI size)
    {
        var sizes = Array.ConvertAll(pictures, p => new SKSizeI(Pixels(rig.Pictures[p].Size.Width), Pixels(rig.Pictures[p].Size.Height)));
        int width = Math.Max(sizes.Max(s => s.Width), (int)MathF.Sqrt(sizes.Sum(s => (float)(s.Width + Gap) * (s.Height + Gap)) * 1.1f)) + 2 * Gap;
        var areas = new SKRectI[pictures.Length];
        int x = Gap, y = Gap, row = 0;
        foreach (int i in Enumerable.Range(0, pictures.Length).OrderByDescending(i => sizes[i].Height))
        {
            if (x + sizes[i].Width + Gap > width) (x, y, row) = (Gap, y + row + Gap, 0);
            areas[i] = SKRectI.Create(x, y, sizes[i].Width, sizes[i].Height);
            (x, row) = (x + sizes[i].Width + Gap, Math.Max(row, sizes[i].Height));
        }
        size = new(width, y + row + Gap);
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
