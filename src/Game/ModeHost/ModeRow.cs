using Pemko.Game.Catalogue.Choosing;
using Pemko.Game.Localisation;

namespace Pemko.Game.ModeHost;

/// <summary>What the game must know of a mode without asking the mode itself.</summary>
/// <param name="Template">Its board in "Prefabs/UIScreens"; several modes may share one.</param>
/// <param name="Ticks">Check marks to fill. 0: the mode says it in its set-up.</param>
/// <param name="Title">Id of the text above the board. None: the title stays as it was.</param>
/// <param name="Instruction">Name of the clip in the voice pack.</param>
public sealed record ModeRow(int Id, string? Template, int Ticks, string? Title, string? Instruction = null, ModeTraits Traits = ModeTraits.None)
{
    const string Icons = "grown-ups/modes/mode-";

    /// <summary>Some modes ask for the biggest one or, as chance will have it, for the smallest one: then these take the place of title and instruction.</summary>
    public (string Title, string Instruction)? Otherwise { get; init; }

    /// <summary>The clip's name in English, where it is another one.</summary>
    public string? InstructionInEnglish { get; init; }

    /// <summary>What grown-ups read in their lists of activities, in the language of the game.</summary>
    public string Name => LocalizationExtention.GetTextFromID($"txtActivity{Id}") is { Length: > 0 } name ? name : LocalizationExtention.GetTextFromID(Title ?? "");

    /// <summary>The small picture beside it, a name for <see cref="Picture.Sprite"/>.</summary>
    public string Icon => World.Current.Resources.Has($"Texture/{Icons}{Id}") ? Icons + Id : "ui/star";

    public PictureChoice Pictures { get; init; }

    /// <summary>What the board asks of its pictures.</summary>
    internal PictureRule Rule { get; init; } = new(4);

    /// <summary>The mode whose list of pictures is used; 0: its own.</summary>
    public int PicturesOf { get; init; }

    /// <summary>Seconds until the instruction is repeated once; 0: it isn't.</summary>
    public float RepeatAfter { get; init; } = 3;

    /// <summary>Seconds before the instruction is spoken for the first time.</summary>
    public float SpeakAfter { get; init; }

    /// <summary>Seconds until the hint hand comes to a child who doesn't know the mode. None: soon where a tap is enough, later where pieces are moved.</summary>
    public float? HintAfter { get; init; }

    /// <summary>The same for a child who knows it.</summary>
    public float HintLater { get; init; } = 20;

    /// <summary>Seconds between the end of the activity and the next one.</summary>
    public float NextSeconds { get; init; } = 8;

    /// <summary>Seconds between Next and the end of the board.</summary>
    public float LeaveSeconds { get; init; } = .5f;

    /// <summary>Right answers after which Pemko cheers. None: as chance will have it, once or twice an activity. Empty: never.</summary>
    public int[]? CheersAfter { get; init; }

    /// <summary>Pemko is away, or belongs to the mode.</summary>
    public bool HidesPemko => Has(ModeTraits.HidesPemko);

    /// <summary>The book covers the way in and out; otherwise Pemko walks on.</summary>
    public bool UnderBook => Has(ModeTraits.UnderBook);

    /// <summary>It brings its own scenery, which is there when the book opens. Other boards come a second after the title.</summary>
    public bool StandsAtOnce => UnderBook && Has(ModeTraits.WholeScreen);

    /// <summary>Seconds until the hint hand comes.</summary>
    /// <param name="isKnown">The child has played the mode before.</param>
    /// <param name="isTap">A tap is all that is to be shown.</param>
    public float HintWait(bool isKnown, bool isTap) => isKnown ? HintLater : HintAfter ?? (isTap ? 2 : 15);

    /// <summary>Solved in a few seconds: two of them in a row are over before the child has come to rest.</summary>
    public bool IsShort => Ticks == 1 || Has(ModeTraits.Short);

    public bool Has(ModeTraits trait) => (Traits & trait) != 0;

    /// <summary>Its board is part of the game, or arrived in a pack.</summary>
    public bool IsThere => Template != null && World.Current.Resources.Has($"Prefabs/UIScreens/{Template}.scene");
}
