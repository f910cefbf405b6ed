using System.Numerics;
using Pemko.Engine.Resources.Pictures;

namespace Pemko.Game.Garden.Board;

/// <summary>What is painted on the board, and the file that keeps it: one for the whole family.</summary>
sealed class Painting
{
    public const int Side = 512;
    const string File = "paintedTexture.png";

    static readonly Pixel white = new(255, 255, 255);

    readonly World world;

    /// <summary>Pencil and duster may be in two hands.</summary>
    readonly Dictionary<Stamp, (int X, int Y)> last = [];

    bool isKept = true;

    public Painting(World world)
    {
        this.world = world;
        Pixels = world.Storage.Load(File, Read, world.Log) ?? Blank();
    }

    public PixelTexture Pixels { get; }

    /// <param name="place">From the left lower corner, as a share of the whole.</param>
    public void Begin(Vector2 place, Stamp stamp, Pixel paint)
    {
        var (x, y) = last[stamp] = TexelAt(place);
        stamp.Dab(Pixels, x, y, paint);
        Change();
    }

    /// <summary>Goes on from where the finger was last.</summary>
    public void GoOn(Vector2 place, Stamp stamp, Pixel paint)
    {
        var texel = TexelAt(place);
        if (texel == last[stamp]) return;
        stamp.Line(Pixels, last[stamp], texel, paint);
        last[stamp] = texel;
        Change();
    }

    public void Clear()
    {
        Pixels.Pixels.Fill(white);
        Change();
        Keep();
    }

    public void Delete() => world.Storage.Delete(File);

    /// <summary>Writes the file, if there is anything new.</summary>
    public void Keep()
    {
        if (isKept) return;
        isKept = true;
        using var file = new MemoryStream();
        Pixels.WritePng(file);
        world.Storage.Write(File, file.ToArray());
    }

    static PixelTexture Read(byte[] file) => PixelTexture.Read(new MemoryStream(file), Side);

    static PixelTexture Blank()
    {
        var blank = new PixelTexture(Side, Side);
        blank.Pixels.Fill(white);
        return blank;
    }

    static (int X, int Y) TexelAt(Vector2 place) => ((int)MathF.Round(place.X * Side), (int)MathF.Round(place.Y * Side));

    void Change()
    {
        isKept = false;
        Pixels.Changed();
    }
}
