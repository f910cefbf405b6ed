using HarfBuzzSharp;

namespace Pemko.Engine.Text;

/// <summary>A stretch of text that one font draws in one direction.</summary>
readonly record struct TextRun(int Start, int End, byte Level, Script Script, FontFace Font);
