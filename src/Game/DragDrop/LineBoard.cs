namespace Pemko.Game.DragDrop;

/// <summary>Two columns of blocks, and the ribbon that joins a block of one with its partner in the other. Modes fill the blocks and give them their values.</summary>
public sealed class LineBoard : Component
{
    static readonly (Color Tone, Color Edge)[] colours =
        [.. new[] { ("#ff5f57", "#d43b45"), ("#2fa8dc", "#1d86b8"), ("#9a6fe6", "#7449c0"), ("#ff9a3d", "#e2761c") }.Select(c => (Color.Parse(c.Item1), Color.Parse(c.Item2)))];

    /// <summary>Of a line that begins at a picture opposite coloured letters or numbers: it must not point to one of them. The frame of the picked card has it.</summary>
    internal static readonly Color Neutral = Color.Parse("#ffc93c");

    public SceneObject QuestionBlock { get; set; } = null!;
    public SceneObject AnswerBlock { get; set; } = null!;

    /// <summary>There is one line at a time.</summary>
    public Ribbon Line { get; set; } = null!;

    /// <summary>Lines between partners stay until the board goes, and the next one may begin at once. Else they only show for a while what belongs together.</summary>
    public bool KeepsLines { get; set; }

    /// <summary>The effect on two blocks that don't belong together.</summary>
    public string WrongEffect { get; set; } = "countMatch_wrong";

    /// <summary>The text on a matched block grows by this.</summary>
    public float MatchedTextScale { get; set; } = 1;

    public IReadOnlyList<SceneObject> Questions => QuestionBlock.Children;
    public IReadOnlyList<SceneObject> Answers => AnswerBlock.Children;

    /// <summary>The line stays, and another one waits for the next pair.</summary>
    internal void Keep()
    {
        var next = Line.Object.Copy();
        (next.Active, next.SiblingIndex) = (false, Line.Object.SiblingIndex);
        Line = next.Need<Ribbon>();
    }

    /// <summary>Each row has a colour for its letter and for the line that begins there.</summary>
    public static (Color Tone, Color Edge) ColourOf(SceneObject block) =>
        block.Get<LineBlock>()?.LineColour is { } own ? (own, own * new Color(.8f, .8f, .8f)) : colours[block.SiblingIndex % colours.Length];
}
