using System.Numerics;

namespace Pemko.Engine.Skeletons;

/// <summary>A place on a bone for one picture at a time.</summary>
sealed record Slot(string Name, int Bone, short Picture, Vector2 Offset, bool Flip);
