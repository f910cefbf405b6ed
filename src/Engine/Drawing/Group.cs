using Pemko.Engine.Scene;
using SkiaSharp;

namespace Pemko.Engine.Drawing;

/// <summary>Fades everything on and below its object, and can take it all out of reach of pointers.</summary>
public sealed class Group : Component, IMask
{
    public float Opacity { get; set; } = 1;

    /// <summary>What lies in front keeps covering what lies behind it. Off, which is quicker, each piece fades alone, and they shine through each other.</summary>
    public bool FadesAsOne { get; set; }

    public bool TakesTouches { get; set => SetOrder(ref field, value); } = true;

    bool IMask.IsMasking => FadesAsOne && Opacity < 1;

    void IMask.Begin(in Painter painter)
    {
        using var fade = new SKPaint { ColorF = SKColorF.Empty.WithAlpha(Opacity) };
        painter.Canvas.SaveLayer(fade);
    }

    void IMask.End(in Painter painter) => painter.Canvas.Restore();

    void IMask.Describe(ref Appearance look) => look.Add(Opacity);
}
