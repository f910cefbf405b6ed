namespace Pemko.Game.ModeHost;

/// <summary>The strip of check marks below the board: one for each right answer. It is as long as it has marks.</summary>
public sealed class CheckMarks : Component
{
    const string Mark = "Content_", Empty = "Correct_No", Ticked = "Correct_Yes";
    const float Around = 30, Step = 46;

    int Room => Object.Children.Count(c => c.Name.StartsWith(Mark, StringComparison.Ordinal));

    public void Show(int count)
    {
        for (int next = Room + 1; next <= count; next++) World.Templates.Create("Prefabs/Boards/CheckMark", Object).Name = Mark + next;
        Object.SizeDelta = Object.SizeDelta with { X = 2 * Around + count * Step - 8 };
        for (int i = 1; i <= Room; i++)
        {
            var mark = Object.Find(Mark + i)!;
            mark.Active = i <= count;
            mark.AnchoredPosition = mark.AnchoredPosition with { X = (i - (count + 1) / 2f) * Step };
        }
    }

    public void Clear()
    {
        for (int i = 1; i <= Room; i++) Set(Object.Find(Mark + i)!, false);
    }

    /// <summary>Ticks one mark, counted from 1. False: it was ticked already.</summary>
    public bool Tick(int number)
    {
        if (Object.Find(Mark + number) is not { } mark || mark.Find(Ticked) is not { Active: false } tick) return false;
        Set(mark, true);
        tick.Scale = new(.3f);
        tick.AnimateScale(1, .45f).Ease(Ease.BackOut);
        return true;
    }

    static void Set(SceneObject mark, bool ticked) => (mark.Find(Empty)!.Active, mark.Find(Ticked)!.Active) = (!ticked, ticked);
}
