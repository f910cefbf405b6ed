using SkiaSharp;

namespace Pemko.Workshop.Pictures;

/// <summary>A picture as an eye sees it from afar, in a few coarse cells, to find pictures that a child takes for the same.</summary>
sealed class Likeness
{
    const int Columns = 26, Rows = 22, Faint = 60;

    readonly float[] cells = new float[Columns * Rows * 4];     // red, green, blue and cover of each

    public Likeness(string file)
    {
        var picture = new DrawnPicture(file);
        int width = picture.Width / Columns, height = picture.Height / Rows;
        for (int cell = 0; cell < Columns * Rows; cell++)
        {
            for (int y = 0; y < height; y += 2)
                for (int x = 0; x < width; x += 2) Add(cell, picture.Pixels[(cell / Columns * height + y) * picture.Width + cell % Columns * width + x]);
            for (int i = cell * 4; i < cell * 4 + 4; i++) cells[i] /= (width + 1) / 2 * ((height + 1) / 2);
        }
    }

    /// <summary>From 0, the same picture, to 1.</summary>
    public float Differs(Likeness other) => Differs(other, 0, Columns, 0, Rows);

    /// <summary>The half in which they are most alike.</summary>
    public float HalfDiffers(Likeness other) => new[]
    {
        Differs(other, 0, Columns / 2, 0, Rows), Differs(other, Columns / 2, Columns, 0, Rows),
        Differs(other, 0, Columns, 0, Rows / 2), Differs(other, 0, Columns, Rows / 2, Rows),
    }.Min();

    void Add(int cell, SKColor pixel)
    {
        var cover = pixel.Alpha / 255f;
        cells[cell * 4] += pixel.Red * cover;
        cells[cell * 4 + 1] += pixel.Green * cover;
        cells[cell * 4 + 2] += pixel.Blue * cover;
        cells[cell * 4 + 3] += pixel.Alpha;
    }

    float Differs(Likeness other, int left, int right, int top, int bottom)
    {
        var (sum, seen) = (0f, 0);
        for (int y = top; y < bottom; y++)
            for (int x = left; x < right; x++)
            {
                int i = (y * Columns + x) * 4;
                if (MathF.Max(cells[i + 3], other.cells[i + 3]) < Faint) continue;
                seen++;
                // On white as well as on black, or all pale things would be alike.
                float uncovered = other.cells[i + 3] - cells[i + 3];
                for (int colour = i; colour < i + 3; colour++)
                    sum += MathF.Max(MathF.Abs(cells[colour] - other.cells[colour]), MathF.Abs(cells[colour] - other.cells[colour] + uncovered)) / 765;
            }
        return seen < 12 ? 1 : sum / seen;
    }
}
