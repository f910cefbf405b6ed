using System.Numerics;
using Pemko.Engine.Drawing;
using Pemko.Engine.Resources.Preparing;
using SkiaSharp;

namespace Pemko.Engine.Effects;

public sealed partial class Effect : IPrepares
{
    /// <summary>The copies of a trail follow each other at this distance in time.</summary>
    const float TrailStep = .022f;

    /// <summary>The back of a piece of paper lies in its own shadow.</summary>
    const float BackShade = .86f;

    void IPrepares.Prepare(Preparation ahead) => ahead.Effect(Recipe);

    SKRect? reach;      // while it is only measured

    protected internal override void Draw(in Painter painter)
    {
        if (specks.Count == 0 || Pool.SheetFor(recipe!) is not { } sheet) return;
        AddAll(painter, sheet);
        Pool.Quads.Draw(painter.Canvas, sheet.PaintOn(painter.Gpu));
    }

    protected internal override void Describe(ref Appearance look)
    {
        look.Lives = true;
        reach = SKRect.Empty;
        if (specks.Count > 0 && Pool.SheetFor(recipe!) is { } sheet) AddAll(new() { Canvas = null!, Bounds = look.Area, Opacity = 1, PixelScale = 1 }, sheet);
        (look.Area, reach) = (reach.Value, null);
    }

    void AddAll(in Painter painter, EffectSheet sheet)
    {
        Matrix3x2.Invert(Object.ToCanvas, out var fromCanvas);
        foreach (ref readonly var speck in System.Runtime.InteropServices.CollectionsMarshal.AsSpan(specks))
        {
            float age = (float)(time - speck.Born);
            if (speck.Crowd.Part.Frame > 0) AddFrame(speck, age, painter, sheet);
            else
                for (int copy = speck.Crowd.Part.Trail; copy >= 0; copy--)
                    if (age >= copy * TrailStep) Add(speck, age - copy * TrailStep, copy, painter, sheet, fromCanvas);
        }
    }

    void Add(in Speck speck, float age, int copy, in Painter painter, EffectSheet sheet, in Matrix3x2 fromCanvas)
    {
        var (part, piece) = (speck.Crowd.Part, sheet.Places[speck.Shape]);
        float faint = copy > 0 ? (float)copy / part.Trail : 0, width = part.SizeAt(age / speck.Life) * speck.Size * (1 - .8f * faint) / 2;
        if (width <= 0 || piece.Width <= 0) return;
        var speed = part.Aim || part.Stretch > 0 ? speck.SpeedAt(age) : default;
        var (sin, cos) = MathF.SinCos(part.Aim ? MathF.Atan2(speed.Y, speed.X) : speck.Tilt + speck.Spin * age);
        float turn = part.Flutter > 0 ? MathF.Cos(2 * MathF.PI * (part.Flutter * (.7f + .6f * speck.Phase) * age + speck.Phase * 7)) : 1;
        var x = new Vector2(cos, sin) * (width * (1 + part.Stretch * speed.Length() / 100));
        var y = new Vector2(sin, -cos) * (width * turn * piece.Height / piece.Width);
        var middle = speck.At(age);
        if (part.Stays) (middle, x, y) = (Vector2.Transform(middle, fromCanvas), Vector2.TransformNormal(x, fromCanvas), Vector2.TransformNormal(y, fromCanvas));
        Add(Down(middle), Down(x), Down(y), piece, Shade(speck, age, painter.Opacity * (1 - .75f * faint), turn < 0 ? BackShade : 1), painter, sheet);
    }

    /// <param name="isCut">Another piece goes on where this one ends.</param>
    void Add(Vector2 middle, Vector2 x, Vector2 y, SKRect piece, SKColor color, in Painter painter, EffectSheet sheet, bool isCut = false)
    {
        if (color.Alpha == 0) return;
        if (reach is { } all)
        {
            var half = Vector2.Abs(x) + Vector2.Abs(y);
            var place = new SKRect(middle.X - half.X, middle.Y - half.Y, middle.X + half.X, middle.Y + half.Y);
            reach = all.IsEmpty ? place : SKRect.Union(all, place);
            return;
        }
        if (painter.Plain is { } plain) sheet.Draw(plain, painter.Canvas.TotalMatrix, middle, x, y, piece, color, isCut);
        else Pool.Quads.Add(middle, x, y, piece, color);
    }

    /// <summary>Lays a picture round the object's rectangle; its size is the distance from there, and only its middle stretches.</summary>
    void AddFrame(in Speck speck, float age, in Painter painter, EffectSheet sheet)
    {
        var piece = sheet.Places[speck.Shape];
        var half = Object.Size / 2 + new Vector2(speck.Crowd.Part.SizeAt(age / speck.Life));
        float corner = MathF.Min(speck.Crowd.Part.Frame, MathF.Min(half.X, half.Y));
        var (inner, third) = (half - new Vector2(corner), new Vector2(piece.Width, piece.Height) / 3);
        var (middle, color) = (Down(speck.At(age)), Shade(speck, age, painter.Opacity, 1));
        for (int i = 0; i < 9; i++)
        {
            if (i == 4 && sheet.IsHollow[speck.Shape]) continue;
            var (column, row) = (i % 3 - 1, i / 3 - 1);
            var axes = new Vector2(column == 0 ? inner.X : corner / 2, row == 0 ? inner.Y : corner / 2);
            var place = middle + new Vector2(column, row) * (inner + new Vector2(corner / 2));
            var part = SKRect.Create(piece.Left + (column + 1) * third.X, piece.Top + (row + 1) * third.Y, third.X, third.Y);
            Add(place, new(axes.X, 0), new(0, axes.Y), part, color, painter, sheet, isCut: true);
        }
    }

    static Vector2 Down(Vector2 v) => new(v.X, -v.Y);

    static SKColor Shade(in Speck speck, float age, float opacity, float shade)
    {
        var part = speck.Crowd.Part;
        float life = age / speck.Life, left = life > part.Fade ? (1 - life) / (1 - part.Fade) : 1;
        return new(Byte(speck.Color.R * shade), Byte(speck.Color.G * shade), Byte(speck.Color.B * shade), Byte(speck.Color.A * part.Opacity * left * opacity));
    }

    static byte Byte(float part) => (byte)(Math.Clamp(part, 0, 1) * 255 + .5f);
}
