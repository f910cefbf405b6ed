namespace Pemko.Engine.Text;

/// <summary>One rendered line: its characters in the text without tags, spaces at the end left out, and its width at font size 1.</summary>
public readonly record struct TextLine(int Start, int Length, float Width);
