using System.Collections.Concurrent;
using System.Numerics;
using System.Text.Json;
using System.Xml;

namespace Pemko.Workshop.Pictures;

/// <summary>Tells the scripts of the catalogue what their pictures look like.</summary>
static class MeasureCommand
{
    public const string Help = "  measure LIST OUT.json [pieces]   the box of each picture file named in LIST, or the best place for a piece of 100 x 100 to cut out";

    const int Clear = 40;       // fainter pixels are shadows
    const int Piece = 100, Step = 6;

    public static int Run(string[] args)
    {
        if (args is not [var list, var output, ..])
        {
            Console.WriteLine(Help);
            return 1;
        }
        Func<DrawnPicture, float[]> measure = args.Contains("pieces") ? Hole : Box;
        var faults = new ConcurrentQueue<string>();
        var results = File.ReadLines(list).Distinct().AsParallel().Select(file => (file, Result: Try(measure, file, faults))).ToDictionary(pair => pair.file, pair => pair.Result);
        foreach (var fault in faults.Order(StringComparer.Ordinal)) Console.WriteLine(fault);
        if (!faults.IsEmpty) return 1;
        using var file = new FileStream(output, FileMode.CreateNew);        // a picture named there by mistake stays
        JsonSerializer.Serialize(file, results);
        return 0;
    }

    static float[] Try(Func<DrawnPicture, float[]> measure, string file, ConcurrentQueue<string> faults)
    {
        try
        {
            return measure(new(file));
        }
        catch (Exception error) when (error is FormatException or XmlException or FileNotFoundException)
        {
            faults.Enqueue($"{file}: {error.Message}");
            return [];
        }
    }

    static float[] Box(DrawnPicture picture)
    {
        var (left, top, right, bottom) = (picture.Width, picture.Height, 0, 0);
        for (int i = 0; i < picture.Pixels.Length; i++)
        {
            if (picture.Pixels[i].Alpha <= Clear) continue;
            var (x, y) = (i % picture.Width, i / picture.Width);
            (left, top, right, bottom) = (Math.Min(left, x), Math.Min(top, y), Math.Max(right, x + 1), Math.Max(bottom, y + 1));
        }
        if (right == 0) throw new FormatException("nothing can be seen in this picture");
        if (left == 0 || top == 0 || right == picture.Width || bottom == picture.Height) throw new FormatException("it reaches far beyond its page; make the page as large as the drawing");
        return [.. new[] { left, top, right, bottom }.Select(edge => edge / (float)DrawnPicture.Scale)];
    }

    /// <summary>The piece lies wholly on the picture, near its middle, and shows more than one plain colour.</summary>
    static float[] Hole(DrawnPicture picture)
    {
        var (best, place) = (double.MinValue, new float[2]);
        for (int y = Step; y + Piece + Step <= picture.Height / DrawnPicture.Scale; y += Step)
            for (int x = Step; x + Piece + Step <= picture.Width / DrawnPicture.Scale; x += Step)
            {
                var worth = Worth(picture, x, y);
                if (worth > best) (best, place) = (worth, [x, y]);
            }
        return place;
    }

    static double Worth(DrawnPicture picture, int left, int top)
    {
        var (count, full, sum, squares) = (0, 0, Vector3.Zero, Vector3.Zero);
        for (int y = 0; y < Piece; y += 4)
            for (int x = 0; x < Piece; x += 4, count++)
            {
                var pixel = picture.Pixels[(top + y) * DrawnPicture.Scale * picture.Width + (left + x) * DrawnPicture.Scale];
                var colour = new Vector3(pixel.Red, pixel.Green, pixel.Blue);
                if (pixel.Alpha > 200) full++;
                (sum, squares) = (sum + colour, squares + colour * colour);
            }
        var variety = Math.Sqrt(Math.Max(0, Vector3.Dot(squares / count - sum / count * (sum / count), Vector3.One)));
        var away = Math.Abs(left + Piece / 2 - 130) / 130.0 + Math.Abs(top + Piece / 2 - 110) / 110.0;
        return Math.Min(full / (double)count, .985) * 10 + Math.Min(variety, 90) / 60 - away * .25;
    }
}
