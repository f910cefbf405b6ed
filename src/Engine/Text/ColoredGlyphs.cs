using Pemko.Engine.Drawing;
using SkiaSharp;

namespace Pemko.Engine.Text;

/// <summary>All placed glyphs of a text that share a colour tag, or that have none.</summary>
readonly record struct ColoredGlyphs(SKTextBlob Shapes, Color? Color);
