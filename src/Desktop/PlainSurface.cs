using Pemko.Engine.Drawing;
using SDL;
using SkiaSharp;
using static SDL.SDL3;

namespace Pemko.Desktop;

/// <summary>Draws without a graphics card, straight into the window's memory, and sends only what has changed there.</summary>
sealed unsafe class PlainSurface(SDL_Window* window) : ISurface
{
    IReadOnlyList<SKRectI> parts = [];
    SKSurface? surface;
    bool isKept;

    public bool HasCard => false;

    public string Name => "no graphics card";

    public int LongestTexture => int.MaxValue;

    public bool? Draw(Renderer renderer, int width, int height)
    {
        if (Begin() is not { } canvas) return null;
        parts = renderer.DrawChanges(canvas, isKept);
        isKept = true;
        return parts.Count > 0;
    }

    /// <summary>Nothing is drawn later.</summary>
    public void Finish() { }

    /// <summary>Refused when the window changed its size since it was drawn, as most do while they appear. The next picture fits.</summary>
    public bool Show()
    {
        var sent = stackalloc SDL_Rect[parts.Count];
        for (int i = 0; i < parts.Count; i++) sent[i] = new() { x = parts[i].Left, y = parts[i].Top, w = parts[i].Width, h = parts[i].Height };
        if (!SDL_UpdateWindowSurfaceRects(window, sent, parts.Count)) isKept = false;
        return true;
    }

    public void Forget() => isKept = false;

    public void Dispose() => surface?.Dispose();

    SKCanvas? Begin()
    {
        var pixels = SDL_GetWindowSurface(window);
        if (pixels == null) return null;
        // The window gets new memory whenever its size changes, perhaps at the old address. Only what was drawn on bears the mark.
        var marks = SDL_GetSurfaceProperties(pixels);
        if (surface != null && SDL_GetBooleanProperty(marks, "pemko.drawn"u8, false)) return surface.Canvas;
        SDL_SetBooleanProperty(marks, "pemko.drawn"u8, true);
        isKept = false;
        surface?.Dispose();
        surface = SKSurface.Create(new SKImageInfo(pixels->w, pixels->h, ColorsOf(pixels->format), SKAlphaType.Opaque), pixels->pixels, pixels->pitch);
        return surface?.Canvas;
    }

    static SKColorType ColorsOf(SDL_PixelFormat format) => format switch
    {
        SDL_PixelFormat.SDL_PIXELFORMAT_XBGR8888 or SDL_PixelFormat.SDL_PIXELFORMAT_ABGR8888 => SKColorType.Rgba8888,
        SDL_PixelFormat.SDL_PIXELFORMAT_RGB565 => SKColorType.Rgb565,
        _ => SKColorType.Bgra8888,
    };
}
