using System.Numerics;
using Pemko.Game.Characters;

namespace Pemko.Game.Modes.Tracing.Colouring;

/// <summary>Eight of a kind look to the left or to the right; each side has its colour, as the two above show.</summary>
public sealed class Mode50 : ColouringBoard
{
    const int Fewest = 3, Most = 5;

    /// <summary>The friends cheer after every third one.</summary>
    const int BetweenCheers = 3;

    /// <summary>One boy in twelve takes these for the same colour.</summary>
    static readonly string[][] alike = [["Green", "Red"], ["Green", "Orange"], ["Green", "Yellow"], ["Pink", "Blue"]];

    public Picture Question_Left { get; set; } = null!;
    public Picture Question_Right { get; set; } = null!;

    /// <summary>All look to the left.</summary>
    [ResourceName("Texture")]
    public List<string> CategorySprites { get; set; } = [];

    /// <summary>What each of them is heard doing when it has its colour.</summary>
    public List<SoundClip> Noises { get; set; } = [];

    public List<Vector2> AnswerPositions { get; set; } = [];

    protected override bool HandTakesColour => true;

    public override void SetUp()
    {
        var kind = World.Random.AnyOf(CategorySprites);
        var chosen = ChooseColours();
        var (left, right) = World.Random.Next(2) == 0 ? (chosen[0], chosen[1]) : (chosen[1], chosen[0]);
        Question_Left.Sprite = Question_Right.Sprite = kind;
        (Question_Left.Tint, Question_Right.Tint) = (colors[left], colors[right]);
        AddSwatches(chosen);
        int toLeft = World.Random.Next(Fewest, Most + 1);
        foreach (var (place, number) in AnswerPositions.Zip(World.Random.Mix(Enumerable.Range(0, AnswerPositions.Count))))
        {
            bool isLeft = number < toLeft;
            var thing = AddThing(place, kind, colors[isLeft ? left : right]).Object;
            thing.Name = $"Answer_{number}_{(isLeft ? "Left" : "Right")}";
            thing.Need("Image").Scale = new(isLeft ? 1 : -1, 1);
            Enter(thing, 0);
        }
        BeginHelp();
        Host.MarkHelped();
        CallAfter(1, Greet);
    }

    /// <summary>It hops to where it looks.</summary>
    protected override void OnRight(Colourable thing)
    {
        thing.Object.PunchPosition(new(-26 * thing.Object.Need("Image").Scale.X, 12), .6f, 3);
        Play(Noises[CategorySprites.FindIndex(kind => kind.EndsWith('/' + Question_Left.SpriteName))]);
        if (RightMatchCount % BetweenCheers == 0) LionSpineAnimationController.Instance?.RightMatchAnimation(true);
    }

    protected override void OnWrong() => LionSpineAnimationController.Instance?.WrongAnimationCall();

    int[] ChooseColours()
    {
        while (true)
        {
            int[] chosen = [.. World.Random.Mix(Enumerable.Range(0, colors.Count)).Take(2)];
            if (!alike.Any(pair => chosen.All(colour => pair.Contains(Names[colour])))) return chosen;
        }
    }
}
