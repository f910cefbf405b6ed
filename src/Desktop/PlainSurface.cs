using SDL;
using SkiaSharp;
using static SDL.SDL3;

namespace Pemko.Desktop;

/// <summary>Draws without a graphics card, straight into the window's memory.</summary>
sealed unsafe class PlainSurface(SDL_Window* window) : ISurface
{
    (nint Memory, int Width, int Height) drawn;
    SKSurface? surface;

    public GRRecordingContext? Gpu => null;

    public SKCanvas? Begin(int width, int height)
    {
        var pixels = SDL_GetWindowSurface(window);
        if (pixels == null) return null;
        // The window's memory moves whenever its size changes.
        var now = (pixels->pixels, pixels->w, pixels->h);
        if (now == drawn && surface != null) return surface.Canvas;
        surface?.Dispose();
        drawn = now;
        surface = SKSurface.Create(new SKImageInfo(pixels->w, pixels->h, ColorsOf(pixels->format), SKAlphaType.Opaque), pixels->pixels, pixels->pitch);
        return surface?.Canvas;
    }

    /// <summary>Refused when the window changed its size since <see cref="Begin"/>, as most do while they appear. The next picture fits.</summary>
    public bool Show()
    {
        if (!SDL_UpdateWindowSurface(window)) drawn = default;
        return true;
    }

    public void Dispose() => surface?.Dispose();

    static SKColorType ColorsOf(SDL_PixelFormat format) => format switch
    {
        SDL_PixelFormat.SDL_PIXELFORMAT_XBGR8888 or SDL_PixelFormat.SDL_PIXELFORMAT_ABGR8888 => SKColorType.Rgba8888,
        SDL_PixelFormat.SDL_PIXELFORMAT_RGB565 => SKColorType.Rgb565,
        _ => SKColorType.Bgra8888,
    };
}
