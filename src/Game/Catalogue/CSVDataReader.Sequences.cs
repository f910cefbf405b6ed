using Pemko.Game.Catalogue.Sequences;
using Pemko.Game.Shell;

namespace Pemko.Game.Catalogue;

/// <summary>Letters, numbers and modes, one after the other.</summary>
public sealed partial class CSVDataReader
{
    const int LettersOfBoard = 4;

    /// <summary>A board of numbers goes on this far behind its first one.</summary>
    const int NumbersAfterFirst = 5;

    const string DoneMode1 = "isallalphabetdone_Mode1", DoneMode3 = "isallalphabetdone_Mode3", DoneMode8 = "isallalphabetdone_Mode8";
    const string DoneNumbers = "isallnumberdone_Mode8";

    public List<string> alphabetList { get; } = [.. "ABCDEFGHIJKLMNOPQRSTUVWXYZ".Select(letter => letter.ToString())];

    /// <summary>A row of six letters begins with one of these.</summary>
    public List<string> alphabetList_mode8 { get; } = [.. "ABCDEFGHIJKLMNOPQRSTU".Select(letter => letter.ToString())];

    /// <summary>The numbers with which a row can begin.</summary>
    public List<string> numberList { get; } = [];

    public List<string> randomModeIdList { get; private set; } = [];

    /// <summary>The highest number that children of this device meet.</summary>
    public int numberCountLimit { get; set; } = 15;

    IEnumerable<string> Numbers => Enumerable.Range(1, numberCountLimit - NumbersAfterFirst).Select(number => number.ToString());

    /// <summary>The next mode of a shuffled round of all modes, whether they are on offer or not.</summary>
    public int GetModeId_New()
    {
        if (Progress is not { } progress) return 0;
        if (progress.CurentModeIndex >= randomModeIdList.Count)
        {
            randomModeIdList.Shuffle();
            (progress.ModeIdSequnce, progress.CurentModeIndex) = (string.Join(',', randomModeIdList), 0);
        }
        var id = int.Parse(progress.ModeIdSequnce.Split(',')[progress.CurentModeIndex++]);
        SaveProgress();
        return id;
    }

    /// <summary>The four letters of a board of mode 1 or 3: neighbours in the alphabet until the first round is over, then any four.</summary>
    public List<string> GetAlphabetId_new(int modeId) => TakeLetters(modeId, letters => LettersInOrder(letters) ?? LettersAtRandom(letters));

    /// <summary>From now on mode 1 or 3 has its letters by chance.</summary>
    internal void ShuffleLetters(int modeId) => TakeLetters(modeId, letters =>
    {
        letters.BeginRandomRound();
        return [];
    });

    List<string> TakeLetters(int modeId, Func<Round, List<string>> take)
    {
        if (Progress is not { } progress || modeId is not (1 or 3)) return [];
        var letters = modeId == 1 ? new Round(progress.mode1alphabetId, progress.mode1Index, DoneMode1, Stored)
            : new Round(progress.mode3alphabetId, progress.mode3Index, DoneMode3, Stored);
        var result = take(letters);
        if (modeId == 1) (progress.mode1alphabetId, progress.mode1Index) = (letters.Text, letters.Place);
        else (progress.mode3alphabetId, progress.mode3Index) = (letters.Text, letters.Place);
        SaveProgress();
        return result;
    }

    /// <summary>The letter or number with which a row of mode 8 begins.</summary>
    public string GetAlphabetAndNumberId_new(int modeId, bool Isnumeric)
    {
        if (Progress is not { } progress || Walk(modeId) == null) return "";
        var values = Isnumeric ? new Round(progress.NumberData, progress.mode8NumberDataIndex, DoneNumbers, Stored)
            : new Round(progress.mode8alphabetId, progress.mode8AlphabetIndex, DoneMode8, Stored);
        var value = NextValue(values, Isnumeric ? numberList : alphabetList_mode8);
        if (Isnumeric) (progress.NumberData, progress.mode8NumberDataIndex) = (values.Text, values.Place);
        else (progress.mode8alphabetId, progress.mode8AlphabetIndex) = (values.Text, values.Place);
        SaveProgress();
        return value;
    }

    /// <summary>The family chose another highest number.</summary>
    public void UpdateNumberValue()
    {
        numberList.Clear();
        numberList.AddRange(Numbers);
        numberList.Shuffle();
        if (Progress is { } progress) (progress.NumberData, progress.mode8NumberDataIndex) = (string.Join(',', numberList), 0);
    }

    /// <summary>None when the ordered round is over.</summary>
    List<string>? LettersInOrder(Round letters)
    {
        if (letters.IsDone) return null;
        var start = letters.Items.Skip(letters.Place).Select(letter => alphabetList.IndexOf(letter.ToUpperInvariant())).FirstOrDefault(HasFollowers, -1);
        if (start < 0) return null;
        letters.Shuffle();
        return alphabetList.GetRange(start, LettersOfBoard);
    }

    bool HasFollowers(int letter) => letter >= 0 && letter + LettersOfBoard <= alphabetList.Count;

    List<string> LettersAtRandom(Round letters)
    {
        if (letters.Items.Distinct().Count() < LettersOfBoard) letters.Renew(alphabetList);
        if (!letters.IsDone) letters.Place = letters.Items.Count;
        var result = new List<string>();
        while (result.Count < LettersOfBoard)
        {
            if (letters.IsOver) letters.BeginRandomRound();
            var letter = letters.Items[letters.Place++];
            if (!result.Contains(letter)) result.Add(letter);
        }
        return result;
    }

    /// <summary>
    /// Only the very first value comes from the ordered sequence. When the device offers others than before, a new round begins with these, whichever child plays.
    /// </summary>
    string NextValue(Round values, List<string> offered)
    {
        if (!offered.ToHashSet().SetEquals(values.Items))
        {
            values.Renew(offered);
            if (values.IsDone) values.Shuffle();
        }
        if (values.IsOver)
        {
            values.Renew(offered);
            values.BeginRandomRound();
        }
        var value = values.Items[values.Place++];
        if (!values.IsDone) values.BeginRandomRound();
        return value;
    }

    /// <summary>New pictures have come: all sequences begin anew, in order for those who haven't met everything yet.</summary>
    void BeginSequences(bool inOrder)
    {
        if (!inOrder)
        {
            modeIdList.Shuffle();
            alphabetList.Shuffle();
        }
        var progress = Progress!;
        randomModeIdList = [.. modeIdList.Select(id => id.ToString())];
        progress.ModeIdSequnce = string.Join(',', randomModeIdList);
        progress.mode1alphabetId = SequenceOf(alphabetList, DoneMode1);
        progress.mode3alphabetId = SequenceOf(alphabetList, DoneMode3);
        progress.mode8alphabetId = SequenceOf(alphabetList_mode8, DoneMode8);
        if (Stored.GetInt(DoneNumbers) == 1) numberList.Shuffle();
        progress.NumberData = string.Join(',', numberList);
        alphabetList.Sort(StringComparer.Ordinal);
        alphabetList_mode8.Sort(StringComparer.Ordinal);
    }

    string SequenceOf(List<string> letters, string doneFlag)
    {
        if (Stored.GetInt(doneFlag) == 1) letters.Shuffle();
        else letters.Sort(StringComparer.Ordinal);
        return string.Join(',', letters);
    }
}
