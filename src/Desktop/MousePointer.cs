using System.Numerics;
using Pemko.Engine.Resources.Pictures;
using static SDL.SDL3;

namespace Pemko.Desktop;

/// <summary>Gives the mouse a picture of the game, sharp on fine displays too.</summary>
static unsafe class MousePointer
{
    public static void Show(PictureAsset picture, Vector2 tip)
    {
        string? driver = SDL_GetCurrentVideoDriver();
        // Other systems enlarge it themselves.
        float scale = driver is "x11" or "windows" ? Math.Max(1, SDL_GetDisplayContentScale(SDL_GetPrimaryDisplay())) : 1;
        var plain = PictureSurface.Draw(picture, scale, driver == "x11");
        var fine = PictureSurface.Draw(picture, 2 * scale, driver == "x11");
        SDL_AddSurfaceAlternateImage(plain, fine);
        SDL_SetCursor(SDL_CreateColorCursor(plain, (int)(tip.X * scale), (int)(tip.Y * scale)));
        SDL_DestroySurface(fine);
        SDL_DestroySurface(plain);
    }
}
