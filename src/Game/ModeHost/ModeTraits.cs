namespace Pemko.Game.ModeHost;

/// <summary>What a mode does differently from most others.</summary>
[Flags]
public enum ModeTraits
{
    None,

    /// <summary>The whole strip of check marks is away.</summary>
    NoStrip = 1 << 0,

    /// <summary>The title doesn't come down at the start, only when the instruction is repeated.</summary>
    TitleOnRepeat = 1 << 1,

    /// <summary>No title at all.</summary>
    NoTitle = 1 << 2,

    /// <summary>The title stays above the board for the whole activity.</summary>
    TitleStays = 1 << 3,

    /// <summary>No button that repeats the instruction.</summary>
    NoReplay = 1 << 4,

    /// <summary>The same in every language but English.</summary>
    ReplayInEnglish = 1 << 5,

    /// <summary>The instruction was recorded in English only.</summary>
    SpokenInEnglish = 1 << 6,

    /// <summary>The mode tells the child itself what to do.</summary>
    SpeaksItself = 1 << 7,

    /// <summary>The first board on a device has four pictures, however many were drawn.</summary>
    EasyFirst = 1 << 8,

    /// <summary>Pemko is away, or belongs to the mode.</summary>
    HidesPemko = 1 << 9,

    /// <summary>Pemko doesn't greet the board.</summary>
    NoGreeting = 1 << 10,

    /// <summary>The book covers the way in and out; otherwise Pemko walks on.</summary>
    UnderBook = 1 << 11,

    /// <summary>The hint hand never comes by itself.</summary>
    NoHint = 1 << 12,

    /// <summary>One of the pictures is drawn, and the child is asked for it by name.</summary>
    AsksForPicture = 1 << 13,

    /// <summary>Pemko's joy at the end belongs to the mode.</summary>
    CelebratesItself = 1 << 14,

    /// <summary>A child that hesitates isn't told again what to do.</summary>
    ToldOnce = 1 << 15,

    /// <summary>The board is as large as the screen, and lies below the title.</summary>
    WholeScreen = 1 << 16,

    /// <summary>Of its two questions only English has the first.</summary>
    FirstInEnglish = 1 << 17,

    /// <summary>Things are known by their sound, so it is heard even where sounds are off, and the mode isn't offered there by chance.</summary>
    AsksForSound = 1 << 18,

    /// <summary>Works, but no family is offered it at present.</summary>
    Resting = 1 << 19,

    /// <summary>Offered only in languages whose letters the game has.</summary>
    TeachesLetters = 1 << 20,

    /// <summary>A child who doesn't know it is shown how it goes, also in families without hints.</summary>
    ShownToNew = 1 << 21,

    /// <summary>Next stays away until the next activity comes by itself.</summary>
    NoNext = 1 << 22,

    /// <summary>Solved in a few seconds, as those with a single check mark are.</summary>
    Short = 1 << 23,
}
