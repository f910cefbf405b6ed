using System.Numerics;
using Pemko.Game.Characters;

namespace Pemko.Game.Modes.Tracing.Colouring;

/// <summary>Above, four forms show which colour belongs to which outline; the child colours six others by their outlines.</summary>
public sealed class Mode47 : ColouringBoard
{
    const int Questions = 4, Answers = 6;

    public SceneObject questionPanel { get; set; } = null!;

    [ResourceName("Texture")]
    public List<string> shapeSprites { get; set; } = [];

    /// <summary>By how many percent the examples of each form are smaller than what is coloured.</summary>
    public List<float> shapeSizePercentages { get; set; } = [];

    public List<Vector2> Places { get; set; } = [];

    public SoundClip? levelCompleteSound { get; set; }

    public override void SetUp()
    {
        var form = World.Random.AnyOf(shapeSprites);
        var (fills, outlines) = ChooseColours();
        for (int i = 0; i < Questions; i++)
        {
            var example = questionPanel.Children[i];
            example.Need<Picture>("Image").Tint = colors[fills[i]];
            Dress(example, form, outlines[i]);
            example.Scale = AnswerClone.Object.Scale * (1 - shapeSizePercentages[shapeSprites.IndexOf(form)] / 100);
            Enter(example, .8f);
        }
        AddSwatches(World.Random.Mix(fills));
        var asked = World.Random.Mix(Enumerable.Range(0, Questions).Concat(World.Random.Mix(Enumerable.Range(0, Questions)).Take(Answers - Questions)));
        foreach (var (question, place) in asked.Zip(Places))
        {
            var shape = AddThing(place, form, colors[fills[question]]).Object;
            Dress(shape, form, outlines[question]);
            Enter(shape, 1.5f);
        }
        BeginHelp();
    }

    /// <summary>A friend looks in.</summary>
    protected override void OnRight(Colourable thing)
    {
        if (RightMatchCount == Answers / 2) LionSpineAnimationController.Instance?.RightMatchAnimationWithoutCharacter();
    }

    public override void LevelCompleteAnimation(SceneObject? lastAnswer, bool isLevelCompleted)
    {
        if (isLevelCompleted) CallAfter(.2f, () => Play(levelCompleteSound));
    }

    void Dress(SceneObject shape, string form, int outline)
    {
        shape.Need<Picture>("Image").Sprite = form;
        (shape.Need<Picture>("Outline").Sprite, shape.Need<Picture>("Outline").Tint) = (form + "-outline", colors[outline]);
    }

    /// <summary>No two forms share a fill or an outline, and none is of one colour.</summary>
    (int[] Fills, int[] Outlines) ChooseColours()
    {
        int[] Any() => [.. World.Random.Mix(Enumerable.Range(0, colors.Count)).Take(Questions)];
        while (true)
            if ((Fills: Any(), Outlines: Any()) is var chosen && !chosen.Fills.Zip(chosen.Outlines).Any(pair => pair.First == pair.Second)) return chosen;
    }
}
