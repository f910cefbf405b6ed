using Pemko.Engine.Resources.Pictures;
using SkiaSharp;

namespace Pemko.Workshop.Pictures;

/// <summary>A vector file as the game draws it, at twice its size.</summary>
sealed class DrawnPicture
{
    public const int Scale = 2;

    public DrawnPicture(string file)
    {
        var source = new PictureFiles(name => File.Exists(name) ? File.OpenRead(name) : null).Read(Path.ChangeExtension(file, null)) ?? throw new FileNotFoundException(file);
        using var image = source.Draw(Scale);
        using var bitmap = new SKBitmap(new SKImageInfo(image.Width, image.Height, SKColorType.Bgra8888, SKAlphaType.Unpremul));
        image.ReadPixels(bitmap.Info, bitmap.GetPixels());
        (Pixels, Width, Height) = (bitmap.Pixels, image.Width, image.Height);
    }

    public SKColor[] Pixels { get; }
    public int Width { get; }
    public int Height { get; }
}
