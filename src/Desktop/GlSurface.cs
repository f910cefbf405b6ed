using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Pemko.Engine.Drawing;
using SDL;
using SkiaSharp;
using static SDL.SDL3;

namespace Pemko.Desktop;

/// <summary>Draws through OpenGL, in step with the display.</summary>
sealed unsafe class GlSurface : ISurface
{
    const uint Rgba8 = 0x8058, RendererName = 0x1f01, Version = 0x1f02;
    const int StencilBits = 8;
    const long TextureBytes = 128 << 20;

    static readonly string[] pretenders = ["llvmpipe", "softpipe", "software", "swiftshader", "gdi generic", "basic render"];

    readonly SDL_Window* window;
    readonly SDL_GLContextState* gl;
    readonly GRContext context;
    readonly delegate* unmanaged<uint> resetStatus;
    GRBackendRenderTarget? target;
    SKSurface? surface;
    bool isLost;

    GlSurface(SDL_Window* window, SDL_GLContextState* gl, GRContext context)
    {
        this.window = window;
        this.gl = gl;
        this.context = context;
        context.SetResourceCacheLimit(TextureBytes);
        resetStatus = (delegate* unmanaged<uint>)SDL_GL_GetProcAddress("glGetGraphicsResetStatus");
        SDL_GL_SetSwapInterval(1);
    }

    public bool HasCard => true;

    public string Name => Ask(RendererName) ?? "a nameless graphics card";

    public int LongestTexture => context.MaxTextureSize;

    /// <summary>To be called before the window is made.</summary>
    public static void Prepare()
    {
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_STENCIL_SIZE, StencilBits);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_DEPTH_SIZE, 0);
        if (!OperatingSystem.IsMacOS()) return;
        // Asked for nothing, a Mac gives an OpenGL so old that soft-edged lines aren't drawn.
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_MAJOR_VERSION, 3);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_MINOR_VERSION, 2);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_PROFILE_MASK, SDL_GL_CONTEXT_PROFILE_CORE);
    }

    /// <summary>Linux shows its graphics cards as files, which is quicker than to open one and to find that there is none.</summary>
    public static bool MayHaveCard => !OperatingSystem.IsLinux() || Directory.Exists("/dev/dri") || File.Exists("/dev/nvidiactl");

    /// <summary>None when this machine can't.</summary>
    /// <param name="real">Only with a graphics card. A driver that merely plays one takes several times as long as drawing without.</param>
    public static GlSurface? TryCreate(SDL_Window* window, bool real)
    {
        var gl = CreateContext(window);
        if (gl == null) return null;
        if (IsTooOld() || real && IsPretended())
        {
            SDL_GL_DestroyContext(gl);
            return null;
        }
        // Skia looks for functions of EGL too, and calls what some drivers hand out although they don't use it.
        using var functions = GRGlInterface.Create(name => name.StartsWith("egl", StringComparison.Ordinal) ? 0 : SDL_GL_GetProcAddress(name));
        var context = functions == null ? null : GRContext.CreateGl(functions);
        if (context != null) return new(window, gl, context);
        SDL_GL_DestroyContext(gl);
        return null;
    }

    /// <summary>One that tells when the graphics card was reset, if it can.</summary>
    static SDL_GLContextState* CreateContext(SDL_Window* window)
    {
        if (OperatingSystem.IsMacOS()) return SDL_GL_CreateContext(window);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_PROFILE_MASK, SDL_GL_CONTEXT_PROFILE_COMPATIBILITY);      // or the next wish is dropped
        WishToBeTold(true);
        var gl = SDL_GL_CreateContext(window);
        if (gl != null) return gl;
        WishToBeTold(false);
        return SDL_GL_CreateContext(window);
    }

    static void WishToBeTold(bool wish)
    {
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_RESET_NOTIFICATION, wish ? SDL_GL_CONTEXT_RESET_LOSE_CONTEXT : SDL_GL_CONTEXT_RESET_NO_NOTIFICATION);
        if (OperatingSystem.IsLinux()) SDL_EGL_SetAttributeCallbacks(null, null, wish ? &WishOfWayland : null, 0);
    }

    /// <summary>SDL doesn't hand the wish on there. It frees the list.</summary>
    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static int* WishOfWayland(nint user, nint display, nint config)
    {
        const int ResetNotification = 0x31bd, LoseContext = 0x31bf, End = 0x3038;
        var wishes = (int*)SDL_malloc(3 * sizeof(int));
        (wishes[0], wishes[1], wishes[2]) = (ResetNotification, LoseContext, End);
        return wishes;
    }

    /// <summary>Soft lines need OpenGL 3. Without it Skia gives up the card at each of them.</summary>
    static bool IsTooOld() => Ask(Version) is ['0' or '1' or '2', ..];

    static bool IsPretended() => Ask(RendererName) is { } name && pretenders.Any(one => name.Contains(one, StringComparison.OrdinalIgnoreCase));

    static string? Ask(uint what)
    {
        var getString = (delegate* unmanaged<uint, byte*>)SDL_GL_GetProcAddress("glGetString");
        return getString == null ? null : Marshal.PtrToStringUTF8((nint)getString(what));
    }

    public bool? Draw(Renderer renderer, int width, int height) => Begin(width, height) is { } canvas ? renderer.Draw(canvas, context) : null;

    /// <summary>Each picture is a whole one.</summary>
    public void Forget() { }

    SKCanvas? Begin(int width, int height)
    {
        if (IsLost) return null;
        if (target?.Width == width && target.Height == height) return surface!.Canvas;
        surface?.Dispose();
        target?.Dispose();
        target = new(width, height, 0, StencilBits, new GRGlFramebufferInfo(0, Rgba8));
        surface = SKSurface.Create(context, target, GRSurfaceOrigin.BottomLeft, SKColorType.Rgba8888);
        return surface?.Canvas;
    }

    public void Finish() => context.Flush(submit: true, synchronous: true);

    public bool Show()
    {
        context.Flush();
        return SDL_GL_SwapWindow(window);
    }

    /// <summary>Drivers forget everything after a crash, and some after sleep. They may say so only once.</summary>
    bool IsLost => isLost |= context.IsAbandoned || resetStatus != null && resetStatus() != 0;

    public void Dispose()
    {
        context.AbandonContext();       // pictures that are freed later would delete what by then belongs to the next one
        surface?.Dispose();
        target?.Dispose();
        context.Dispose();
        SDL_GL_DestroyContext(gl);
    }
}
