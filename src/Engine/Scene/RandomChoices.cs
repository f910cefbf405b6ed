namespace Pemko.Engine.Scene;

/// <summary>What is asked of <see cref="World.Random"/> again and again.</summary>
public static class RandomChoices
{
    /// <summary>Any one of them. There must be one.</summary>
    public static T AnyOf<T>(this Random random, IReadOnlyList<T> items) => items[random.Next(items.Count)];

    /// <summary>Takes one out of a list that is filled anew whenever it is empty: none comes again before all were there.</summary>
    public static T Take<T>(this Random random, List<T> left, IEnumerable<T> all)
    {
        if (left.Count == 0) left.AddRange(all);
        var taken = random.AnyOf(left);
        left.Remove(taken);
        return taken;
    }

    /// <summary>All of them, mixed. The source stays as it was.</summary>
    public static List<T> Mix<T>(this Random random, IEnumerable<T> items)
    {
        List<T> mixed = [.. items];
        random.MixInPlace(mixed);
        return mixed;
    }

    public static void MixInPlace<T>(this Random random, IList<T> list)
    {
        for (int n = list.Count; n > 1;)
        {
            int k = random.Next(n--);
            (list[k], list[n]) = (list[n], list[k]);
        }
    }

    public static float Between(this Random random, float least, float most) => least + random.NextSingle() * (most - least);
}
