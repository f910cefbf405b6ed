using SkiaSharp;

namespace Pemko.Engine.Resources.Pictures;

/// <summary>
/// What of writable textures can be drawn. It is freed here, on the game's thread, when its texture hasn't been seen for a while, so that nobody who paints has
/// to think of it.
/// </summary>
sealed class PixelUploads : IDisposable
{
    const int UnseenFrames = 120;

    readonly List<PixelUpload> uploads = [];

    public PictureTexture Texture(PixelTexture pixels, GRRecordingContext? gpu, long frame)
    {
        if (pixels.Upload is not { IsDisposed: false } upload) uploads.Add(pixels.Upload = upload = new(pixels));
        upload.LastUsed = frame;
        return new(upload.ImageFor(gpu), 1, Smooth: pixels.Smooth);
    }

    public void Trim(long frame)
    {
        for (var i = uploads.Count - 1; i >= 0; i--)
            if (uploads[i].LastUsed < frame - UnseenFrames)
            {
                uploads[i].Dispose();
                uploads.RemoveAt(i);
            }
    }

    public void Dispose()
    {
        foreach (var upload in uploads) upload.Dispose();
    }
}
