using Pemko.Engine.Resources.Templates;

namespace Pemko.Game.Home;

/// <summary>Keeps a character that waits from merely standing there: after some quiet passes it does something else, each in turn.</summary>
public sealed class LivelyIdle : Component, IChecked
{
    int passes, turn;

    public string Quiet { get; set; } = "Idle";
    public List<string> Special { get; set; } = [];
    public int QuietPasses { get; set; } = 4;

    /// <summary>Quiet passes that are over at the start, so that the friends don't all move at once.</summary>
    public int Ahead { get; set; }

    Skeleton Skeleton => Object.Need<Skeleton>();

    protected override void OnEnabled()
    {
        passes = Ahead;
        Skeleton.Completed += GoOn;
        Skeleton.Play(Quiet);
    }

    protected override void OnDisabled() => Skeleton.Completed -= GoOn;

    IEnumerable<string> IChecked.FindFaults() =>
        from animation in Special.Prepend(Quiet) where !Skeleton.Has(animation) select $"{Skeleton.Rig} can't do \"{animation}\"";

    void GoOn(string animation)
    {
        bool acts = animation == Quiet && ++passes >= QuietPasses && Special.Count > 0;
        if (acts) passes = 0;
        Skeleton.Play(acts ? Special[turn++ % Special.Count] : Quiet);
    }
}
