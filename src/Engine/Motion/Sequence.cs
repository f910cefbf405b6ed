/*
 * Leads its parts by its own progress: Show turns that back into seconds and seeks each part to
 * its time since its own start. Add marks each part, so that the Animator drops it from its list
 * and doesn't move it twice. Delay, loops and completion come from Animation and rest on the
 * Length that the parts add up to.
 */
using Pemko.Engine.Scene;

namespace Pemko.Engine.Motion;

/// <summary>Animations one after the other or side by side, without a frame lost between them.</summary>
public sealed class Sequence : Animation
{
    readonly List<(double At, Animation Animation)> parts = [];
    double latest, shown;

    internal Sequence(SceneObject target) : base(target) { }

    /// <summary>Begins when everything so far is over.</summary>
    public Sequence Then(Animation next) => Add(next, Length);

    /// <summary>Begins together with the one added last.</summary>
    public Sequence With(Animation next) => Add(next, latest);

    public Sequence Wait(float seconds)
    {
        latest = Length += Finite(seconds);
        return this;
    }

    public Sequence Call(Action action) => Then(new Sequence(Object).OnComplete(action));

    internal override IEnumerable<Animation> All() => parts.SelectMany(p => p.Animation.All()).Prepend(this);

    Sequence Add(Animation next, double at)
    {
        if (double.IsInfinity(next.TotalLength)) throw new ArgumentException("An endless animation can't be part of a sequence: nothing after it would begin");
        next.IsPart = true;
        parts.Add((latest = at, next));
        // A part of 2 s with one of 3 s beside it gives 3, where the next Then begins.
        Length = Math.Max(Length, at + next.TotalLength);
        return this;
    }

    private protected override void Show(double progress)
    {
        double at = progress * Length;
        bool back = at < shown;
        shown = at;
        // On the way back later parts go first, so the earliest writes a shared value last.
        for (int i = 0; i < parts.Count && !IsOver; i++)
        {
            var (from, part) = parts[back ? ^(i + 1) : i];
            part.Seek(at - from);
        }
    }

    private protected override void Rewind()
    {
        // Backwards, so that the earliest start value of a shared property is written last and
        // read by the next pass.
        for (int i = parts.Count - 1; i >= 0; i--) parts[i].Animation.Reset();
        shown = 0;
    }
}
