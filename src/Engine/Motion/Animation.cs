using Pemko.Engine.Scene;
using Pemko.Engine.Time;

namespace Pemko.Engine.Motion;

/// <summary>
/// Something that runs for a while and then is over: a value on its way, or a sequence of such. It begins as soon as it
/// is made; the methods that say how return the animation itself, so that they follow in the same line.
/// Started at game time T, it is complete in the first frame whose time has reached T + delay + duration. An animation
/// whose target is gone ends without a word, and none but a push is stopped by another one on the same value.
/// </summary>
public abstract class Animation
{
    Action? onStart, onComplete;
    Ease ease;
    ValueCurve? curve;
    double delay, elapsed, shownAt = double.NaN;
    int passes = 1, pass;
    bool backAndForth, onlyWhileShown, begun, complete, killed;

    private protected Animation(object target)
    {
        Component = target as Component;
        Object = Component?.Object ?? (SceneObject)target;
    }

    internal SceneObject Object { get; }

    /// <summary>The component that is moved, if it is not the object itself.</summary>
    internal Component? Component { get; }

    internal string? Id { get; private set; }

    /// <summary>The game time from which it counts; pauses push it on.</summary>
    internal double Since { get; set; }

    /// <summary>A part of a sequence is moved by the sequence alone.</summary>
    internal bool IsPart { get; set; }

    /// <summary>The seconds of one pass.</summary>
    internal double Length { get; private protected set; }

    internal double TotalLength => delay + (passes > 0 ? Length * passes : double.PositiveInfinity);

    public bool IsPaused { get; private set; }

    /// <summary>Complete, killed, or without a target.</summary>
    public bool IsOver => complete || killed;

    private protected bool IsMoving => begun && !IsOver;

    /// <summary>Waits before the start; only then the start value is read.</summary>
    public Animation Delay(float seconds) { delay = Finite(seconds); return this; }

    public Animation Ease(Ease ease) { this.ease = ease; return this; }

    /// <summary>A course of its own: 0 is the start value, 1 the end value, over a time from 0 to 1.</summary>
    public Animation Ease(ValueCurve curve) { this.curve = curve; return this; }

    /// <summary>This many times from the start; without a number for ever.</summary>
    public Animation Loop(int times = 0) { (passes, backAndForth) = (times, false); return this; }

    /// <summary>There, back, there again: this many ways; without a number for ever.</summary>
    public Animation PingPong(int ways = 0) { (passes, backAndForth) = (ways, true); return this; }

    /// <summary>Called when the delay is over, before the start value is read.</summary>
    public Animation OnStart(Action action) { onStart += action; return this; }

    /// <summary>Called at the end of the last pass.</summary>
    public Animation OnComplete(Action action) { onComplete += action; return this; }

    /// <summary>A name by which the <see cref="Animator"/> kills, pauses and resumes it.</summary>
    public Animation Named(string id) { Id = id; return this; }

    /// <summary>Ends without completion when its object is hidden. All others go on unseen.</summary>
    public Animation OnlyWhileShown() { onlyWhileShown = true; return this; }

    public void Pause() => IsPaused = true;

    public void Resume() => IsPaused = false;

    /// <summary>Stops where it is, without completion.</summary>
    public void Kill() => killed = true;

    /// <summary>It and, in a sequence, all its parts.</summary>
    internal virtual IEnumerable<Animation> All() => [this];

    internal void Advance(double now)
    {
        if (IsPaused && !Object.IsLeaving) Since = now - elapsed;
        else Seek(elapsed = now - Since);
    }

    /// <summary>Brings it to a moment counted from its start; parts of a sequence are also led backwards.</summary>
    internal void Seek(double time)
    {
        killed |= Component is { IsDestroyed: true } || !Object.ActiveInScene && (onlyWhileShown || Object.IsLeaving);
        if (killed || !begun && time < delay - GameClock.Tolerance) return;
        bool atEnd = time >= TotalLength - GameClock.Tolerance;
        double at = atEnd ? TotalLength - delay : Math.Max(time - delay, 0);
        if (at == shownAt || !begun && !Begin()) return;
        shownAt = at;
        for (int last = PassAt(at); pass < last && !killed; pass++) EndPass();
        if (killed) return;
        Show(ProgressAt(at));
        if (killed || complete || !atEnd) return;
        complete = true;
        onComplete?.Invoke();
    }

    /// <summary>Back to before the start, with the value of the start.</summary>
    internal void Reset()
    {
        if (begun && !killed) Show(0);
        (begun, complete, pass, shownAt) = (false, false, 0, double.NaN);
    }

    /// <summary>An animation that would never end or never begin is there at once.</summary>
    private protected double Finite(double seconds)
    {
        if (double.IsFinite(seconds)) return seconds;
        Object.World.Log.ErrorOnce($"{Object.Path}: an animation can't take {seconds} seconds");
        return 0;
    }

    private protected float Eased(float progress) => curve?.At(progress) ?? ease.At(progress);

    private protected virtual void ReadStart() { }

    /// <summary>Shows the moment of a pass, 0 to 1 and not yet eased.</summary>
    private protected abstract void Show(double progress);

    /// <summary>A pass begins anew after another one.</summary>
    private protected virtual void Rewind() { }

    bool Begin()
    {
        begun = true;
        onStart?.Invoke();
        if (!killed) ReadStart();
        return !killed;
    }

    void EndPass()
    {
        Show(backAndForth && pass % 2 == 1 ? 0 : 1);
        if (!backAndForth && !killed) Rewind();
    }

    int PassAt(double at)
    {
        if (Length <= 0) return 0;
        int pass = (int)((at + GameClock.Tolerance) / Length);
        return passes > 0 ? Math.Min(pass, passes - 1) : pass;
    }

    double ProgressAt(double at)
    {
        double progress = Length > 0 ? Math.Clamp(at / Length - PassAt(at), 0, 1) : 1;
        return backAndForth && PassAt(at) % 2 == 1 ? 1 - progress : progress;
    }
}
