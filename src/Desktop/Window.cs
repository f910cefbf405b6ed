using System.Numerics;
using Pemko.Engine.Device;
using Pemko.Engine.Drawing;
using Pemko.Engine.Resources.Pictures;
using SDL;
using static SDL.SDL3;

namespace Pemko.Desktop;

/// <summary>The game's window, with whatever surface the machine offers.</summary>
sealed unsafe class Window : IDisposable
{
    const string Title = "Pemko";
    const int Width = 1280, Height = 800, LeastWidth = 480, LeastHeight = 320, TitleBar = 40;
    const long LeastPictureBytes = 64 << 20, MostPictureBytes = 160 << 20;
    const int MostLate = 40;
    const ulong LateNanoseconds = 40_000_000, StartNanoseconds = 8_000_000_000, BetweenFaultsNanoseconds = 2_000_000_000;

    readonly bool needsCard;
    SDL_Window* window;
    SDL_Surface* icon;
    ISurface surface;
    bool usesGl, hasAppeared, isLate;
    int late;
    ulong? renewedAt;

    /// <param name="wish">"plain" leaves the graphics card alone, "gl" takes even a pretended one, anything else what is fastest.</param>
    public Window(string? wish = null)
    {
        needsCard = wish != "gl";
        usesGl = wish != "plain" && (GlSurface.MayHaveCard || !needsCard);
        surface = Open();
    }

    /// <summary>Can't be seen at all, also because the screen is locked or asleep: nothing needs to be drawn, and nobody wants to hear it.</summary>
    public bool IsHidden => hasAppeared
        && (SDL_GetWindowFlags(window) & (SDL_WindowFlags.SDL_WINDOW_MINIMIZED | SDL_WindowFlags.SDL_WINDOW_HIDDEN | SDL_WindowFlags.SDL_WINDOW_OCCLUDED)) != 0;

    /// <summary>Size of the content in device pixels.</summary>
    public Vector2 PixelSize
    {
        get
        {
            int width, height;
            SDL_GetWindowSizeInPixels(window, &width, &height);
            return new(width, height);
        }
    }

    /// <summary>Screens that can't be turned say nothing of it.</summary>
    public ScreenOrientation Orientation => SDL_GetCurrentDisplayOrientation(SDL_GetDisplayForWindow(window)) switch
    {
        SDL_DisplayOrientation.SDL_ORIENTATION_PORTRAIT => ScreenOrientation.Portrait,
        SDL_DisplayOrientation.SDL_ORIENTATION_PORTRAIT_FLIPPED => ScreenOrientation.PortraitUpsideDown,
        SDL_DisplayOrientation.SDL_ORIENTATION_LANDSCAPE_FLIPPED => ScreenOrientation.LandscapeRight,
        _ => ScreenOrientation.LandscapeLeft,
    };

    /// <summary>Device pixels a unit of the mouse.</summary>
    public float Density => SDL_GetWindowPixelDensity(window);

    /// <summary>Bytes of pictures that may be kept for later: a dozen windows full of them, or as much as a graphics card can spare.</summary>
    public long PictureBytes => surface.HasCard ? MostPictureBytes : Math.Clamp((long)(PixelSize.X * PixelSize.Y) * 4 * 16, LeastPictureBytes, MostPictureBytes);

    /// <summary>Pixels that a picture may be wide or high.</summary>
    public int LongestTexture => surface.LongestTexture;

    /// <summary>For the log: which graphics card draws, if any.</summary>
    public string Card => surface.Name;

    public bool TakesText
    {
        get => SDL_TextInputActive(window);
        set
        {
            if (value) SDL_StartTextInput(window);
            else SDL_StopTextInput(window);
        }
    }

    /// <summary>In device pixels.</summary>
    public void ShowWritingPlace(Vector2 upperLeft, Vector2 size)
    {
        var (from, room) = (upperLeft / Density, size / Density);
        SDL_Rect area = new() { x = (int)from.X, y = (int)from.Y, w = (int)room.X + 1, h = (int)room.Y + 1 };
        SDL_SetTextInputArea(window, &area, 0);
    }

    /// <returns>Whether there is something new to show.</returns>
    public bool Draw(Renderer renderer)
    {
        var size = PixelSize;
        if (surface.Draw(renderer, (int)size.X, (int)size.Y) is { } isNew) return isNew;
        Renew();
        return false;
    }

    /// <summary>Puts the picture on the screen. The first one brings the window along, so that no child looks at an empty one.</summary>
    public void Show()
    {
        if (!hasAppeared) hasAppeared = SDL_ShowWindow(window);
        ulong begun = SDL_GetTicksNS();
        if (isLate) surface.Finish();           // the last picture was late: was it the card, or the display?
        bool isCardLate = SDL_GetTicksNS() - begun > LateNanoseconds;
        if (!surface.Show()) Renew();
        else if (surface.HasCard && IsTooSlow(begun, isCardLate))
        {
            usesGl = false;
            Renew();
        }
    }

    /// <summary>Something has happened to the window: what it showed may be gone.</summary>
    public void Forget() => surface.Forget();

    /// <summary>Whoever closes the game has done with it, however long the disk takes.</summary>
    public void Hide() => SDL_HideWindow(window);

    /// <summary>Somebody has opened the game once more. A window that is about to appear comes in front anyway.</summary>
    public void ComeForward()
    {
        if (!hasAppeared) return;
        if ((SDL_GetWindowFlags(window) & SDL_WindowFlags.SDL_WINDOW_MINIMIZED) != 0) SDL_RestoreWindow(window);
        SDL_RaiseWindow(window);
    }

    public void ToggleFullscreen() => SDL_SetWindowFullscreen(window, (SDL_GetWindowFlags(window) & SDL_WindowFlags.SDL_WINDOW_FULLSCREEN) == 0);

    public void SetIcon(PictureAsset picture)
    {
        icon = PictureSurface.Draw(picture, 1);
        SDL_SetWindowIcon(window, icon);
    }

    public void Dispose()
    {
        surface.Dispose();
        SDL_DestroyWindow(window);
        SDL_DestroySurface(icon);
    }

    ISurface Open()
    {
        if (usesGl)
        {
            GlSurface.Prepare();
            if (TryOpen(SDL_WindowFlags.SDL_WINDOW_OPENGL) && GlSurface.TryCreate(window, needsCard) is { } gl) return gl;
            SDL_DestroyWindow(window);
            usesGl = false;
        }
        return TryOpen(0) ? new PlainSurface(window) : throw new NoWindowException(SDL_GetError());
    }

    bool TryOpen(SDL_WindowFlags flags)
    {
        var (width, height) = StartSize();
        flags |= SDL_WindowFlags.SDL_WINDOW_RESIZABLE | SDL_WindowFlags.SDL_WINDOW_HIGH_PIXEL_DENSITY;
        // Under Wayland nothing is seen before the first picture anyway, and a hidden window doesn't learn how fine its screen is.
        if (SDL_GetCurrentVideoDriver() != "wayland") flags |= SDL_WindowFlags.SDL_WINDOW_HIDDEN;
        window = SDL_CreateWindow(Title, width, height, flags);
        hasAppeared = false;
        if (window == null) return false;
        SDL_SetWindowMinimumSize(window, LeastWidth, LeastHeight);
        return true;
    }

    /// <summary>As large as the family likes its windows, but never larger than the screen.</summary>
    static (int Width, int Height) StartSize()
    {
        var display = SDL_GetPrimaryDisplay();
        SDL_Rect free;
        float scale = Math.Max(1, SDL_GetDisplayContentScale(display));
        // Its content comes to lie in the middle, so the room for the title bar is needed above and below.
        if (SDL_GetDisplayUsableBounds(display, &free)) scale = Math.Min(scale, Math.Min(free.w / (float)Width, (free.h - 2 * TitleBar * scale) / Height));
        return ((int)(Width * scale), (int)(Height * scale));
    }

    /// <summary>After a crash of the graphics driver or a long sleep: the same window with a new surface, or a plain one if it must be.</summary>
    void Renew()
    {
        bool failsAgain = SDL_GetTicksNS() - renewedAt < BetweenFaultsNanoseconds;
        renewedAt = SDL_GetTicksNS();
        surface.Dispose();
        if (usesGl && !failsAgain && GlSurface.TryCreate(window, needsCard) is { } gl) surface = gl;
        else OpenWithoutCard();
    }

    /// <summary>Some old graphics cards take longer than drawing without them. In the first seconds, and for a window that nobody looks at, pictures are late for other reasons.</summary>
    bool IsTooSlow(ulong begun, bool isCardLate)
    {
        ulong now = SDL_GetTicksNS();
        bool counts = now > StartNanoseconds && (SDL_GetWindowFlags(window) & SDL_WindowFlags.SDL_WINDOW_INPUT_FOCUS) != 0;
        isLate = counts && now - begun > LateNanoseconds;
        late = counts ? Math.Max(0, late + (isCardLate ? 1 : -1)) : 0;
        return late >= MostLate;
    }

    /// <summary>A window that had a card can't do without it. The new one looks the same, and stands where the old one was.</summary>
    void OpenWithoutCard()
    {
        const SDL_WindowFlags Fills = SDL_WindowFlags.SDL_WINDOW_FULLSCREEN | SDL_WindowFlags.SDL_WINDOW_MAXIMIZED;
        int x, y, width, height;
        SDL_GetWindowPosition(window, &x, &y);
        SDL_GetWindowSize(window, &width, &height);
        var filled = SDL_GetWindowFlags(window) & Fills;
        bool tookText = TakesText;
        SDL_DestroyWindow(window);
        usesGl = false;
        surface = Open();
        if (filled == 0)
        {
            SDL_SetWindowSize(window, width, height);
            SDL_SetWindowPosition(window, x, y);
        }
        if ((filled & SDL_WindowFlags.SDL_WINDOW_MAXIMIZED) != 0) SDL_MaximizeWindow(window);
        if ((filled & SDL_WindowFlags.SDL_WINDOW_FULLSCREEN) != 0) SDL_SetWindowFullscreen(window, true);
        if (icon != null) SDL_SetWindowIcon(window, icon);
        TakesText = tookText;
    }
}
