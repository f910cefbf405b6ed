namespace Pemko.Game.Modes.Making.IceCream;

/// <summary>From an empty stand to an empty cone.</summary>
public enum IceCreamModeSteps { None, Cone, ConeColor, IceCream, Syrup, WhippedCream, Sprinkal, Fruits, ToppingSticks, ToppingWafer, Eating }
