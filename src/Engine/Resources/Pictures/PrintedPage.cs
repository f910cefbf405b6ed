using SkiaSharp;

namespace Pemko.Engine.Resources.Pictures;

/// <summary>A picture as a page for a printer. What was drawn in lines stays lines, sharp on any paper.</summary>
public static class PrintedPage
{
    /// <summary>The longer side of A4 in points, 72 an inch.</summary>
    const float LongSide = 842;

    /// <param name="title">Shown by the family's program while it prints.</param>
    public static byte[] Pdf(PictureAsset picture, string title)
    {
        float scale = LongSide / MathF.Max(picture.Size.Width, picture.Size.Height);
        using var content = new MemoryStream();
        using (var document = SKDocument.CreatePdf(content, new SKDocumentPdfMetadata { Title = title }))
        {
            var canvas = document.BeginPage(picture.Size.Width * scale, picture.Size.Height * scale);
            canvas.Scale(scale);
            ((CanvasSource)picture.Source).Draw(canvas);
            document.EndPage();
        }
        return content.ToArray();
    }
}
