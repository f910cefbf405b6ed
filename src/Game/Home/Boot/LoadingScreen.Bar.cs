using System.Numerics;

namespace Pemko.Game.Home.Boot;

/// <summary>The bar tells a family that something goes on. It runs in leaps, rests, and runs on; how far the game really is, nobody could say.</summary>
public sealed partial class LoadingScreen
{
    const double SecondsToFill = 6.7, SecondsPerCount = .007, SecondsWhenFull = 3;

    /// <summary>Its ends are round: it is never narrower than they are.</summary>
    const float LeastWidth = 44;

    float fullWidth, besideBar;

    public Label txtPercentage { get; set; } = null!;
    public SceneObject PercentageFill { get; set; } = null!;

    /// <summary>Bar and track together.</summary>
    public SceneObject PercentageBar { get; set; } = null!;

    /// <summary>One stop in each of 9 to 14 equal stretches.</summary>
    internal static int[] DrawStops(Random random)
    {
        int count = random.Next(9, 15), stretch = 100 / count;
        return [.. Enumerable.Range(0, count).Select(i => random.Next(i * stretch, (i + 1) * stretch))];
    }

    protected override void OnCreated()
    {
        fullWidth = PercentageFill.SizeDelta.X;
        besideBar = Caption.AnchoredPosition.X;
        Caption.AnchoredPosition = Caption.AnchoredPosition with { X = 0 };
    }

    IEnumerator<Wait> BarFill()
    {
        var stops = DrawStops(World.Random);
        yield return Wait.Seconds(1.6);
        PercentageBar.Active = true;
        PercentageBar.Scale = new(.6f);
        PercentageBar.AnimateScale(1, .35f).Ease(Ease.BackOut);
        Caption.AnimateAnchoredX(besideBar, .35f).Ease(Ease.CubicOut);
        ShowPercent(0);
        yield return Wait.Seconds(.05);
        for (int i = 0; i < stops.Length; i++)
        {
            StartRoutine(Count(stops[i], i + 1 < stops.Length ? stops[i + 1] : 100));
            yield return Wait.Seconds(SecondsToFill / stops.Length);
        }
        ShowPercent(100);
        yield return Wait.Seconds(SecondsWhenFull);
        OnAnimationCompletes();
    }

    IEnumerator<Wait> Count(int from, int to)
    {
        for (int percent = from; percent < to; percent++)
        {
            ShowPercent(percent);
            yield return Wait.Seconds(SecondsPerCount);
        }
    }

    void ShowPercent(int percent)
    {
        txtPercentage.Text = $"{percent}%";
        PercentageFill.SizeDelta = new Vector2(float.Lerp(LeastWidth, fullWidth, percent / 100f), PercentageFill.SizeDelta.Y);
    }
}
