namespace Pemko.Engine.Scene;

/// <summary>What is asked of <see cref="World.Random"/> again and again.</summary>
public static class RandomChoices
{
    /// <summary>Any one of them. There must be one.</summary>
    public static T AnyOf<T>(this Random random, IReadOnlyList<T> items) => items[random.Next(items.Count)];

    public static float Between(this Random random, float least, float most) => least + random.NextSingle() * (most - least);
}
