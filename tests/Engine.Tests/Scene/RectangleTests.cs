using System.Numerics;
using Pemko.Engine.Scene;

namespace Pemko.Engine.Tests.Scene;

public sealed class RectangleTests : IDisposable
{
    readonly World world = new();
    readonly SceneObject board;

    public RectangleTests() => board = new("board") { SizeDelta = new(400, 200), AnchoredPosition = new(100, 50) };

    public void Dispose() => world.Dispose();

    static void Near(Vector2 expected, Vector2 actual) => Assert.InRange(Vector2.Distance(expected, actual), 0, .01f);

    [Theory]
    //          anchors           pivot     at        size delta  size      from the middle  lower left offset  upper right offset
    [InlineData(.5, .5, .5, .5, .5, .5, 10, 20, 100, 50, 100, 50, 10, 20, -40, -5, 60, 45)]
    [InlineData(0, 0, 1, 1, .5, .5, 0, 0, -20, -10, 380, 190, 0, 0, 10, 5, -10, -5)]
    [InlineData(0, 1, 0, 1, 0, 1, 5, -5, 30, 30, 30, 30, -195, 95, 5, -35, 35, -5)]
    [InlineData(1, 0, 1, 1, 1, 0, 0, 0, 50, 0, 50, 200, 200, -100, -50, 0, 0, 0)]
    public void Anchors_pivot_and_offsets_agree(
        float minX, float minY, float maxX, float maxY, float pivotX, float pivotY, float x, float y, float deltaX, float deltaY,
        float width, float height, float localX, float localY, float left, float bottom, float right, float top)
    {
        var o = new SceneObject("o", board) { AnchorMin = new(minX, minY), AnchorMax = new(maxX, maxY), Pivot = new(pivotX, pivotY) };
        (o.AnchoredPosition, o.SizeDelta) = (new(x, y), new(deltaX, deltaY));
        Near(new(width, height), o.Size);
        Near(new(localX, localY), o.LocalPosition);
        Near(new(left, bottom), o.OffsetMin);
        Near(new(right, top), o.OffsetMax);

        (o.AnchoredPosition, o.SizeDelta) = (new(7, 7), new(7, 7));
        (o.OffsetMin, o.OffsetMax) = (new(left, bottom), new(right, top));
        Near(new(x, y), o.AnchoredPosition);
        Near(new(deltaX, deltaY), o.SizeDelta);
        o.LocalPosition = new(3, 4);
        Near(new(3, 4), o.LocalPosition);
        o.Size = new(20, 30);
        Near(new(20, 30), o.Size);
    }

    [Theory]
    [InlineData(1, 1, 0)]
    [InlineData(2, 2, 30)]
    [InlineData(-1, 1, 0)]
    [InlineData(-.5f, .5f, 120)]
    [InlineData(1, -1, -45)]
    public void A_new_parent_leaves_it_in_its_place_or_takes_its_own_values(float scaleX, float scaleY, float rotation)
    {
        var toy = new SceneObject("toy", board) { SizeDelta = new(50, 50), AnchoredPosition = new(20, 10), Scale = new(1.5f), Rotation = 15 };
        var hand = new SceneObject("hand") { Scale = new(scaleX, scaleY), Rotation = rotation, AnchoredPosition = new(-200, 0) };
        var corners = new Vector2[] { new(0, 0), new(25, 0), new(0, 25) };
        var before = corners.Select(c => Vector2.Transform(c, toy.ToCanvas)).ToArray();

        toy.SetParent(hand, keepPlace: true);
        for (int i = 0; i < corners.Length; i++) Near(before[i], Vector2.Transform(corners[i], toy.ToCanvas));
        var (place, scale) = (toy.AnchoredPosition, toy.Scale);
        toy.SetParent(board, keepPlace: false);
        Assert.Equal((place, scale), (toy.AnchoredPosition, toy.Scale));
        Near(board.CanvasPosition + place, toy.CanvasPosition);
    }

    [Fact]
    public void What_has_scale_0_keeps_its_turn_and_what_comes_below_it_grows_with_it()
    {
        var small = new SceneObject("small") { Rotation = 30, Scale = Vector2.Zero };
        var toy = new SceneObject("toy") { Rotation = 15, AnchoredPosition = new(70, 0) };
        small.SetParent(board, keepPlace: true);
        toy.SetParent(small, keepPlace: true);
        small.Scale = Vector2.One;
        Assert.Equal((30, 15, Vector2.One), (small.Rotation, toy.Rotation, toy.Scale));
        Near(small.CanvasPosition, toy.CanvasPosition);
    }

    [Fact]
    public void Places_go_from_pixels_to_canvas_world_and_object_and_back()
    {
        world.View.PixelSize = new(1600, 1000);         // squarer than 16:9: more height
        Near(new(1136, 710), world.View.CanvasSize);
        Near(new(-568, 355), world.View.ScreenToCanvas(Vector2.Zero));
        Near(new(1600, 1000), world.View.CanvasToScreen(new(568, -355)));
        world.View.PixelSize = new(2000, 1000);
        Near(new(1280, 640), world.View.CanvasSize);
        Near(new(10, 5), world.View.ScreenToWorld(new(2000, 0)));

        var toy = new SceneObject("toy", board) { Scale = new(-2, 2), Rotation = 90 };
        toy.Position = new(1, -2);
        Near(new(1, -2), toy.Position);
        Near(new(64, -128), toy.CanvasPosition);
        Near(new(5, 3), toy.FromCanvas(Vector2.Transform(new(5, 3), toy.ToCanvas)));
        board.AnchoredPosition += new Vector2(64, 0);
        Near(new(2, -2), toy.Position);
    }

    [Theory]
    [InlineData(600, 0, 0, false)]
    [InlineData(600, 0, 90, true)]          // now its long side reaches in
    [InlineData(0, -350, 0, true)]
    [InlineData(0, -350, 90, false)]
    public void What_reaches_into_the_screen_is_in_view(float x, float y, float rotation, bool shows)
    {
        world.View.PixelSize = new(1136, 640);
        var post = new SceneObject("post") { SizeDelta = new(20, 100), AnchoredPosition = new(x, y), Rotation = rotation };
        Assert.Equal(shows, world.View.Shows(post));
        post.Active = false;
        Assert.False(world.View.Shows(post));
    }
}
