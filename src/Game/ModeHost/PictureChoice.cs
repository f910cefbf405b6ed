namespace Pemko.Game.ModeHost;

/// <summary>Which pictures an activity gets from the catalogue.</summary>
public enum PictureChoice
{
    /// <summary>As many of the mode's own pictures as its layout shows.</summary>
    OfMode,

    /// <summary>The mode asks for what it needs.</summary>
    None,

    /// <summary>One for each of four letters.</summary>
    Letters,

    /// <summary>Four letters, and no picture.</summary>
    OnlyLetters,

    /// <summary>One picture and others of another category.</summary>
    OtherCategory,

    /// <summary>Four lengths of one thing.</summary>
    Lengths,

    /// <summary>A picture and the same with something changed.</summary>
    OddOne,

    /// <summary>Each with its opposite.</summary>
    Opposites,

    /// <summary>Everything of the categories that a train can carry.</summary>
    TrainLoad,
}
