using SkiaSharp;

namespace Pemko.Engine.Skeletons;

/// <summary>A picture that slots can show. The pivot is the joint, from the top left corner.</summary>
/// <param name="IsOwn">A part of the character itself, not one of the things that everybody can hold.</param>
sealed record RigPicture(string Name, string File, SKPoint Pivot, SKSize Size, bool IsOwn);
