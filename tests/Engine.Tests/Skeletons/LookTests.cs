using System.Numerics;
using Pemko.Engine.Scene;
using Pemko.Engine.Skeletons;
using Pemko.Engine.Sound;

namespace Pemko.Engine.Tests.Skeletons;

public sealed class LookTests : IDisposable
{
    const string Smile = "#ff0000", Frown = "#0000ff", Closed = "#000000", Small = "#00ff00", Wide = "#ffff00";
    const int Head = 50, MouthX = 14, FaceX = -6;

    readonly PuppetWorld world = new();

    [Fact]
    public void The_game_may_put_pictures_over_those_of_skin_and_animation()
    {
        Assert.Equal(Smile, world.ColorAt(FaceX, Head));
        world.Puppet.Skin = "angry";
        world.Run(.1);
        Assert.Equal(Frown, world.ColorAt(FaceX, Head));
        world.Puppet.Show("face", "wide");
        Assert.Equal(Wide, world.ColorAt(FaceX, Head));
        world.Puppet.Show("face", "");
        Assert.Equal("#ffffff", world.ColorAt(FaceX, Head));
        world.Puppet.Show("face", null);
        Assert.Equal(Frown, world.ColorAt(FaceX, Head));
        world.Puppet.Show("face", "tears");
        Assert.Equal(1, world.World.Log.Errors);
    }

    [Fact]
    public void A_lost_picture_is_reported_and_the_rest_of_the_character_is_seen()
    {
        world.Puppet.Rig = "torn";
        world.Run(.1);
        Assert.Equal(Smile, world.ColorAt(0, 0));
        Assert.Equal(1, world.World.Log.Errors);
    }

    [Fact]
    public void Several_copies_differ_in_side_size_and_opacity_and_a_faded_one_shows_no_joints()
    {
        var copy = world.Puppet.Object.Copy().Get<Skeleton>()!;
        (copy.Object.AnchoredPosition, copy.Object.Scale, copy.Mirror, copy.Opacity) = (new(0, -80), new(2), true, .5f);
        world.Run(.1);
        Assert.Equal(Closed, world.ColorAt(MouthX, Head));
        Assert.Equal("#ff7f7f", world.ColorAt(14, 20));          // twice as large, mouth to the left
        Assert.Equal("#7f7f7f", world.ColorAt(-10, 20));         // where the mouth lies over the face
        Assert.Equal("#7f7f7f", world.ColorAt(-30, 20));
    }

    [Fact]
    public void The_mouth_opens_with_the_loudness_of_the_voice()
    {
        var voice = new Voice();
        world.Puppet.Voice = voice;
        foreach (var (loudness, mouth) in new[] { (0f, Closed), (.2f, Small), (.9f, Wide), (0f, Closed) })
        {
            voice.Loudness = loudness;
            world.Run(.05);
            Assert.Equal(mouth, world.ColorAt(MouthX, Head));
        }
    }

    [Fact]
    public void What_is_fixed_to_a_bone_follows_it_and_stays_readable_when_the_character_turns_round()
    {
        var letter = new SceneObject("Letter", world.Puppet.Object).Add<SkeletonAttachment>();
        (letter.Bone, letter.Offset) = ("head", new(10, 0));
        world.Puppet.Mirror = true;
        world.Puppet.Play("look");
        world.Run(.5);
        Assert.True(Vector2.Distance(new(0, 50), letter.Object.CanvasPosition) < .01f, $"{letter.Object.CanvasPosition}");
        Assert.Equal(Vector2.One, letter.Object.Scale);
    }

    sealed class Voice : ILoudness
    {
        public float Loudness { get; set; }

        public float LoudnessIn(float ahead) => Loudness;
    }

    public void Dispose() => world.Dispose();
}
