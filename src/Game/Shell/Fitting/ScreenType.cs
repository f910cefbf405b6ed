namespace Pemko.Game.Shell.Fitting;

/// <summary>Shapes of screens from square to very wide. Layouts keep a place or a size for each.</summary>
public enum ScreenType { BelowExtraTallFold6, ExtraTallFold6, ExtraTall, Tall, NormalTall, Normal, Wide, ExtraWide }
