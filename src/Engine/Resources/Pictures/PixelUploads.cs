using SkiaSharp;

namespace Pemko.Engine.Resources.Pictures;

/// <summary>
/// The copies of writable textures that can be drawn. They are freed here, on the game's thread, when their texture hasn't been seen for a
/// while, so that nobody who paints has to think of it.
/// </summary>
sealed class PixelUploads : IDisposable
{
    const int UnseenFrames = 120;

    readonly List<Rendition> renditions = [];

    public PictureTexture Texture(PixelTexture pixels, GRRecordingContext? gpu, long frame)
    {
        if (pixels.Upload is not { IsDisposed: false } upload || upload.Gpu != gpu || pixels.HasChanged)
        {
            if (pixels.Upload is { } outdated) outdated.LastUsed = long.MinValue;        // somebody who paints makes one in every frame
            upload = Rendition.Of(pixels.ToTexture(), 1, gpu);
            renditions.Add(upload);
            (pixels.Upload, pixels.HasChanged) = (upload, false);
        }
        upload.LastUsed = frame;
        return new(upload.Image, 1, Smooth: pixels.Smooth);
    }

    public void Trim(long frame)
    {
        for (var i = renditions.Count - 1; i >= 0; i--)
            if (renditions[i].LastUsed < frame - UnseenFrames)
            {
                renditions[i].Dispose();
                renditions.RemoveAt(i);
            }
    }

    public void Dispose()
    {
        foreach (var rendition in renditions) rendition.Dispose();
    }
}
