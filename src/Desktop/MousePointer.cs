using System.Numerics;
using Pemko.Engine.Resources.Pictures;
using static SDL.SDL3;

namespace Pemko.Desktop;

/// <summary>Gives the mouse a picture of the game, sharp on fine displays too.</summary>
static unsafe class MousePointer
{
    public static void Show(PictureAsset picture, Vector2 tip)
    {
        bool isX11 = SDL_GetCurrentVideoDriver() == "x11";
        var plain = PictureSurface.Draw(picture, 1, isX11);
        var fine = PictureSurface.Draw(picture, 2, isX11);
        SDL_AddSurfaceAlternateImage(plain, fine);
        SDL_SetCursor(SDL_CreateColorCursor(plain, (int)tip.X, (int)tip.Y));
        SDL_DestroySurface(fine);
        SDL_DestroySurface(plain);
    }
}
