namespace Pemko.Game.Shell;

/// <summary>Something rests as long as anybody wants it to: each takes a hold and disposes it, and when the last one has let go it goes on.</summary>
/// <param name="changed">The first one came, or the last one went.</param>
sealed class Holds(Action? changed = null)
{
    readonly List<Hold> all = [];

    internal bool Any => all.Count > 0;

    internal IDisposable Take(string who = "")
    {
        var hold = new Hold(this, who);
        all.Add(hold);
        if (all.Count == 1) changed?.Invoke();
        return hold;
    }

    /// <summary>For the stage: who holds it.</summary>
    public override string ToString() => string.Join(" ", all);

    void End(Hold hold)
    {
        if (all.Remove(hold) && !Any) changed?.Invoke();
    }

    sealed class Hold(Holds holds, string who) : IDisposable
    {
        public void Dispose() => holds.End(this);

        public override string ToString() => who;
    }
}
