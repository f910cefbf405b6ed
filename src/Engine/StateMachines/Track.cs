using Pemko.Engine.Motion;

namespace Pemko.Engine.StateMachines;

/// <summary>How one property of the object, or of something below it, changes during a clip.</summary>
/// <param name="Path">Where the object lies below the machine's own; empty for that itself.</param>
/// <param name="Numbers">Its course, for everything that is a number or a switch.</param>
/// <param name="Texts">The pictures it shows, each from its time on.</param>
public sealed record Track(string Path, string Property, ValueCurve? Numbers, IReadOnlyList<(float Time, string Text)>? Texts = null)
{
    public float Length => Numbers?.Length ?? Texts![^1].Time;

    internal string TextAt(float time)
    {
        int i = Texts!.Count - 1;
        while (i > 0 && Texts[i].Time > time) i--;
        return Texts[i].Text;
    }
}
