using Pemko.Game.Shell;

namespace Pemko.Game.Modes.Making.Juice;

/// <summary>Which fruits a child finds today: four colours, two of them with few fruits, which go into the small baskets on the left.</summary>
static class FruitChoice
{
    const int Colours = 4, Few = 7, LeastAsked = 3;

    internal static List<ImageData39> Choose()
    {
        var colours = (World.Current.Resources.Json<Dictionary<int, JuiceRow>>("DataFiles/Juices") ?? []).Select(row => One(row.Key, row.Value)).ToList();
        colours.Shuffle();
        colours = colours[..Colours];
        int basket = 0;
        foreach (int count in Counts().OrderBy(count => count >= Few))      // few first
        {
            var free = colours.Where(colour => colour.UI_Id == 0).ToList();
            var chosen = (count < Few ? free.Find(colour => colour.ColorCode <= 2) : null) ?? free[0];
            (chosen.UI_Id, chosen.CountNumber) = (++basket, count);
            chosen.TagCountNumber = World.Current.Random.Next(Math.Min(count, LeastAsked), count + 1);
        }
        return [.. colours.OrderBy(colour => colour.UI_Id)];
    }

    static List<int> Counts()
    {
        List<int> small = [3, 4, 5, 6], large = [6, 7, 8, 9, 10];
        small.Shuffle();
        small = small[..2];
        if (small.Contains(6)) large.Remove(6);
        large.Shuffle();
        List<int> all = [.. small, .. large[..2]];
        all.Shuffle();
        return all;
    }

    static ImageData39 One(int code, JuiceRow row)
    {
        var fruit = row.Fruits.ElementAt(World.Current.Random.Next(row.Fruits.Count));
        return new() { ColorCode = code, imgSelectedImage = fruit.Key, Name = fruit.Value, juiceColor_1 = row.Juice, juiceColor_2 = row.Shade };
    }
}
