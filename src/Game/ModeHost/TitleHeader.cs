namespace Pemko.Game.ModeHost;

/// <summary>The ribbon above the board with what is to be done. It is as wide as its words, up to a point.</summary>
public sealed class TitleHeader : Component
{
    const float SlideSeconds = .5f, Away = 200, Ends = 168, Narrowest = 420, Widest = 700;

    /// <summary>The title is still there when the instruction is repeated. It would leave and come back in the same second.</summary>
    const float UntilRepeated = 2.7f;

    public Label Text { get; set; } = null!;

    /// <summary>The title of the whole activity stays; any other leaves when it was read.</summary>
    public bool Stays { get; set; }

    /// <summary>It has come down once more and is still there.</summary>
    public bool IsRepeating { get; private set; }

    public void Write(string title)
    {
        Text.Text = title;
        Object.SizeDelta = Object.SizeDelta with { X = Math.Clamp(Text.PreferredSize.X + Ends, Narrowest, Widest) };
    }

    /// <summary>The title of a new activity.</summary>
    public void ComeDown()
    {
        PutAway();
        Slide(0, 0).OnComplete(() => Leave(UntilRepeated));
    }

    /// <summary>Shows it again with the repeated instruction.</summary>
    public void Repeat()
    {
        IsRepeating = true;
        if (!Object.Active) PutAway();
        Slide(0, 0).OnComplete(() =>
        {
            if (Stays) CallAfter(1.5f, EndRepeat);
            else Leave(2.5f);
        });
    }

    void PutAway()
    {
        Object.AnchoredPosition = Object.AnchoredPosition with { Y = Away };
        Object.Active = true;
    }

    void Leave(float after)
    {
        if (Stays) return;
        Slide(Away, after).OnComplete(() =>
        {
            Object.Active = false;
            EndRepeat();
        });
    }

    void EndRepeat() => IsRepeating = false;

    Animation Slide(float y, float after)
    {
        Object.KillAnimations();
        return Object.AnimateAnchoredY(y, SlideSeconds).Delay(after).Ease(y == 0 ? Ease.BackOut : Ease.CubicIn);
    }
}
