using System.Runtime.InteropServices;
using Pemko.Engine.Drawing;

namespace Pemko.Engine.Resources.Pictures;

/// <summary>One pixel with straight (not premultiplied) opacity, exactly as a PNG file holds it.</summary>
[StructLayout(LayoutKind.Sequential)]
public record struct Pixel(byte R, byte G, byte B, byte A = 255)
{
    public readonly Color Color => new(R / 255f, G / 255f, B / 255f, A / 255f);

    public static Pixel Of(Color color) => new(Byte(color.R), Byte(color.G), Byte(color.B), Byte(color.A));

    static byte Byte(float part) => (byte)MathF.Round(Math.Clamp(part, 0, 1) * 255);
}
