using System.Numerics;
using Pemko.Engine.Skeletons;

namespace Pemko.Workshop.Skeletons;

/// <summary>What an eye would see between two moments of animations, if nothing smoothed it.</summary>
/// <param name="Jump">The farthest way of any part, in units of the character.</param>
/// <param name="Part">The bone that goes it.</param>
/// <param name="Swaps">Slots that change their picture; faces may.</param>
sealed record Seam(float Jump, string Part, string Swaps)
{
    /// <summary>Pemko is 400 tall. What is smaller is lost in the time that one animation takes to take over from another.</summary>
    const float Unseen = 4;

    static readonly string[] faces = ["eyes", "mouth", "brows"];

    public bool IsSeen => Jump > Unseen || Swaps != "";

    public static Seam Between(Rig rig, Clip before, float at, Clip after, float then)
    {
        var (end, start) = (PoseOf(rig, before, at), PoseOf(rig, after, then));
        var (from, to) = (new Joints(rig), new Joints(rig));
        from.Place(end);
        to.Place(start);
        var (jump, part) = Enumerable.Range(0, rig.Bones.Length).Where(bone => rig.Slots.Where((slot, i) => slot.Bone == bone && end.Pictures[i] != Pose.Hidden && start.Pictures[i] != Pose.Hidden).Any())
            .Select(bone => (Way(from[bone], to[bone]), rig.Bones[bone].Name)).Max();
        var swaps = rig.Slots.Where((slot, i) => end.Pictures[i] != start.Pictures[i] && !faces.Contains(slot.Name)).Select(slot => slot.Name);
        if (end.Order != start.Order) swaps = swaps.Append("order");
        return new(jump, part, string.Join(' ', swaps));
    }

    static Pose PoseOf(Rig rig, Clip clip, float time)
    {
        var pose = new Pose(rig);
        clip.Apply(pose, time);
        return pose;
    }

    /// <summary>The joint may stay where it is while the part turns, so a point farther out counts as well.</summary>
    static float Way(in Matrix3x2 from, in Matrix3x2 to)
    {
        var tip = new Vector2(0, 30);
        return Math.Max(Vector2.Distance(from.Translation, to.Translation), Vector2.Distance(Vector2.Transform(tip, from), Vector2.Transform(tip, to)));
    }
}
