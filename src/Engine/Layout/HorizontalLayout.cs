namespace Pemko.Engine.Layout;

public sealed class HorizontalLayout() : LineLayout(0);
