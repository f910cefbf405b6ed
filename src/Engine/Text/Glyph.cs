namespace Pemko.Engine.Text;

/// <summary>One drawn sign of a run, with lengths in font sizes (y down). Place is the first character that it stands for.</summary>
readonly record struct Glyph(ushort Id, int Place, float Advance, float X, float Y);
