using Pemko.Engine.Resources.Pictures;

namespace Pemko.Game.Garden.Board;

/// <summary>A round brush. Its middle covers, its rim fades towards the edge.</summary>
sealed class Stamp
{
    /// <summary>The part of the radius that covers.</summary>
    const float Hardness = .8f;

    readonly record struct Texel(int X, int Y, float Strength);

    readonly Texel[] texels;

    public Stamp(int radius)
    {
        float hard = Hardness * radius, soft = (1 - Hardness) * radius;
        texels =
        [
            .. from y in Enumerable.Range(-radius, 2 * radius + 1)
               from x in Enumerable.Range(-radius, 2 * radius + 1)
               let away = MathF.Sqrt(x * x + y * y)
               where away <= radius
               select new Texel(x, y, away <= hard ? 1 : Math.Clamp(1 - (away - hard) / soft, 0, 1)),
        ];
    }

    /// <summary>What lies beyond the edge is cut off.</summary>
    public void Dab(PixelTexture canvas, int x, int y, Pixel paint)
    {
        var pixels = canvas.Pixels;
        foreach (var texel in texels)
        {
            int column = x + texel.X, row = y + texel.Y;
            if ((uint)column >= (uint)canvas.Width || (uint)row >= (uint)canvas.Height) continue;
            ref var pixel = ref pixels[row * canvas.Width + column];
            pixel = texel.Strength >= 1 ? paint : Mix(pixel, paint, texel.Strength);
        }
    }

    /// <summary>A dab at every point from one to the other, both included, however far the finger jumped.</summary>
    public void Line(PixelTexture canvas, (int X, int Y) from, (int X, int Y) to, Pixel paint)
    {
        var (x, y) = from;
        int width = Math.Abs(to.X - x), height = Math.Abs(to.Y - y), error = width - height;
        while (true)
        {
            Dab(canvas, x, y, paint);
            if ((x, y) == to) return;
            int twice = 2 * error;
            if (twice > -height) (error, x) = (error - height, x + Math.Sign(to.X - x));
            if (twice < width) (error, y) = (error + width, y + Math.Sign(to.Y - y));
        }
    }

    static Pixel Mix(Pixel old, Pixel paint, float share) =>
        new(Mix(old.R, paint.R, share), Mix(old.G, paint.G, share), Mix(old.B, paint.B, share), Mix(old.A, paint.A, share));

    static byte Mix(byte old, byte paint, float share) => (byte)(old + share * (paint - old));
}
