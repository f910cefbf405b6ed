using System.Numerics;
using Pemko.Engine.Controls;
using Pemko.Engine.Drawing;
using Pemko.Engine.Layout;
using Pemko.Engine.Motion;
using Pemko.Engine.Scene;
using Pemko.Engine.Text;

namespace Pemko.Benchmark;

/// <summary>More than any screen of the game shows: 150 pictures of which 60 turn, ten texts, a curve, 200 animations, and a row that is laid out in every frame.</summary>
static class BusyScene
{
    const int Pictures = 150, Turning = 60, Texts = 10, Animations = 200, Across = 15;

    static readonly string[] sprites = ["ui/button-play", "ui/star", "ui/card", "ui/gift-1-closed", "ui/face-pemko", "ui/icon-home", "ui/balloon-red", "effects/flower"];

    internal static void Fill(World world)
    {
        Add(null, "Background", Vector2.Zero, world.View.CanvasSize).Add<Picture>().Sprite = "backgrounds/home";
        var row = Add(null, "Row", new(0, 330), new(1100, 40));
        row.Add<HorizontalLayout>().Spacing = 4;
        Add(row, "Growing", Vector2.Zero, new(40)).AnimateSize(new(70, 40), 1).PingPong();
        for (int i = 0; i < Pictures - 1; i++) AddPicture(i);
        for (int i = 0; i < Texts; i++) Add(row, $"Text {i}", Vector2.Zero, new(90, 40)).Add<Label>().Text = $"Text {i}";
        AddCurve();
    }

    internal static void AddIdle(World world, int count)
    {
        var top = Add(null, "Idle", Vector2.Zero, world.View.CanvasSize);
        for (int i = 0; i < count; i++) Add(top, $"Idle {i}", new(i, 0), new(50)).Add<Button>();
    }

    /// <summary>The text of a template with as many objects, each with a picture and a button.</summary>
    internal static string Template(int objects) => "Top stretch\n" + string.Concat(Enumerable.Range(1, objects - 1).Select(i =>
        $"  Item_{i} at={i},{-i} size=100x100\n    + Picture Sprite={sprites[i % sprites.Length]} Tint=#ffffff80\n    + Button Press=Soft Target=@Item_{i}\n"));

    static void AddPicture(int i)
    {
        var o = Add(null, $"Picture {i}", new((i % Across - Across / 2) * 74, (i / Across - 4.5f) * 66), new(64));
        o.Add<Picture>().Sprite = sprites[i % sprites.Length];
        if (i < Turning) o.AnimateRotation(360, 3 + i % 5).Ease(Ease.Linear).Loop();
        else o.AnimateScale(.8f, 1 + i % 3).PingPong();
        if (i < Animations - Pictures + 1) o.AnimateAnchoredY(o.AnchoredPosition.Y + 10, 1).PingPong();
    }

    static void AddCurve()
    {
        var curve = Add(null, "Curve", Vector2.Zero, new(900, 400)).Add<Curve>();
        curve.Smooth = true;
        for (int x = -450; x <= 450; x += 50) curve.Points.Add(new(x, 150 * MathF.Sin(x / 100f)));
    }

    static SceneObject Add(SceneObject? parent, string name, Vector2 at, Vector2 size) => new(name, parent) { AnchoredPosition = at, SizeDelta = size };
}
