/*
 * Passes axis 1, the height as Room counts axes, to LineLayout.
 */
namespace Pemko.Engine.Layout;

public sealed class VerticalLayout() : LineLayout(1);
