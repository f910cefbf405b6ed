using Pemko.Engine.Skeletons;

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

    [Fact]
    public void Eyes_blink_now_and_then_but_not_when_they_have_just_opened()
    {
        var rig = world.World.Service<SkeletonLibrary>().Find("puppet")!;
        var (life, joints, pose) = (new Life(rig, new Random(1)), new Joints(rig), new Pose(rig));
        int Blinks(string eyes, float seconds)
        {
            int closed = 0;
            for (int frame = 0; frame < seconds * 60; frame++)
            {
                pose.Rest(rig.RestPictures);
                pose.Pictures[rig.FindSlot("eyes")] = rig.FindPicture(eyes);
                life.Add(pose, joints, 1 / 60f, default, null, false);
                if (pose.Pictures[rig.FindSlot("eyes")] == rig.FindPicture("eyes-closed")) closed++;
            }
            return closed;
        }

        Assert.InRange(Blinks("eyes-open", 7), 6, 18);
        for (int i = 0; i < 20; i++)
        {
            Blinks("eyes-closed", .7f);
            Assert.Equal(0, Blinks("eyes-open", .8f));
        }
    }

    public void Dispose() => world.Dispose();
}
