using System.Numerics;

namespace Pemko.Engine.Skeletons;

/// <summary>
/// What is seen of a figure. One that stands quietly breathes by less than a pixel a frame, and drawing it is nearly all that a quiet screen costs: then every
/// second frame shows it as the last one did.
/// </summary>
sealed class Stance(Rig rig)
{
    readonly Matrix3x2[] joints = new Matrix3x2[rig.Bones.Length];
    readonly short[] pictures = new short[rig.Slots.Length];
    int order = -1;
    long takenIn;

    public Rig Rig => rig;

    /// <summary>Two that are the same look the same.</summary>
    public int Version { get; private set; }

    /// <summary>The slots from back to front.</summary>
    public short[] Order => rig.Orders[order];

    /// <summary>Where a bone lies, in units of the character.</summary>
    public ref readonly Matrix3x2 Joint(int bone) => ref joints[bone];

    /// <summary>What a slot shows, negative for nothing.</summary>
    public short Picture(int slot) => pictures[slot];

    /// <param name="pixelScale">Pixels a unit of the character.</param>
    /// <param name="pair">Of frames.</param>
    public void Take(Pose pose, Joints places, float pixelScale, long pair)
    {
        if (pair == takenIn && !HasChanged(pose, places, 1 / pixelScale)) return;
        for (int i = 0; i < joints.Length; i++) joints[i] = places[i];
        pose.Pictures.CopyTo(pictures, 0);
        (order, takenIn) = (pose.Order, pair);
        Version++;
    }

    bool HasChanged(Pose pose, Joints places, float pixel)
    {
        if (order != pose.Order || !pictures.AsSpan().SequenceEqual(pose.Pictures)) return true;
        for (int i = 0; i < pictures.Length; i++)
            if (pictures[i] >= 0 && HasMoved(rig.Slots[i], rig.Pictures[pictures[i]], places[rig.Slots[i].Bone] - joints[rig.Slots[i].Bone], pixel)) return true;
        return false;
    }

    /// <summary>Whether a corner of the picture did.</summary>
    /// <param name="way">That of its bone.</param>
    static bool HasMoved(in Slot slot, RigPicture picture, in Matrix3x2 way, float pixel)
    {
        var half = new Vector2(picture.Size.Width, picture.Size.Height) / 2;
        var middle = half - new Vector2(picture.Pivot.X, picture.Pivot.Y);
        middle = slot.Offset + (slot.Flip ? middle with { X = -middle.X } : middle);
        var (x, y) = (new Vector2(way.M11, way.M12), new Vector2(way.M21, way.M22));
        var far = Vector2.Abs(middle.X * x + middle.Y * y + way.Translation) + half.X * Vector2.Abs(x) + half.Y * Vector2.Abs(y);
        return far.X >= pixel || far.Y >= pixel;
    }
}
