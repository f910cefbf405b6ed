namespace Pemko.Engine.Text;

/// <summary>Automatic: as the first letter runs.</summary>
public enum TextDirection { Automatic, LeftToRight, RightToLeft }
