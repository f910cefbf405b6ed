using SkiaSharp;

namespace Pemko.Engine.Resources.Pictures;

/// <summary>Many small pictures on a large one, so that they are drawn without changing textures.</summary>
static class SheetRows
{
    /// <summary>Finds a place for each picture, in rows with the tall ones first. One without a size gets none.</summary>
    /// <returns>The height of the whole.</returns>
    public static int Arrange(SKSizeI[] sizes, int width, int gap, out SKRectI[] places)
    {
        places = new SKRectI[sizes.Length];
        int x = gap, y = gap, row = 0;
        foreach (int i in Enumerable.Range(0, sizes.Length).Where(i => sizes[i].Width > 0).OrderByDescending(i => sizes[i].Height))
        {
            if (x + sizes[i].Width + gap > width) (x, y, row) = (gap, y + row + gap, 0);
            places[i] = SKRectI.Create(x, y, sizes[i].Width, sizes[i].Height);
            (x, row) = (x + sizes[i].Width + gap, Math.Max(row, sizes[i].Height));
        }
        return y + row + gap;
    }
}
