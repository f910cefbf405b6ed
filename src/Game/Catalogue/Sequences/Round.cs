using Pemko.Game.Shell;

namespace Pemko.Game.Catalogue.Sequences;

/// <summary>Letters, numbers or modes in the order in which a child meets them, and the place reached. The child's progress keeps it as a text.</summary>
sealed class Round
{
    readonly string doneFlag;
    readonly Preferences stored;

    /// <param name="doneFlag">Remembers for all children of the device that the first, ordered round is over.</param>
    public Round(string text, int place, string doneFlag, Preferences stored) =>
        (Items, Place, this.doneFlag, this.stored) = ([.. text.Split(',', StringSplitOptions.RemoveEmptyEntries)], place, doneFlag, stored);

    public List<string> Items { get; private set; }
    public int Place { get; set; }

    public bool IsOver => Place >= Items.Count;

    public bool IsDone
    {
        get => stored.GetInt(doneFlag) == 1;
        set => stored.SetInt(doneFlag, value ? 1 : 0);
    }

    public string Text => string.Join(',', Items);

    public void Shuffle()
    {
        Items.Shuffle();
        Place = 0;
    }

    /// <summary>Shuffled, from now on for good.</summary>
    public void BeginRandomRound()
    {
        Shuffle();
        IsDone = true;
    }

    public void Renew(IEnumerable<string> items) => (Items, Place) = ([.. items], 0);
}
