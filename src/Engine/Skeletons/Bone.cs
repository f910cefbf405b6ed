using System.Numerics;

namespace Pemko.Engine.Skeletons;

/// <summary>A joint, measured in its parent's frame; angles in degrees clockwise, y down.</summary>
sealed record Bone(string Name, int Parent, Vector2 Joint, float Rotation, float Length, BoneRole Role);

/// <summary>How a bone gets its place; most simply hang on their parent.</summary>
enum BoneRole
{
    Hanging,
    Hips,
    UpperArm,
    Thigh,
    /// <summary>Shin and foot: placed together with the thigh, from the foot up.</summary>
    Leg,
    /// <summary>A thing in a hand: goes where the hand goes, but stands upright.</summary>
    Upright,
}
