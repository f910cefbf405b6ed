namespace Pemko.Game.Garden.Toys;

/// <summary>A toy on which clips simply follow each other: all of it stands in its template.</summary>
public sealed class ChainToy : Toy
{
    public override Status Activity { get; set; }

    /// <summary>What he does on it, one after the other.</summary>
    public List<string> Clips { get; set; } = [];

    /// <summary>Only one of the clips, chosen at random.</summary>
    public bool IsOneOf { get; set; }

    /// <summary>How he leaps off, and what he does then.</summary>
    public List<string> Off { get; set; } = ["Toy_Garden/Happy_Jumping_Half_2"];

    /// <summary>Seconds of the leap until his feet leave the toy.</summary>
    public float LeapsAfter { get; set; } = .1f;

    /// <summary>Parts that his clips bring along.</summary>
    public List<SceneObject> Hides { get; set; } = [];

    /// <summary>What is heard over and over as long as he is on it.</summary>
    public string Loop { get; set; } = "";

    /// <summary>What is heard meanwhile instead of the garden's own tune.</summary>
    public string Tune { get; set; } = "";

    /// <summary>What he cries at the moments of his clips that have no words of their own.</summary>
    public string Cry { get; set; } = "Play_Audio";

    protected override IEnumerable<string> Ride()
    {
        foreach (var part in Hides) part.Active = false;
        if (Hides.Count > 0) Put(Seat);         // at once: what he brings along can't fall out of a child's hand
        using (Loop == "" ? null : Sounds.Loop(Friend, Loop))
        using (Tune == "" ? null : Sounds.Tune(Friend, Tune))
            foreach (var clip in IsOneOf ? [World.Random.AnyOf(Clips)] : Clips) yield return clip;
        Restore();
        Move();
        yield return JumpOff(Off[0], LeapsAfter);
        foreach (var clip in Off.Skip(1)) yield return clip;
    }

    protected internal override void OnMoment(string name) => Friend.Say(name == "Play_Audio" ? Cry : name);

    protected override void Restore()
    {
        foreach (var part in Hides) part.Active = true;
    }
}
