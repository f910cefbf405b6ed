using System.Numerics;
using Pemko.Engine.Resources.Pictures;
using SDL;
using SkiaSharp;
using static SDL.SDL3;

namespace Pemko.Desktop;

/// <summary>Gives the mouse a picture of the game, sharp on fine displays too.</summary>
static unsafe class MousePointer
{
    public static void Show(PictureAsset picture, Vector2 tip)
    {
        var plain = Draw(picture, 1);
        var fine = Draw(picture, 2);
        SDL_AddSurfaceAlternateImage(plain, fine);
        SDL_SetCursor(SDL_CreateColorCursor(plain, (int)tip.X, (int)tip.Y));
        SDL_DestroySurface(fine);
        SDL_DestroySurface(plain);
    }

    static SDL_Surface* Draw(PictureAsset picture, int scale)
    {
        var place = SKRect.Create(picture.Size);
        var info = new SKImageInfo((int)place.Width * scale, (int)place.Height * scale, SKColorType.Bgra8888);
        using var drawn = SKSurface.Create(info);
        drawn.Canvas.Scale(scale);
        picture.At(scale).Draw(drawn.Canvas, place);
        var surface = SDL_CreateSurface(info.Width, info.Height, SDL_PixelFormat.SDL_PIXELFORMAT_ARGB8888);
        drawn.ReadPixels(info.WithAlphaType(SKAlphaType.Unpremul), surface->pixels, surface->pitch, 0, 0);
        return surface;
    }
}
