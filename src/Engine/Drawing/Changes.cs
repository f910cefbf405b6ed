using System.Runtime.InteropServices;
using SkiaSharp;

namespace Pemko.Engine.Drawing;

/// <summary>Compares what is seen now with the last picture and finds the parts of the window that look different.</summary>
sealed class Changes
{
    /// <param name="Place">In pixels.</param>
    /// <param name="IsOpen">It may look different in the next picture although nothing about it changes.</param>
    /// <param name="HasMoved">Or changed in another way, since the picture before.</param>
    record struct Seen(Graphic Graphic, ulong Look, SKRectI Place, bool IsOpen, bool HasMoved = false);

    readonly Dictionary<Graphic, int> places = [];
    List<Seen> last = [], now = [];

    /// <summary>To be called for all that is seen, from back to front.</summary>
    /// <returns>Its number.</returns>
    public int Add(Graphic graphic, ulong look, SKRectI place, bool lives)
    {
        now.Add(new(graphic, look, place, lives));
        return now.Count - 1;
    }

    /// <summary>It isn't at its best yet and wants to be drawn again.</summary>
    public void LeaveOpen(int index) => CollectionsMarshal.AsSpan(now)[index].IsOpen = true;

    public SKRectI PlaceOf(int index) => now[index].Place;

    /// <summary>What was added before was the last picture.</summary>
    public void Begin()
    {
        (last, now) = (now, last);
        now.Clear();
    }

    /// <summary>This many from the back look as in the last picture.</summary>
    public int CountStill()
    {
        int still = 0;
        while (still < now.Count && still < last.Count && !now[still].IsOpen && now[still] == last[still]) still++;
        return still;
    }

    public void Find(Parts parts)
    {
        places.Clear();
        for (int i = 0; i < last.Count; i++) places[last[i].Graphic] = i;
        int furthest = -1;
        foreach (ref var one in CollectionsMarshal.AsSpan(now))
        {
            if (!places.Remove(one.Graphic, out int index)) parts.Add(one.Place);
            else
            {
                var before = last[index];
                // Of two that changed their order, one is found here; drawing its place anew puts both right.
                one.HasMoved = index < furthest || before.Look != one.Look || before.Place != one.Place;
                if (one.HasMoved || one.IsOpen || before is { IsOpen: true, HasMoved: false })
                {
                    parts.Add(before.Place);
                    parts.Add(one.Place);
                }
                else one.IsOpen = before.IsOpen;        // what has just moved mostly moves on, and is made sharp only if it doesn't
                furthest = Math.Max(furthest, index);
            }
        }
        foreach (int gone in places.Values) parts.Add(last[gone].Place);
    }
}
