using Pemko.Engine.Motion;

namespace Pemko.Engine.Tests.Motion;

public class EaseTests
{
    public static TheoryData<Ease> All => [.. Enum.GetValues<Ease>()];

    [Theory, MemberData(nameof(All))]
    public void Every_ease_starts_at_0_ends_at_1_and_makes_no_jump_on_the_way(Ease ease)
    {
        Assert.Equal((0f, 1f), (ease.At(0), ease.At(1)));
        if (ease == Ease.Hold) return;
        for (int i = 0; i < 1000; i++)
            Assert.InRange(MathF.Abs(ease.At((i + 1) / 1000f) - ease.At(i / 1000f)), 0, .04f);
    }

    [Theory]
    [InlineData("sine-in-out", Ease.SineInOut)]
    [InlineData("settle", Ease.Settle)]
    [InlineData("2", null)]
    [InlineData("wobbly", null)]
    public void Data_files_name_eases_in_small_letters(string name, Ease? expected) =>
        Assert.Equal(expected, Eases.TryParse(name, out var ease) ? ease : null);

    [Theory]
    [InlineData(-1, 10)]
    [InlineData(1, 10)]
    [InlineData(2, 20)]
    [InlineData(3, 30)]
    [InlineData(9, 30)]
    public void A_curve_stands_still_outside_its_keys(float time, float expected) =>
        Assert.Equal(expected, new ValueCurve(new(1, 10), new(3, 30, Ease.Linear)).At(time), .001f);
}
