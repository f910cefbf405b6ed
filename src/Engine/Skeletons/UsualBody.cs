using System.Numerics;

namespace Pemko.Engine.Skeletons;

/// <summary>The body for which the clips are made, in units of a character; others take smaller steps, or lift their hands less high.</summary>
/// <param name="Hips">Their height over the ground.</param>
/// <param name="Face">How high it lies over the shoulders.</param>
/// <param name="Shadow">Half its width and height, for one who stands on the ground.</param>
sealed record UsualBody(float Hips, float Face, Vector2 Shadow);
