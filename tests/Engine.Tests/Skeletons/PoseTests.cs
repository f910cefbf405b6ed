namespace Pemko.Engine.Tests.Skeletons;

public sealed class PoseTests : IDisposable
{
    readonly PuppetWorld world = new();

    [Fact]
    public void A_motion_that_leads_back_to_its_beginning_holds_that_pose_when_it_is_played_once()
    {
        world.Puppet.Play("sway");
        world.Run(1.5);
        var place = world.Puppet.PlaceOf("head")!.Value;
        Assert.Equal(-8, MathF.Atan2(place.M12, place.M11) * 180 / MathF.PI, .01f);
    }

    public void Dispose() => world.Dispose();
}
