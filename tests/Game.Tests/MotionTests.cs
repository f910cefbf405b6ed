using Pemko.Workshop.Skeletons;

namespace Pemko.Game.Tests;

public class MotionTests
{
    [Fact]
    public void Nobody_jumps_from_one_animation_into_the_next() => Assert.Equal("", string.Join("\n", Chains.Check().Where(seam => seam.Jumps).Select(seam => seam.Text)));

    [Fact]
    public void Characters_have_all_animations_that_the_game_asks_for() => Assert.Equal("", string.Join("\n", MissingAnimations.Find()));
}
