using System.Numerics;

namespace Pemko.Game.Garden;

/// <summary>The balloons of a stand. A child pops them, and some time after the last one there are new ones.</summary>
public sealed class Balloons : Component, IPointerDown, IPointerClick
{
    const float UntilNew = 11, Between = .1f, BurstSize = .55f;
    const string Colour = "RelaseImage-";

    SceneObject[] ropes = [], all = [];
    bool hasPopped;

    /// <summary>It is popped by whoever plays here.</summary>
    public SceneObject First { get; set; } = null!;

    Toy Toy => field ??= Object.Need<Toy>();

    /// <summary>When the last one popped.</summary>
    public double LastPop { get; private set; }

    public bool AreLeft => all.Any(balloon => balloon.Active);

    /// <summary>None is left.</summary>
    public event Action? Emptied;

    public void OnPointerDown(PointerData pointer)
    {
        hasPopped = pointer.Hit is { } balloon && all.Contains(balloon) && (balloon != First || Toy.IsActivityFree);
        if (hasPopped) Pop(pointer.Hit!);
    }

    public void OnPointerClick(PointerData pointer)
    {
        if (!hasPopped && pointer.Hit?.GetInParents<CharacterDragControl>() == null) Toy.Answer();      // a friend who plays here has answered
    }

    public void Pop(SceneObject balloon)
    {
        if (!balloon.Active) return;
        var colour = balloon.Need<Picture>().SpriteName[Colour.Length..];
        var burst = World.Effects.Spawn($"balloon blast-{(colour == "turquoise" ? "aquaGreen" : colour)}", Object, Object.FromCanvas(balloon.CanvasMiddle) - Object.LowerLeft - Object.Size / 2);
        burst.Object.Scale = new(BurstSize);
        Sound("Balloonpop");
        (balloon.Active, LastPop) = (false, World.Clock.Now);
        DropRopes();
        if (AreLeft) return;
        CallAfter(UntilNew, Fill);
        Emptied?.Invoke();
    }

    /// <summary>One after the other, quickly.</summary>
    public void PopRest()
    {
        if (IsRunning) StartRoutine(PopAll());
    }

    /// <summary>Brings back those that are missing.</summary>
    public void Fill()
    {
        StopRoutines();
        CancelCall(Fill);
        var missing = ropes.Concat(all).Where(part => !part.Active).ToList();
        if (missing.Count == 0) return;
        World.Effects.Spawn("Balloons_Appear", Object, new Vector2(0, 32));
        Sound("Balloon_Appear_1");
        foreach (var part in missing)
        {
            float size = part.Scale.X;
            (part.Active, part.Scale) = (true, Vector2.Zero);
            part.AnimateScale(size, .5f).Ease(Ease.BackOut);
        }
    }

    protected override void OnCreated()
    {
        ropes = [.. Object.Children.Where(part => part.Name.StartsWith("Rope", StringComparison.Ordinal))];
        all = [.. ropes.SelectMany(rope => rope.Children)];
    }

    /// <summary>The stand is silent as long as nobody sees it.</summary>
    void Sound(string key)
    {
        if (World.View.Shows(Object)) AudioControlNewCC.Instance?.Play(key);
    }

    void DropRopes()
    {
        foreach (var rope in ropes) rope.Active = rope.Children.Any(balloon => balloon is { Active: true, IsGuest: false });
    }

    IEnumerator<Wait> PopAll()
    {
        foreach (var balloon in all)
        {
            if (!balloon.Active) continue;
            yield return Wait.Seconds(Between);
            Pop(balloon);
        }
    }
}
