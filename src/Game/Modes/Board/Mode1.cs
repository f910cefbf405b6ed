using Pemko.Game.Catalogue;
using Pemko.Game.DragDrop;
using Pemko.Game.ModeHost;
using Pemko.Game.Packs;
using Pemko.Game.Shell;

namespace Pemko.Game.Modes.Board;

/// <summary>Lines lead from letters to what begins with them, from capitals to small letters, or from animals to their babies.</summary>
public sealed class Mode1 : LineMode
{
    const int MostShuffles = 11;

    /// <summary>What four letters below each other must never spell.</summary>
    static readonly string[] badWords =
    [
        "dumb", "fuck", "sex", "sexy", "hate", "butt", "cunt", "slur", "shit", "ass", "damn", "hell", "dick", "slut", "twat", "crap", "rape",
    ];

    static CSVDataReader Catalogue => CSVDataReader.Instance!;

    public override void SetUp()
    {
        if (Row.Id == 1) SetUpUIForMode1();
        else if (Row.Id == 3) SetUpUIForMode3();
        else SetUpUIForMode22();
    }

    /// <summary>A letter, and a picture whose name begins with it.</summary>
    void SetUpUIForMode1()
    {
        var pictures = Activity.modeSpriteList;
        PutInOrder(pictures, ActivityModel.IdOf);
        AvoidBadWords(pictures, ActivityModel.IdOf);
        bool capitals = IsFirstBoard() || World.Random.Next(2) == 1;
        Join(pictures, picture => ActivityModel.IdOf(picture).ToLowerInvariant(),
            (block, picture) => ShowText(block, InCase(ActivityModel.IdOf(picture)[..1], capitals), LineBoard.ColourOf(block).Tone),
            (block, picture) =>
            {
                ShowPicture(block, picture);
                block.Need<LineBlock>().LineColour = LineBoard.Neutral;
            });
    }

    /// <summary>A letter, and the same in the other case and in the same colour.</summary>
    void SetUpUIForMode3()
    {
        var letters = Catalogue.GetAlphabetId_new(Row.Id);
        PutInOrder(letters, letter => letter);
        AvoidBadWords(letters, letter => letter);
        bool capitals = IsFirstBoard() || World.Random.Next(2) == 1;
        Board.MatchedTextScale = 1.3f;
        var colours = letters.Zip(Board.Questions, (letter, block) => (letter, LineBoard.ColourOf(block).Tone)).ToDictionary();
        Join(letters, letter => letter,
            (block, letter) => ShowText(block, InCase(letter, capitals), colours[letter]),
            (block, letter) => ShowText(block, InCase(letter, !capitals), colours[letter]),
            order => AvoidBadWords(order, letter => letter));
    }

    /// <summary>An animal, and its young one.</summary>
    void SetUpUIForMode22() => Join(Activity.modeSpriteList, null,
        (block, picture) => ShowPicture(block, picture, null),
        (block, picture) => ShowPicture(block, BabyOf(picture) ?? picture, null));

    string? BabyOf(string picture) =>
        SpriteGetter.Instance.GetSprite(Row.Id, ActivityModel.IdOf(picture).Split('_')[0] + "_baby", SpriteGetter.Folder, ".png");

    /// <summary>The first child of a device meets the letters in the order of the alphabet.</summary>
    void PutInOrder(List<string> items, Func<string, string> name)
    {
        var done = $"isallalphabetdone_Mode{Row.Id}";
        if (World.Preferences.GetInt(done) == 1) items.Shuffle();
        else items.Sort((one, other) => string.CompareOrdinal(name(one), name(other)));
        World.Preferences.SetInt(done, 1);
    }

    /// <summary>It shows capitals; later ones show what chance brings.</summary>
    bool IsFirstBoard()
    {
        var known = $"IsFirstTime_Mode{Row.Id}";
        bool first = World.Preferences.GetInt(known) == 0;
        World.Preferences.SetInt(known, 1);
        return first;
    }

    /// <summary>Four letters below each other can be read as a word.</summary>
    static void AvoidBadWords(List<string> items, Func<string, string> name)
    {
        for (int i = 0; i < MostShuffles; i++)
        {
            var word = string.Concat(items.Select(item => name(item)[..1])).ToLowerInvariant();
            if (!badWords.Contains(word)) return;
            items.Shuffle();
        }
    }

    static string InCase(string letter, bool capital) => capital ? letter.ToUpperInvariant() : letter.ToLowerInvariant();
}
