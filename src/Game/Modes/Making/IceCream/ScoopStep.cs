using System.Numerics;

namespace Pemko.Game.Modes.Making.IceCream;

/// <summary>A tap on a tub fills the spoon; the child brings it to the cone, where it turns over and the ball plops down.</summary>
public sealed class ScoopStep : IceCreamStep
{
    static readonly Vector2 aboveTub = new(6, 84), waits = new(106, 120), aboveCone = new(34, 250);

    /// <summary>In the colours of the flavours.</summary>
    static readonly Color[] splashes = [.. new[] { "#ff9dbb", "#fff0c4", "#8a5a3c", "#a6e8cf", "#b49bea", "#ffb649" }.Select(Color.Parse)];

    string selectedItemId = "";

    public SceneObject Ans_Spoon { get; set; } = null!;

    /// <summary>The ball in the spoon.</summary>
    public Picture Ball { get; set; } = null!;

    /// <summary>The spoon goes into the tub.</summary>
    public SoundClip? Scrape { get; set; }

    public override void Open()
    {
        base.Open();
        Board.Ask(First);
    }

    public void OnIceCreamButtonClick(SceneObject tub)
    {
        if (Board.subStepCount is 1 or 3 && Host.AcceptsTouch) StartRoutine(OnSpoonStepCompletion(tub));
    }

    public override IEnumerator<Wait> Use(SceneObject spoon)
    {
        spoon.Bring(Board.ConeContainer, aboveCone, .2f);
        yield return Wait.Seconds(.22);
        spoon.AnimateRotation(118, .22f).Ease(Ease.BackIn);
        yield return Wait.Seconds(.2);
        Shadow!.AnimateOpacity(0, .15f);
        Ball.Object.Scale = Vector2.Zero;
        var ball = Target!.Need("imgTarget");
        ball.Need<Picture>().Sprite = $"modebundle_40/scoops/Cone_{selectedItemId}";
        (ball.Active, ball.Scale, ball.AnchoredPosition) = (true, new(.55f), new(0, 110));
        ball.AnimateScale(1, .22f).Ease(Ease.QuadIn);
        ball.AnimateAnchoredPosition(Vector2.Zero, .22f).Ease(Ease.QuadIn);
        yield return Wait.Seconds(.22);
        Host.Play(Clip);
        Board.Wobble(1.7f);
        World.Effects.Spawn("cream splash", ball, new(0, -50)).Tint = splashes[selectedItemId[0] - '1'];
        spoon.AnimateRotation(0, .3f);
        yield return Wait.Seconds(.35);
        Board.Sparkle(ball);
        Board.Praise();
        PutAway(spoon);
        yield return Wait.Seconds(.4);
        Board.subStepCount = 3;
    }

    IEnumerator<Wait> OnSpoonStepCompletion(SceneObject tub)
    {
        using var rest = Host.Rest();
        Host.DisableHelp();
        Board.subStepCount = 2;
        selectedItemId = KindOf(tub);
        Ball.Sprite = $"modebundle_40/scoops/Spoon_{selectedItemId}";
        var spoon = Ans_Spoon;
        (spoon.Active, spoon.Scale, spoon.Rotation, Ball.Object.Scale) = (true, Vector2.Zero, 0, Vector2.Zero);
        var above = tub.Parent!.AnchoredPosition + aboveTub;
        spoon.AnchoredPosition = above + new Vector2(0, 40);
        spoon.AnimateScale(1, .25f).Ease(Ease.BackOut);
        yield return Wait.Seconds(.25);
        spoon.AnimateAnchoredPosition(above - new Vector2(0, 22), .2f).Ease(Ease.QuadIn);
        spoon.AnimateRotation(-28, .2f);
        yield return Wait.Seconds(.2);
        foreach (var other in Object.GetInChildren<Button>()) other.Object.Parent!.Need("Light").AnimateOpacity(other.Object == tub ? 1 : 0, .3f);
        Host.Play(Scrape);
        tub.PunchScale(new(.09f, -.11f), .5f, 5);
        spoon.AnimateRotation(0, .35f);
        Ball.Object.AnimateScale(1, .35f).Ease(Ease.BackOut);
        yield return Wait.Seconds(.3);
        spoon.AnimateAnchoredPosition(waits, .4f).Ease(Ease.CubicInOut);
        yield return Wait.Seconds(.4);
        Shadow!.Need<Group>().Opacity = 0;      // the outline goes, and the ball shows faintly
        Shadow.Need<Picture>().Sprite = $"modebundle_40/scoops/Cone_{selectedItemId}";
        Shadow.AnimateOpacity(.5f, .25f);
        Board.Ask(spoon, Shadow);
    }

    /// <summary>The empty spoon waits unseen for the next tub.</summary>
    void PutAway(SceneObject spoon)
    {
        spoon.SetParent(Object, keepPlace: true);
        spoon.AnimateAnchoredPosition(waits + new Vector2(60, 0), .3f);
        spoon.AnimateScale(0, .3f).Ease(Ease.BackIn).OnComplete(() =>
        {
            (spoon.Active, spoon.Name) = (false, nameof(Ans_Spoon));
            spoon.Need<Group>().TakesTouches = true;
        });
    }
}
