namespace Pemko.Game.Modes.Balloon.Pop;

/// <summary>
/// What the balloons carry: numbers or letters by chance, and among them the one that is looked for, in a rhythm that no bad luck can spoil. It is on the
/// first balloon, and then on every third and second one in turn.
/// </summary>
public sealed class TargetRhythm(string target, Random random)
{
    const string Vowels = "AEIOU", AmongVowels = "AZEWIQOYUJH", AmongConsonants = "BCDFGHJKLMNPQRSTVWXYZ";
    const int HighestNumber = 10;

    static readonly int[] currentShowAfterList = [3, 2];

    int totalBalloonCount, randomGenaretedBalloonCount, continueSameGenerateCount, indexTemp;
    char LastBalloonLetter;

    bool IsNumber => char.IsAsciiDigit(target[0]);

    public string Next()
    {
        randomGenaretedBalloonCount++;
        bool isDue = randomGenaretedBalloonCount >= currentShowAfterList[indexTemp];
        var drawn = IsNumber ? random.Next(1, HighestNumber + 1).ToString() : DrawLetter().ToString();
        if (isDue)
        {
            randomGenaretedBalloonCount = 0;
            if (drawn == target) continueSameGenerateCount++;
            else (continueSameGenerateCount, indexTemp) = (0, 1 - indexTemp);
        }
        return isDue || ++totalBalloonCount == 1 ? target : drawn;
    }

    /// <summary>Vowels lie among letters that look or sound like them. When luck repeats itself, the letter comes from the other part of the list.</summary>
    char DrawLetter()
    {
        var (letters, split) = Vowels.Contains(target[0]) ? (AmongVowels, 5) : (AmongConsonants, 15);
        int place = random.Next(letters.Length);
        if (continueSameGenerateCount > 2 && letters[place] == LastBalloonLetter) place = place > split ? random.Next(split) : random.Next(split, letters.Length);
        return LastBalloonLetter = letters[place];
    }
}
