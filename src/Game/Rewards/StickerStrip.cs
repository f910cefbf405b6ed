using Pemko.Game.Shell;

namespace Pemko.Game.Rewards;

/// <summary>The stickers that a child may take, side by side. Two arrows move them along.</summary>
public sealed class StickerStrip : Component
{
    const float Pitch = 122, MovedAtFirst = -400;
    const float Up = -226, Away = -560, PartOfPage = .8f;

    const int InOneFrame = 4;

    /// <summary>The friends' adventures: a few new ones lie in front.</summary>
    const int FirstAdventure = 77, AdventuresInFront = 4;

    StickerDropZone? board;

    /// <summary>Holds the stickers, and is moved.</summary>
    public SceneObject stickerParent { get; set; } = null!;

    public Button btnNext { get; set; } = null!;
    public Button btnPrevious { get; set; } = null!;
    public SoundSource Source { get; set; } = null!;
    public SoundClip? Rises { get; set; }

    /// <summary>The child looks for more.</summary>
    public event Action? Turned;

    /// <summary>The first one that can be seen whole.</summary>
    public SceneObject? FirstSeen => stickerParent.Children.FirstOrDefault(sticker => sticker.AnchoredPosition.X + Place > Pitch / 2);

    float View => stickerParent.Parent!.Size.X;
    float LastPlace => MathF.Min(0, View - stickerParent.Size.X);
    float Place => stickerParent.AnchoredPosition.X;

    /// <summary>Who collects finds something new at once: what the child has already lies behind.</summary>
    /// <param name="names">those that are offered, in any order</param>
    public void Fill(IEnumerable<int> names, IReadOnlySet<int> owned, StickerDropZone board)
    {
        this.board = board;
        var shuffled = names.ToList();
        shuffled.Shuffle();
        var adventures = shuffled.Where(name => name >= FirstAdventure && !owned.Contains(name)).Take(AdventuresInFront).ToList();
        stickerParent.SizeDelta = new(shuffled.Count * Pitch, 0);
        StartRoutine(Create([.. adventures, .. shuffled.Except(adventures).OrderBy(owned.Contains)], board));
    }

    /// <summary>A few in each frame: nobody sees them yet, but a halt would be seen.</summary>
    IEnumerator<Wait> Create(List<int> names, StickerDropZone board)
    {
        for (int i = 0; i < names.Count; i++)
        {
            var sticker = World.Templates.Create("Prefabs/Rewards/Sticker", stickerParent);
            (sticker.Name, sticker.Need<Picture>().Sprite, sticker.Need<Draggable>().Board) = ($"{names[i]}", $"stickers/{names[i]}", board);
            sticker.AnchoredPosition = new((i + .5f) * Pitch, 0);
            if (i % InOneFrame == 0) yield return Wait.Frame;
        }
        World.Prepare(stickerParent);
    }

    /// <summary>Comes up and moves along once, so that the child sees that there are more.</summary>
    public IEnumerator<Wait> Rise()
    {
        Source.PlayOneShot(Rises);
        stickerParent.AnchoredPosition = new(MovedAtFirst, 0);
        Object.AnimateAnchoredY(Up, .8f).Ease(Ease.BackOut);
        yield return Wait.Seconds(.8);
        yield return Move(0, 1.5f);
    }

    public void Sink() => Object.AnimateAnchoredY(Away, .5f).Ease(Ease.BackIn).OnComplete(() => Object.Active = false);

    public void OnNextButtonClick(SceneObject thisTransform) => Turn(thisTransform, -1);

    public void OnPreviousButtonClick(SceneObject thisTransform) => Turn(thisTransform, 1);

    protected override void OnStarted()
    {
        Object.AnchoredPosition = new(Object.AnchoredPosition.X, Away);
        UpdateArrows();
    }

    /// <summary>Not while a sticker hangs on another finger: its gap would go out of view. A hand that only rests on one gives way.</summary>
    void Turn(SceneObject arrow, int way)
    {
        World.Pointers.LetGoResting();
        if (board?.Held.Exists() == true) return;
        if (this.AnswerPress(arrow, () => Move(Math.Clamp(Place + way * PartOfPage * View, LastPlace, 0), .4f), after: .1f)) Turned?.Invoke();
    }

    Wait Move(float to, float seconds)
    {
        stickerParent.KillAnimations();
        stickerParent.AnimateAnchoredX(to, seconds).Ease(Ease.CubicOut).OnComplete(UpdateArrows);
        return Wait.Seconds(seconds);
    }

    void UpdateArrows()
    {
        Allow(btnPrevious, Place < 0);
        Allow(btnNext, Place > LastPlace);
    }

    static void Allow(Button arrow, bool usable)
    {
        arrow.Interactable = usable;
        arrow.Object.AnimateOpacity(usable ? 1 : 0, .2f);
    }
}
