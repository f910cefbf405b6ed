using Pemko.Engine.StateMachines;
using Pemko.Game.Characters;
using Pemko.Game.ModeHost;

namespace Pemko.Game.Modes.Story;

/// <summary>
/// A step of a story: a little stage with a friend and what he needs. At rest it stands still in its last pose. The friend's animations lead: the step is over
/// when the last of them has ended, and what stands around moves along in the clip of the same length ("story-1-1" and so on).
/// </summary>
public sealed class StoryCard : Component, IPointerClick, IDrag
{
    const string Sounds = "modebundle_40/", Folder = "Sequence/";

    Performance? performance;

    /// <summary>None where only things move.</summary>
    public Skeleton? Actor { get; set; }
    public StateMachine Things { get; set; } = null!;

    /// <summary>Somebody who is there as well.</summary>
    public Skeleton? Helper { get; set; }

    /// <summary>The light that goes over the card when its step begins.</summary>
    public Picture Flash { get; set; } = null!;

    /// <summary>What the friend does, in this order.</summary>
    public List<string> Acts { get; set; } = [];

    /// <summary>The pose in which he stops.</summary>
    public string Still { get; set; } = "";

    public bool IsActing { get; private set; }

    static Mode41? Board => ActivityView.Instance?.Mode as Mode41;

    protected override void OnEnabled()
    {
        if (Actor == null) return;
        performance ??= new(Actor);
        Actor.Happened += OnHappened;
        Rest();
    }

    protected override void OnDisabled()
    {
        IsActing = false;
        if (Actor != null) Actor.Happened -= OnHappened;
    }

    public void Act()
    {
        IsActing = true;
        Flash.KillAnimations();
        Flash.Opacity = 1;
        Flash.AnimateOpacity(0, .25f).Delay(.25f);
        Flash.Object.Scale = new(.9f);
        Flash.Object.AnimateScale(1.15f, .5f).Ease(Ease.QuadOut);
        Things.Play("Play");
        performance?.Begin(Step());
    }

    /// <summary>Breaks off whatever is going on here.</summary>
    public void Rest()
    {
        IsActing = false;
        Flash.KillAnimations();
        Flash.Opacity = 0;
        Things.PlayAtOnce("Rest");
        performance?.Begin([Still]);
    }

    /// <summary>Called by the clip of a step without a friend.</summary>
    public void OnStepOver() => IsActing = false;

    /// <summary>Called by clips: what the other one does, before he stands there again.</summary>
    public void Help(string animation)
    {
        Helper!.Play(animation);
        Helper.Queue(Helper.Idle, loop: true);
    }

    /// <summary>Called by clips: things have sounds, too.</summary>
    public void Sound(string clip) => ActivityView.Instance?.Play(World.Sounds.Find(clip));

    public void OnPointerClick(PointerData pointer) => Board?.Preview(this);

    void IDrag.OnBeginDrag(PointerData pointer) => Board?.EndPreview();

    void IDrag.OnDrag(PointerData pointer) { }

    void IDrag.OnEndDrag(PointerData pointer) { }

    IEnumerable<string> Step()
    {
        foreach (string act in Acts) yield return act;
        IsActing = false;
        yield return Still;
    }

    void OnHappened(string name)
    {
        if (IsActing) Sound(Sounds + name.Replace(Folder, "", StringComparison.Ordinal));
    }
}
