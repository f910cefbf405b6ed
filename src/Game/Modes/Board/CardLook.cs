namespace Pemko.Game.Modes.Board;

public enum CardLook { Rest, Picked, Right, Wrong, Target }
