using Pemko.Engine.Resources.Pictures;
using SDL;
using SkiaSharp;
using static SDL.SDL3;

namespace Pemko.Desktop;

/// <summary>Pictures of the game for the system to show: the mouse pointer, the window's icon.</summary>
static unsafe class PictureSurface
{
    /// <summary>Whoever asks destroys it.</summary>
    /// <param name="premultiplied">How X11 wants its pointers: with straight colours their edges come out rough.</param>
    public static SDL_Surface* Draw(PictureAsset picture, float scale, bool premultiplied = false)
    {
        var info = new SKImageInfo((int)(picture.Size.Width * scale), (int)(picture.Size.Height * scale), SKColorType.Bgra8888);
        using var drawn = SKSurface.Create(info);
        drawn.Canvas.Scale(scale);
        picture.DrawForGood(drawn.Canvas, scale);
        var surface = SDL_CreateSurface(info.Width, info.Height, SDL_PixelFormat.SDL_PIXELFORMAT_ARGB8888);
        drawn.ReadPixels(info.WithAlphaType(premultiplied ? SKAlphaType.Premul : SKAlphaType.Unpremul), surface->pixels, surface->pitch, 0, 0);
        return surface;
    }
}
