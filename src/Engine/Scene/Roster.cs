namespace Pemko.Engine.Scene;

/// <summary>A list that may change while all in it are told something: whoever goes hears nothing any more, whoever comes hears it the next time.</summary>
sealed class Roster<T>
{
    int next, end;      // who is told next, and before whom it ends

    internal List<T> All { get; } = [];

    internal void Add(T one) => All.Add(one);

    internal void Remove(T one)
    {
        int place = All.IndexOf(one);
        All.RemoveAt(place);
        if (place < next) next--;
        if (place < end) end--;
    }

    internal void Tell(Action<T> tell)
    {
        for ((next, end) = (0, All.Count); next < end;) tell(All[next++]);
    }
}
