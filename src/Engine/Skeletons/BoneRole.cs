namespace Pemko.Engine.Skeletons;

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
