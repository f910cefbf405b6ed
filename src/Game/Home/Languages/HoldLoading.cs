using Pemko.Game.Shell;

namespace Pemko.Game.Home.Languages;

/// <summary>A ring that fills up while a finger holds a button, and a countdown in it. Let go too early, it stays a moment, so that one sees what was asked.</summary>
public sealed class HoldLoading : Component
{
    const float SecondsAfterRelease = 1.5f, BeforeFirst = .2f;

    float held;
    float? released;

    public Picture Loading2 { get; set; } = null!;
    public Label Number { get; set; } = null!;

    /// <summary>Seconds for which the button is to be held.</summary>
    public float Delay { get; set; } = 3.5f;

    public Action? Done { get; set; }

    /// <summary>The number that stands when the finger leaves stays, at its full size.</summary>
    public void OnUpEvent()
    {
        if (released != null) return;
        released = held;
        Number.Object.KillAnimations();
        Number.Object.Scale = new(1);
    }

    protected override void OnStarted()
    {
        Object.Need<Group>().AnimateOpacity(1, .2f);
        StartRoutine(Count());
        StartRoutine(Hold());
    }

    IEnumerator<Wait> Hold()
    {
        using (InputController.Instance.Hold())
        {
            while (held < Delay && !(held > released + SecondsAfterRelease))
            {
                held += World.Clock.Delta;
                Loading2.FillAmount = held / Delay;
                yield return Wait.Frame;
            }
        }
        if (released == null) Done?.Invoke();
        Object.Need<Group>().AnimateOpacity(0, released == null ? .5f : .2f).OnComplete(Object.Destroy);
    }

    IEnumerator<Wait> Count()
    {
        yield return Wait.Seconds(BeforeFirst);
        for (int number = 3; number > 0 && released == null; number--)
        {
            Number.Text = $"{number}";
            Number.Object.AnimateScale(1, .4f).Ease(Ease.BackOut);
            yield return Wait.Seconds(.8);
            if (released == null) Number.Object.AnimateScale(0, .1f).Ease(Ease.Linear);
            yield return Wait.Seconds(.2);
        }
    }
}
