using Pemko.Engine.StateMachines;

namespace Pemko.Game.Garden.Toys;

/// <summary>A toy on which clips simply follow each other: all of it stands in its template.</summary>
public sealed class ChainToy : Toy
{
    public override Status Activity { get; set; }

    /// <summary>What he does on it, one after the other.</summary>
    public List<string> Clips { get; set; } = [];

    /// <summary>Parts that his clips bring along.</summary>
    public List<SceneObject> Hides { get; set; } = [];

    /// <summary>What the toy itself does meanwhile.</summary>
    public string Motion { get; set; } = "";

    /// <summary>How he leaps off.</summary>
    public string Off { get; set; } = "Toy_Garden/Happy_Jumping_Half_2";

    /// <summary>The effect with which hidden parts come back.</summary>
    public string? Returns { get; set; }

    protected override IEnumerable<string> Ride()
    {
        foreach (var part in Hides) part.Active = false;
        if (Motion != "") Get<StateMachine>()?.Play(Motion);
        foreach (var clip in Clips) yield return clip;
        yield return JumpOff(Off);
    }

    protected override void Restore()
    {
        if (Motion != "" && Get<StateMachine>() is { Data: { } data } machine) machine.Play(data.Start.Name);
        foreach (var part in Hides) BringBack(part, Returns);
    }
}
