namespace Pemko.Engine.Skeletons;

/// <summary>
/// How a character holds itself at one moment: numbers added to the rest pose, a picture for each slot, a drawing order.
/// All in flat arrays, so that poses are filled, blended and copied without allocation.
/// </summary>
sealed class Pose(Rig rig)
{
    public const short Hidden = -1;

    /// <summary>In an animation: whatever the slot shows without it.</summary>
    public const short Usual = -2;

    public readonly float[] Numbers = [.. rig.RestNumbers];
    public readonly short[] Pictures = [.. rig.RestPictures];
    public int Order = rig.RestOrder;

    public void Rest(short[] usual)
    {
        rig.RestNumbers.CopyTo(Numbers, 0);
        usual.CopyTo(Pictures, 0);
        Order = rig.RestOrder;
    }

    public void Take(Pose other)
    {
        other.Numbers.CopyTo(Numbers, 0);
        other.Pictures.CopyTo(Pictures, 0);
        Order = other.Order;
    }

    public float Of(int bone, int channel) => Numbers[bone * Channel.PerBone + channel];

    public float OfBody(int channel) => Numbers[rig.Bones.Length * Channel.PerBone + channel];
}
