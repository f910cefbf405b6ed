using System.Runtime.InteropServices;

namespace Pemko.Engine.Resources.Pictures;

/// <summary>One pixel with straight (not premultiplied) opacity, exactly as a PNG file holds it.</summary>
[StructLayout(LayoutKind.Sequential)]
public record struct Pixel(byte R, byte G, byte B, byte A = 255);
