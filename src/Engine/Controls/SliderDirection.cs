namespace Pemko.Engine.Controls;

/// <summary>From the lowest value to the highest.</summary>
public enum SliderDirection { LeftToRight, RightToLeft, BottomToTop, TopToBottom }
