namespace Pemko.Engine.Input;

public enum InputKind { PointerDown, PointerMove, PointerUp, PointerCancel, KeyDown, KeyUp, Text, Wheel }
