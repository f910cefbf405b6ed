using Pemko.Engine.Resources.Pictures;

namespace Pemko.Game.Modes.Tracing.Pixels;

/// <summary>A square of the picture to paint.</summary>
/// <param name="pixelId_x">Its column; the rows count from below.</param>
/// <param name="cellColorId">The number of its colour.</param>
/// <param name="Shown">How the sheet shows it.</param>
/// <param name="Model">The same square of the finished picture.</param>
public sealed record cellInfo(int pixelId_x, int pixelId_y, int cellColorId, Pixel cellColor, Cell Shown, Cell Model)
{
    /// <summary>Numbers on these are white.</summary>
    static readonly HashSet<Pixel> _darkColors =
    [
        new(132, 59, 19), new(9, 41, 0), new(148, 49, 5), new(0, 0, 0), new(140, 41, 0), new(123, 36, 1),
        new(92, 34, 0), new(102, 36, 5), new(0, 101, 255), new(0, 123, 255), new(153, 67, 0),
    ];

    static readonly Color ink = Color.Parse("#5b3a2b");

    public bool _isFilled { get; set; }

    public static Color InkOn(Pixel colour) => _darkColors.Contains(colour) ? Color.White : ink;

    public void ShowNumber(bool shows)
    {
        Model.Text = shows ? $"{cellColorId}" : "";
        Shown.Text = _isFilled ? "" : Model.Text;
    }
}
