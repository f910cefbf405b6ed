namespace Pemko.Engine.Text;

/// <summary>Automatic: as the language runs, or the text's first letter.</summary>
public enum TextDirection { Automatic, LeftToRight, RightToLeft }
