namespace Pemko.Game.Catalogue.Layouts;

public enum LayoutType { normal, vertical, horizontal }
