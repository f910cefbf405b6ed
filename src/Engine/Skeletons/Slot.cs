using System.Numerics;
using SkiaSharp;

namespace Pemko.Engine.Skeletons;

/// <summary>A place on a bone for one picture at a time.</summary>
sealed record Slot(string Name, int Bone, short Picture, Vector2 Offset, bool Flip);

/// <summary>A picture that slots can show. The pivot is the joint, from the top left corner.</summary>
/// <param name="IsOwn">A part of the character itself, not one of the things that everybody can hold.</param>
sealed record RigPicture(string Name, string File, SKPoint Pivot, SKSize Size, bool IsOwn);
