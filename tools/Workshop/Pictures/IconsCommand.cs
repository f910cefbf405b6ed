using System.Buffers.Binary;
using System.Text;
using Pemko.Engine.Resources.Pictures;
using SkiaSharp;

namespace Pemko.Workshop.Pictures;

/// <summary>The face that Windows and a Mac show for the program. Each of their files is a list of PNGs in several sizes.</summary>
static class IconsCommand
{
    public const string Help = "  icons  draws the program's icons anew, from the picture ui/face-pemko";

    static readonly int[] windowsSizes = [16, 32, 48, 256];
    static readonly (string Name, int Size)[] macSizes = [("ic11", 32), ("ic12", 64), ("ic07", 128), ("ic08", 256), ("ic09", 512)];

    public static int Run()
    {
        var face = new PictureFiles(File.OpenRead).Read(Path.Combine(Project.Resources, "Texture/ui/face-pemko"))!;
        WriteForWindows(face, Path.Combine(Project.Root, "src/Desktop/pemko.ico"));
        WriteForMac(face, Path.Combine(Project.Root, "src/Desktop/mac/pemko.icns"));
        return 0;
    }

    static void WriteForWindows(PictureSource face, string file)
    {
        const int Header = 6, Entry = 16;
        var pictures = windowsSizes.Select(size => Draw(face, size)).ToList();
        using var icon = new BinaryWriter(File.Create(file));
        foreach (var number in new[] { 0, 1, pictures.Count }) icon.Write((short)number);
        int place = Header + Entry * pictures.Count;
        foreach (var (size, picture) in windowsSizes.Zip(pictures))
        {
            icon.Write([(byte)size, (byte)size, 0, 0, 1, 0, 32, 0]);        // 256 is written as 0; one plane of 32 bits
            icon.Write(picture.Length);
            icon.Write(place);
            place += picture.Length;
        }
        foreach (var picture in pictures) icon.Write(picture);
    }

    static void WriteForMac(PictureSource face, string file)
    {
        const int Header = 8;
        var pictures = macSizes.Select(kind => (kind.Name, Png: Draw(face, kind.Size))).ToList();
        using var icon = new BinaryWriter(File.Create(file));
        Begin("icns", pictures.Sum(picture => Header + picture.Png.Length));
        foreach (var (name, png) in pictures)
        {
            Begin(name, png.Length);
            icon.Write(png);
        }

        void Begin(string name, int length)
        {
            icon.Write(Encoding.ASCII.GetBytes(name));
            icon.Write(BinaryPrimitives.ReverseEndianness(Header + length));
        }
    }

    static byte[] Draw(PictureSource face, int size)
    {
        using var picture = face.Draw(size / Math.Max(face.Size.Width, face.Size.Height));
        using var square = SKSurface.Create(new SKImageInfo(size, size));
        square.Canvas.DrawImage(picture, (size - picture.Width) / 2, (size - picture.Height) / 2, SKSamplingOptions.Default);
        using var image = square.Snapshot();
        using var png = image.Encode(SKEncodedImageFormat.Png, 100);
        return png.ToArray();
    }
}
