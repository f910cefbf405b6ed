using System.Numerics;
using Pemko.Engine.Layout;
using Pemko.Engine.Scene;
using Pemko.Engine.Testing;
using Pemko.Engine.Text;
using Pemko.Game.Localisation;
using Pemko.Game.Shell;

namespace Pemko.Game.Tests.Localisation;

public sealed class DirectionTests : IDisposable
{
    readonly StagePlayer stage = Stage.Start();

    public void Dispose() => stage.Dispose();

    [Fact]
    public void Only_a_turn_of_direction_is_told()
    {
        int turns = 0;
        ArabicLanguageController.LanguageChange.Hear(() => turns++);
        foreach (var code in (string[])["AR", "FA", "DE", "FR", "IW", "UR"]) LocaleManager.Instance.ChangeLocale(code);
        Assert.Equal(3, turns);
    }

    [Theory]
    [InlineData(false, -30, 1)]
    [InlineData(true, -230, -1)]
    public void What_hangs_on_a_side_goes_to_the_other_and_comes_back(bool turnsPicture, float x, float scale)
    {
        var o = new SceneObject("Line", GameUIController.Instance.UICanvas) { AnchorMin = new(0, .5f), AnchorMax = new(0, .5f), Pivot = new(0, .5f), SizeDelta = new(200, 40), AnchoredPosition = new(30, 0) };
        o.Add<Label>().Alignment = Alignment.MiddleLeft;
        o.Add<LTR_RTL_Arabic>().IsDirectionChange = turnsPicture;
        Change("AR");
        Assert.Equal((new Vector2(1, .5f), x, scale, Alignment.MiddleRight), Place());
        // Whoever was away while the language changed comes back the right way round.
        o.Active = false;
        Change("EN");
        o.Active = true;
        stage.Step();
        Assert.Equal((new Vector2(0, .5f), 30, 1, Alignment.MiddleLeft), Place());

        (Vector2, float, float, Alignment) Place() => (o.AnchorMin, o.AnchoredPosition.X, o.Scale.X, o.Need<Label>().Alignment);
    }

    void Change(string code)
    {
        LocaleManager.Instance.ChangeLocale(code);
        stage.Step();
    }
}
