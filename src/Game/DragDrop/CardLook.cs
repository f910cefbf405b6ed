namespace Pemko.Game.DragDrop;

public enum CardLook { Rest, Picked, Right, Wrong, Target }
