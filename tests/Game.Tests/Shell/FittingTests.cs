using System.Numerics;
using Pemko.Engine.Scene;
using Pemko.Game.Shell;
using Pemko.Game.Shell.Fitting;

namespace Pemko.Game.Tests.Shell;

public sealed class FittingTests : EmptyWorld
{
    public FittingTests()
    {
        world.View.PixelSize = new(800, 600);
        new SceneObject("Canvas").Add<CanvasAutoScalar>();
    }

    [Theory]
    [InlineData(1.049f, ScreenType.BelowExtraTallFold6, ScreenType.BelowExtraTallFold6)]
    [InlineData(1.05f, ScreenType.ExtraTall, ScreenType.ExtraTallFold6)]
    [InlineData(1.2f, ScreenType.ExtraTall, ScreenType.ExtraTall)]
    [InlineData(1.35f, ScreenType.ExtraTall, ScreenType.ExtraTall)]
    [InlineData(1.5f, ScreenType.Tall, ScreenType.Tall)]
    [InlineData(1.65f, ScreenType.NormalTall, ScreenType.NormalTall)]
    [InlineData(1.66f, ScreenType.Normal, ScreenType.Normal)]
    [InlineData(2f, ScreenType.Wide, ScreenType.Wide)]
    [InlineData(2.2f, ScreenType.ExtraWide, ScreenType.ExtraWide)]
    public void Shapes_of_screens_have_sharp_limits(float aspect, ScreenType alone, ScreenType shared)
    {
        foreach (var (multiWindow, expected) in new[] { (false, alone), (true, shared) })
        {
            DeviceTypeDetector.Instance.isInMultiWindow = multiWindow;
            world.View.PixelSize = new(aspect * 2000, 2000);
            ResolutionDetector.Instance.CalculateAspectRation();
            Assert.Equal(expected, ResolutionDetector.Instance.screenType);
        }
    }

    [Theory]
    [InlineData(1024, 768, 1136, 852, 1, 1)]
    [InlineData(1280, 800, 1136, 710, 1, 1)]
    [InlineData(1920, 1080, 1137.78f, 640, 1, 1)]
    [InlineData(2400, 1000, 1536, 640, 1, 1)]
    [InlineData(2850, 1000, 1824, 640, 1, 1)]
    [InlineData(3000, 1000, 1664, 640, .8667f, 1)]       // bars at the sides
    [InlineData(1000, 1000, 1190, 850, 1, .7143f)]       // bars above and below
    public void A_dragged_window_is_filled_at_once(float width, float height, float canvasWidth, float canvasHeight, float visibleWidth, float visibleHeight)
    {
        Vector2? told = null;
        _ = ResolutionDetector.Instance;
        ResolutionDetector.OnResolutionChangedEvent.Hear(pixels => told = pixels);

        world.View.PixelSize = new(width, height);

        Assert.Equal(new(width, height), told);
        Near(new(canvasWidth, canvasHeight), world.View.CanvasSize, .01f);
        Near(new(visibleWidth, visibleHeight), world.View.ViewportMax - world.View.ViewportMin, .0001f);
        Near(new(1, 1), world.View.ViewportMin + world.View.ViewportMax, .0001f);
        Near(world.View.ViewportPixels, world.View.CanvasSize * world.View.PixelScale, .01f);      // nothing is stretched
    }

    /// <summary>The room and the garden scroll sideways.</summary>
    [Fact]
    public void A_screen_with_a_height_of_its_own_keeps_it_under_a_popup()
    {
        var room = new SceneObject("Room");
        room.Add<ScreenTraits>().HasOwnHeight = true;
        StackManager.Instance.PushScreen(room);
        CanvasAutoScalar.Instance!.ReferenceResolution = new(1136, 700);
        StackManager.Instance.PushScreen(new SceneObject("Popup"));
        Play(.1);
        Assert.Equal(700, world.View.CanvasSize.Y);
        room.Active = false;
        Play(.1);
        Assert.Equal(852, world.View.CanvasSize.Y);
    }

    [Fact]
    public void Coming_back_to_the_game_tells_the_size_again()
    {
        int told = 0;
        _ = ResolutionDetector.Instance;
        ResolutionDetector.OnResolutionChangedEvent.Hear(_ => told++);

        world.SetFocus(true);
        Play(.25f);
        Assert.Equal(0, told);
        Play(.1f);
        Assert.Equal(1, told);
    }

    [Theory]
    [InlineData(0, .991f, false, false)]
    [InlineData(0, .99f, true, false)]
    [InlineData(.02f, .98f, true, true)]
    public void A_notch_takes_ten_units_or_more(float left, float right, bool isNotch, bool atBothSides)
    {
        var screen = new SceneObject("Screen") { SizeDelta = new(1000, 640) };
        var safe = new SceneObject("Safe", screen) { AnchorMin = new(left, 0), AnchorMax = new(right, 1) };
        (ResolutionDetector.Instance._NotchMain, ResolutionDetector.Instance._NotchCHild) = (screen, safe);

        ResolutionDetector.Instance.GetNotchInfo();

        Assert.Equal((isNotch, atBothSides), (GameUIController.Instance.isNotchDevice, GameUIController.Instance.BothSideNotch));
    }

    [Theory]
    [InlineData(1.05f, 1, 1, .7f)]
    [InlineData(1.333f, 1, 1, .833f)]
    [InlineData(1.5f, 2, .8f, .9375f)]
    [InlineData(1.778f, 3, .9f, 1.2f)]
    [InlineData(2.3f, 4, .9f, 1.2f)]         // keeps the scale it had
    public void Places_and_scales_follow_the_window(float aspect, float place, float ownScale, float stepless)
    {
        var o = new SceneObject("Placed", active: false);
        var at = o.Add<ObjectPosition>();
        (at.ExtraTall, at.Tall, at.Normal, at.ExtraWide, at.UpdatedObjectPosition) = (new(1, 0), new(2, 0), new(3, 0), new(4, 0), true);
        var two = new SceneObject("Two scales", o).Add<ObjectScale>();
        (two.TallScreenScale, two.WideScreenScale) = (new(.8f), new(.9f));
        var scale = new SceneObject("Stepless", o).Add<ScreenScale>();
        scale.wideScreenScale = new(1.2f);
        o.Active = true;

        if (aspect > 2) world.View.PixelSize = new(1778, 1000);
        world.View.PixelSize = new(aspect * 1000, 1000);

        Assert.Equal(place, o.AnchoredPosition.X);
        Near(new(ownScale), two.Object.Scale, .001f);
        Near(new(stepless), scale.Object.Scale, .001f);
    }

    static void Near(Vector2 expected, Vector2 actual, float tolerance) =>
        Assert.True(Vector2.Distance(expected, actual) <= tolerance, $"{actual} instead of {expected}");
}
