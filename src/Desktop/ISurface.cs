using Pemko.Engine.Drawing;

namespace Pemko.Desktop;

/// <summary>What the window's pictures are drawn on.</summary>
interface ISurface : IDisposable
{
    /// <summary>Drawn with a graphics card.</summary>
    bool HasCard { get; }

    /// <summary>For the log: which card draws, if any.</summary>
    string Name { get; }

    /// <summary>Pixels that a picture may be wide or high.</summary>
    int LongestTexture { get; }

    /// <summary>Draws the next picture.</summary>
    /// <returns>Whether there is something new to show; none when the surface is lost.</returns>
    bool? Draw(Renderer renderer, int width, int height);

    /// <summary>Waits until the picture is drawn.</summary>
    void Finish();

    /// <summary>Puts the picture on the screen. False when the surface is lost.</summary>
    bool Show();

    /// <summary>The window may have lost what it showed.</summary>
    void Forget();
}
