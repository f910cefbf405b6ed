using Pemko.Game.Catalogue.Choosing;
using Pemko.Game.Shell;
using static Pemko.Game.ModeHost.ModeTraits;

namespace Pemko.Game.ModeHost;

/// <summary>
/// All modes by their id. What differs between two of them is a word in this table or a method of the mode, never a question for its number somewhere else.
/// </summary>
public static class ModeTable
{
    /// <summary>Pemko is away, and the book covers the change.</summary>
    const ModeTraits Apart = HidesPemko | UnderBook | NoStrip | TitleOnRepeat;

    /// <summary>The whole screen is full of balloons, and the mode does everything itself.</summary>
    const ModeTraits Sky = WholeScreen | NoStrip | NoTitle | NoReplay | NoHint | NoGreeting | CelebratesItself;

    /// <summary>Stands for a fun activity; which one it is <c>FunActivities</c> knows.</summary>
    public const int Fun = -1;

    const float Never = float.PositiveInfinity;

    static readonly PictureRule One = new(1);

    static readonly Dictionary<int, ModeRow> rows = new ModeRow[]
    {
        new(1, "Mode1_3", 4, "txt_mode1", "Match the pictures", TeachesLetters) { Pictures = PictureChoice.Letters },
        new(2, "Mode2_5_7", 1, "txt_mode2", "Select the biggest one", TitleStays | EasyFirst) { Otherwise = ("txt_mode2_1", "Select the smallest one"), Rule = One },
        new(3, "Mode1_3", 4, "txt_mode3", "Match the letters", TeachesLetters) { Pictures = PictureChoice.OnlyLetters },
        new(4, "Mode4", 4, "txt_mode4", "Count the numbers"),
        new(5, "Mode2_5_7", 1, "txt_mode5", "Select the different one", TitleStays | EasyFirst) { Rule = new(2) },
        new(6, "Mode6", 4, "txt_mode6", "Complete the pictures", EasyFirst) { Rule = new(0, Accepts: Fitting.CanBeHalved) },
        new(7, "Mode2_5_7", 1, "txt_mode7", "Select the longest one", TitleStays | EasyFirst)
            { Otherwise = ("txt_mode7_1", "Select the shortest one"), Pictures = PictureChoice.Lengths, Rule = One },
        new(8, "Mode8", 3, "txt_mode8_1", "Fill missing alphabates", FirstInEnglish) { Otherwise = ("txt_mode8", "Fill missing numbers") },
        new(9, "Mode9", 1, "txt_mode9", "Which one has more", TitleStays) { Otherwise = ("txt_mode9_1", "Which one has less"), Rule = One },
        new(10, "Mode10", 4, "txt_mode10", "Count a match"),
        new(11, "Mode11", 4, "txt_mode11", "Match opposites") { Pictures = PictureChoice.Opposites },
        new(12, "Mode12", 2, "txt_mode12", "Complete the pattern", TitleStays | EasyFirst | Short) { Rule = new(5) },
        new(13, "Mode13", 4, "txt_mode13", "Match the shapes") { SpeakAfter = 1.5f, Rule = new(5, Accepts: Fitting.TakeNewShape) },
        new(14, "Mode14", 4, "txt_mode14", "Fill the shapes", EasyFirst) { Rule = new(0, Accepts: Fitting.TakeNewPiece) },
        new(15, "Mode15", 4, "txt_mode15", "Match the colours") { Rule = new(4, TakesRecent: true, Fitting.TakeNewColour) },
        new(16, "Mode16", 4, "txt_mode16", "Sort colors", EasyFirst) { Rule = new(0, TakesRecent: true, Fitting.TakeOneOfThreeColours) },
        new(17, "Mode17", 6, "txt_mode17", "Match the pictures") { Rule = new(0) },
        new(18, "Mode2_5_7", 1, "txt_mode18", "Select the different one", TitleStays | EasyFirst)
            { Pictures = PictureChoice.OtherCategory, Rule = new(0, Accepts: Fitting.HasUsableCategory) },
        new(19, "Mode19", 0, null, null, Sky) { Pictures = PictureChoice.None, RepeatAfter = 0 },
        new(20, "Mode11", 4, "txt_mode20", "Match patterns") { Rule = One },
        new(21, "Mode2_5_7", 1, "txt_mode21", "Select the different one", TitleStays | EasyFirst) { Pictures = PictureChoice.OddOne, Rule = One },
        new(22, "Mode1_3", 4, "Match_Animals_Babies", "Match animals with their babies"),
        new(23, "Mode2_5_7", 1, "txt_mode23", null, TitleStays | AsksForPicture) { Rule = new(0, Accepts: Fitting.HasNameAndVoice) },
        new(24, "Mode19", 0, null, null, Sky | TeachesLetters) { Pictures = PictureChoice.None, RepeatAfter = 0 },
        new(25, "Mode25", 0, "txt_mode25", "solve_puzzle", NoStrip | ShownToNew | Short) { InstructionInEnglish = "solve_puzzle_en", HintAfter = 1, Rule = One },
        new(26, "Mode2_5_7", 1, "Guess_the_Vehicle", "what_is_this", TitleStays | EasyFirst | AsksForPicture | AsksForSound)
            { InstructionInEnglish = "what_is_this_en", RepeatAfter = 8, Rule = new(0) },
        new(27, "Mode11", 4, "txt_mode6", "Complete the pictures") { PicturesOf = 6 },
        new(28, "Mode28", 3, "txt_mode6", "Complete the pictures", NoStrip) { Rule = One },
        new(29, "Mode29", 5, "txt_mode29", "Aecending Order", NoStrip | Resting) { Pictures = PictureChoice.None },
        new(34, "Mode34", 0, "txt_mode34", "Trace the path", NoStrip | ReplayInEnglish | SpokenInEnglish) { Pictures = PictureChoice.None },
        new(35, "Mode35", 3, "txt_mode35", null, Apart | NoReplay) { Pictures = PictureChoice.None, CheersAfter = [] },
        new(36, "Mode36", 4, "txt_mode36", "Find the Difference", ReplayInEnglish | SpokenInEnglish) { Pictures = PictureChoice.None, CheersAfter = [1, 3] },
        new(37, "Mode37", 4, "txt_mode37", "Feed them healthy food", Apart | WholeScreen | ReplayInEnglish | SpokenInEnglish)
            { Pictures = PictureChoice.None, CheersAfter = [] },
        new(38, "Mode38", 3, "txt_mode17", "Match the pictures", Apart | WholeScreen) { Pictures = PictureChoice.TrainLoad, LeaveSeconds = 3, CheersAfter = [] },
        new(39, "Mode39", 0, "txt_mode39", null, Apart | WholeScreen | NoTitle | SpeaksItself | ReplayInEnglish | SpokenInEnglish) { Pictures = PictureChoice.None, HintAfter = 2 },
        new(40, "Mode40", 0, "txt_mode40", null, Apart | WholeScreen | SpeaksItself | NoReplay | NoNext) { Pictures = PictureChoice.None, HintAfter = 1.5f, RepeatAfter = 0 },
        new(41, "Mode41", 3, "txt_mode41", null, Apart | WholeScreen | NoTitle | SpeaksItself | ReplayInEnglish | SpokenInEnglish) { Pictures = PictureChoice.None },
        new(42, "Mode42", 3, "txt_mode42", null, Apart | WholeScreen | SpeaksItself) { Pictures = PictureChoice.None, HintAfter = 3.9f },
        new(43, "Mode43", 3, "txt_mode43", null, NoStrip | SpeaksItself | ReplayInEnglish) { Pictures = PictureChoice.None, CheersAfter = [1, 2] },
        new(44, "Mode44", 2, "txt_mode43", null, NoStrip | TitleOnRepeat | SpeaksItself | ReplayInEnglish | Short) { Pictures = PictureChoice.None, CheersAfter = [1], HintAfter = 3.5f },
        new(45, "Mode45", 3, "txt_mode45", null, Apart | NoReplay | WholeScreen) { Pictures = PictureChoice.None, HintAfter = 2, HintLater = Never },
        new(46, "Mode46", 3, "txt_mode46", null, Apart | SpeaksItself | WholeScreen) { Pictures = PictureChoice.None, NextSeconds = 3.5f, HintAfter = 1.5f, HintLater = 15 },
        new(47, "Mode47", 6, "txt_mode47", null, Apart | NoReplay) { Pictures = PictureChoice.None, NextSeconds = 3.5f, HintAfter = 3.5f, HintLater = 10.5f },
        new(48, "Mode48", 2, "txt_mode48", null, NoStrip | NoTitle | NoGreeting | UnderBook | SpeaksItself | ReplayInEnglish | SpokenInEnglish | Short)
            { Pictures = PictureChoice.None, NextSeconds = 3.5f, HintAfter = 3, HintLater = 10 },
        new(49, "Mode49", 6, "txt_mode49", null, Apart | WholeScreen | SpeaksItself | ReplayInEnglish | SpokenInEnglish) { Pictures = PictureChoice.None, HintAfter = 2 },
        new(50, "Mode50", 8, "txt_mode50", "Fill_the_colors_as_per_the_directions_2", NoStrip | TitleOnRepeat | UnderBook | ReplayInEnglish | SpokenInEnglish | ToldOnce)
            { Pictures = PictureChoice.None, NextSeconds = 3.5f, HintAfter = 3.5f, HintLater = 12 },
    }.ToDictionary(row => row.Id);

    /// <summary>Balloons, fireworks and pop-it boards: whichever has its turn.</summary>
    static readonly ModeRow fun = new(Fun, null, 0, null, null, Apart | WholeScreen | NoTitle | NoReplay | NoHint) { Pictures = PictureChoice.None, RepeatAfter = 0, HintAfter = 1 };

    /// <summary>Stands for ids without a mode of their own.</summary>
    static readonly ModeRow none = new(0, null, 0, null, null, NoStrip | NoTitle | NoGreeting | NoHint) { Pictures = PictureChoice.None, RepeatAfter = 0 };

    public static IEnumerable<ModeRow> All => rows.Values;

    /// <summary>All that families can choose from, in the order in which they are listed.</summary>
    public static IEnumerable<ModeRow> Offered => All.Where(row => !row.Has(Resting));

    /// <summary>The one that is being played, or was played last.</summary>
    public static ModeRow Current => Of(GameUIController.Instance.modeId);

    public static ModeRow Of(int modeId) => modeId == Fun ? fun : rows.GetValueOrDefault(modeId) ?? none with { Id = modeId };
}
