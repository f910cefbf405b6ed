using Pemko.Game.ModeHost;

namespace Pemko.Game.Modes.Making.IceCream;

/// <summary>One step with its shelf: what lies there, and what it does to the ice cream.</summary>
public abstract class IceCreamStep : Component
{
    const float SlideSeconds = .55f, FromMiddle = 164;

    /// <summary>Where things are brought; none in a step of taps.</summary>
    public SceneObject? Target { get; set; }

    /// <summary>A dashed outline of what belongs there; if nothing is said, it lies in the target.</summary>
    public SceneObject? Shadow { get => field ??= Target?.Find("TargetShadow"); set; }

    /// <summary>How it sounds.</summary>
    public SoundClip? Clip { get; set; }

    /// <summary>What Pemko says in English at the beginning of the step, and when something was done; none: he does anything friendly.</summary>
    public string Says { get; set; } = "";
    public string Praises { get; set; } = "";

    /// <summary>What he does now and then while he waits; empty: as before.</summary>
    public List<string> Waits { get; set; } = [];

    /// <summary>Out of the window, however wide.</summary>
    float Aside => Math.Max(500, World.View.CanvasSize.X / 2 - FromMiddle);

    protected static Mode40_Content Board => Mode40_Content.Instance!;

    protected static ActivityView Host => ActivityView.Instance!;

    /// <summary>What the hint hand takes first.</summary>
    protected SceneObject First => Object.Need("AnsParent_1").Children[^1];

    public virtual void Open()
    {
        Object.Active = true;
        Object.AnchoredPosition = new(Aside, 0);
        Object.AnimateAnchoredX(0, SlideSeconds).Ease(Ease.Settle);
        Offer(true);
        Board.Ask(First, Shadow ?? Target);
    }

    public virtual void Close()
    {
        Offer(false);
        Object.AnimateAnchoredX(Aside, SlideSeconds).Ease(Ease.CubicIn).OnComplete(() => Object.Active = false);
    }

    /// <summary>A thing from the shelf was let go over the ice cream.</summary>
    public virtual IEnumerator<Wait> Use(SceneObject thing) { yield break; }

    /// <summary>The number at the end of its name: which flavour, which syrup.</summary>
    protected static string KindOf(SceneObject thing) => thing.Need<Picture>().SpriteName[^1..];

    /// <summary>The part of the ice cream that this step fills takes things, and shows its outline until something is there.</summary>
    protected void Offer(bool offers)
    {
        if (Target != null) Target.Need<TouchArea>().TakesTouches = offers;
        if (Shadow == null) return;
        if (offers) Shadow.Active = true;
        Shadow.AnimateOpacity(offers ? 1 : 0, .25f);
    }
}
