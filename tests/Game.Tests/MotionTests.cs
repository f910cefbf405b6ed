using Pemko.Workshop.Skeletons;

namespace Pemko.Game.Tests;

public class MotionTests
{
    [Fact]
    public void Nobody_jumps_from_one_animation_into_the_next() => Assert.Equal("", string.Join("\n", Chains.Check().Where(seam => seam.Jumps).Select(seam => seam.Text)));
}
