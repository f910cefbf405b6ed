namespace Pemko.Engine.Layout;

public enum Corner { UpperLeft, UpperRight, LowerLeft, LowerRight }
