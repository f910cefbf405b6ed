using System.Numerics;

namespace Pemko.Engine.Skeletons;

/// <summary>A joint, measured in its parent's frame; angles in degrees clockwise, y down.</summary>
sealed record Bone(string Name, int Parent, Vector2 Joint, float Rotation, float Length, BoneRole Role);
