using System.Runtime.InteropServices;
using SkiaSharp;

namespace Pemko.Engine.Drawing;

/// <summary>
/// What a <see cref="Graphic"/> says of itself so that it needn't be drawn again while it looks the same. Place, size, tint and opacity are known already.
/// </summary>
public struct Appearance
{
    /// <summary>The whole window and more.</summary>
    public static readonly SKRect Anywhere = new(-1e9f, -1e9f, 1e9f, 1e9f);

    /// <summary>As far as anything of it is drawn, as a <see cref="Painter"/> counts. At first it is the object's rectangle.</summary>
    public SKRect Area { get; set; }

    /// <summary>It may look different in every frame.</summary>
    public bool Lives { get; set; }

    /// <summary>Two that are the same look the same.</summary>
    internal ulong Sum { get; private set; }

    /// <summary>Something that decides how it looks.</summary>
    public void Add<T>(in T value) where T : unmanaged => AddBytes(MemoryMarshal.AsBytes(MemoryMarshal.CreateReadOnlySpan(in value, 1)));

    public void Add(string? text) => AddBytes(MemoryMarshal.AsBytes(text.AsSpan()));

    void AddBytes(ReadOnlySpan<byte> bytes)
    {
        Mix((uint)bytes.Length);
        foreach (uint four in MemoryMarshal.Cast<byte, uint>(bytes)) Mix(four);
        foreach (byte one in bytes[^(bytes.Length % 4)..]) Mix(one);
    }

    void Mix(uint value)
    {
        ulong mixed = (Sum ^ value) * 0x9E37_79B9_7F4A_7C15;
        Sum = mixed ^ mixed >> 32;
    }
}
