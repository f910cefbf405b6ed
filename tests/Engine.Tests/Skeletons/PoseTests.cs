using System.Numerics;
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
        Assert.Equal(-8, Turn("head"), .01f);
    }

    [Fact]
    public void An_animation_that_is_cut_short_goes_over_into_the_next_without_a_jump_and_clearing_keeps_the_pose()
    {
        world.Puppet.Play("nod");
        world.Run(.5);
        float last = Turn("head"), hastiest = 0;
        Assert.Equal(-40, last, .01f);
        world.Puppet.Play("look");
        for (int frame = 0; frame < 30; frame++)
        {
            world.Run(1 / 60.0);
            (last, hastiest) = (Turn("head"), Math.Max(hastiest, Math.Abs(Turn("head") - last)));
        }
        Assert.Equal(0, last, .01f);
        Assert.InRange(hastiest, 1, 12);

        world.Puppet.Play("nod");
        world.Run(.5);
        world.Puppet.Clear();
        world.Run(1);
        Assert.Equal(-40, Turn("head"), .01f);
    }

    [Fact]
    public void A_tail_swings_when_the_character_is_carried_and_comes_to_rest()
    {
        float most = 0;
        for (int frame = 0; frame < 20; frame++)
        {
            world.Puppet.Object.AnchoredPosition += new Vector2(8, 0);
            world.Run(1 / 60.0);
            most = Math.Max(most, Math.Abs(Turn("tail")));
        }
        Assert.InRange(most, 10, 60);
        world.Run(3);
        Assert.Equal(0, Turn("tail"), .1f);
    }

    [Fact]
    public void Eyes_blink_now_and_then_but_not_when_they_have_just_opened()
    {
        var rig = world.World.Skeletons.Find("puppet")!;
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

    [Fact]
    public void Who_watches_a_character_does_not_change_the_game()
    {
        world.Run(10);
        Assert.Equal(new Random(1).Next(), world.World.Random.Next());
    }

    /// <summary>Degrees counter-clockwise, as objects count.</summary>
    float Turn(string bone)
    {
        var place = world.Puppet.PlaceOf(bone)!.Value;
        return MathF.Atan2(place.M12, place.M11) * 180 / MathF.PI;
    }

    public void Dispose() => world.Dispose();
}
