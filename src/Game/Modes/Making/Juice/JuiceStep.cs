using Pemko.Game.Characters;
using Pemko.Game.ModeHost;

namespace Pemko.Game.Modes.Making.Juice;

/// <summary>A place on Pemko's way to his juice: baskets, trolley, kitchen.</summary>
public abstract class JuiceStep : Component
{
    public Companion Pemko { get; set; } = null!;

    protected static Mode39 Mode => Mode39.Instance!;

    protected static ActivityView Host => ActivityView.Instance!;

    /// <summary>A thing was let go where it belongs; no other one can be taken until this is over.</summary>
    public abstract IEnumerator<Wait> Take(SceneObject thing, SceneObject target);

    /// <summary>It doesn't belong where it was let go.</summary>
    public virtual void Refuse(SceneObject thing) => Pemko.Refuse();

    /// <summary>What the hint hand shows next.</summary>
    protected static void Ask(SceneObject start, SceneObject? end = null) => Host.AskOnly(start, end);
}
