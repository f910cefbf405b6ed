using Pemko.Engine.Drawing;
using Pemko.Engine.Scene;
using SkiaSharp;

namespace Pemko.Game.Tests.Play;

/// <summary>
/// Draws every frame of a game as a window without a graphics card does, only where something changes, and now and then compares that with a whole picture. With
/// <c>PEMKO_PICTURES=FOLDER</c> in the environment, both are kept when they differ.
/// </summary>
sealed class PartsWatcher : IDisposable
{
    /// <summary>Where the border of a part cuts a round shape, its smoothed edge may differ in a few pixels.</summary>
    const int MostDeep = 60, Deep = 24;

    readonly World world;
    readonly SKSurface parts, whole;
    readonly Renderer window, photo;
    readonly int every;
    HashSet<int> doubtful = [];       // bytes that differ now and are looked at once more: what comes to rest is made sharp one picture late
    int frame;
    long pixels;

    internal PartsWatcher(World world, int every = 7)
    {
        (this.world, this.every) = (world, every);
        var size = new SKImageInfo((int)world.View.PixelSize.X, (int)world.View.PixelSize.Y);
        (parts, whole) = (SKSurface.Create(size), SKSurface.Create(size));
        (window, photo) = (new(world), new(world));
        world.AddStep(FramePhase.Layout, Look);
    }

    /// <summary>When a stale place was seen first.</summary>
    internal string Wrong { get; private set; } = "";

    /// <summary>How much of the window was drawn in a frame on average.</summary>
    internal double Drawn => pixels / (double)frame / world.View.PixelSize.X / world.View.PixelSize.Y;

    void Look()
    {
        foreach (var part in window.DrawChanges(parts.Canvas)) pixels += part.Width * part.Height;
        if (++frame % every != 0 && doubtful.Count <= MostDeep || Wrong != "") return;
        photo.Draw(whole.Canvas);
        if (FindStale() is not { Width: > 0 } stale) return;
        Wrong = $"at {world.Clock.Now:0.00} s something stale is seen in {stale}";
        if (Environment.GetEnvironmentVariable("PEMKO_PICTURES") is not { } folder) return;
        Save(parts, Path.Combine(folder, "parts.png"));
        Save(whole, Path.Combine(folder, "whole.png"));
    }

    /// <summary>The rectangle around all pixels that differ for the second time, empty when there are only a few.</summary>
    SKRectI FindStale()
    {
        using var ours = parts.PeekPixels();
        using var right = whole.PeekPixels();
        ReadOnlySpan<byte> a = ours.GetPixelSpan(), b = right.GetPixelSpan();
        var (all, count, before) = (SKRectI.Empty, 0, doubtful);
        doubtful = [];
        for (int row = 0; row < ours.Height; row++)
        {
            int start = row * ours.RowBytes, length = ours.Width * 4;
            ReadOnlySpan<byte> here = a.Slice(start, length), there = b.Slice(start, length);
            if (here.SequenceEqual(there)) continue;
            for (int i = 0; i < length; i++)
            {
                if (Math.Abs(here[i] - there[i]) <= Deep) continue;
                doubtful.Add(start + i);
                if (!before.Contains(start + i)) continue;
                var pixel = SKRectI.Create(i / 4, row, 1, 1);
                all = count++ == 0 ? pixel : SKRectI.Union(all, pixel);
            }
        }
        return count > MostDeep ? all : default;
    }

    static void Save(SKSurface surface, string file)
    {
        using var image = surface.Snapshot();
        using var data = image.Encode();
        using var stream = File.Create(file);
        data.SaveTo(stream);
    }

    public void Dispose()
    {
        parts.Dispose();
        whole.Dispose();
    }
}
