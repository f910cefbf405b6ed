namespace Pemko.Engine.Text;

/// <summary>Whether a line may begin at a character: never, only where a word is wider than the line, gladly, or always.</summary>
enum LineBreak : byte { Never, IfNeeded, Good, Must }
