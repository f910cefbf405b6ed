using Pemko.Engine.StateMachines;
using Pemko.Game.ModeHost;

namespace Pemko.Game.Modes;

/// <summary>How the pieces of every board come and go.</summary>
static class BoardMotion
{
    /// <summary>Pieces wait until their tray is there.</summary>
    internal const float BeforePieces = .6f;

    const float Before = .3f, Between = .1f, InSeconds = .5f, OutSeconds = .3f, HopSeconds = .5f;

    /// <summary>One after the other they pop up.</summary>
    internal static IEnumerator<Wait> PopIn(IReadOnlyList<SceneObject> pieces, float before = Before)
    {
        yield return Wait.Seconds(before);
        foreach (var piece in pieces)
        {
            piece.AnimateScale(1, InSeconds).Delay(Between).Ease(Ease.BackOut);
            yield return Wait.Seconds(Between);
        }
    }

    /// <summary>All shrink away together.</summary>
    internal static IEnumerator<Wait> PopOut(IEnumerable<SceneObject> pieces)
    {
        foreach (var piece in pieces)
        {
            piece.KillAnimations();
            piece.AnimateScale(0, OutSeconds).Ease(Ease.BackIn);
        }
        yield return Wait.Seconds(OutSeconds);
    }

    /// <summary>It hops once.</summary>
    internal static void Hop(SceneObject piece) => piece.PunchPosition(new(0, 16), HopSeconds, 4);

    /// <summary>They hop one after the other, or in groups, each time with the next higher note.</summary>
    internal static IEnumerator<Wait> HopInTurn(IEnumerable<IReadOnlyList<SceneObject>> groups, float between)
    {
        int note = 0;
        foreach (var group in groups)
        {
            ActivityView.Instance!.Play(World.Current.Sounds.Find($"effects/count-{++note}"));
            foreach (var piece in group) Hop(piece);
            yield return Wait.Seconds(between);
        }
    }

    /// <summary>A right answer goes on being glad.</summary>
    internal static void BeGlad(SceneObject picture) => picture.Add<StateMachine>().Clips = "idle_anim";
}
