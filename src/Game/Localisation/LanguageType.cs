namespace Pemko.Game.Localisation;

public enum LanguageType { LTR, RTL }
