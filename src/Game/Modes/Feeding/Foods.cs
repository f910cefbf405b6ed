using Pemko.Game.Packs;
using Pemko.Game.Shell;

namespace Pemko.Game.Modes.Feeding;

/// <summary>What lies on the table. No food comes again before nearly all of its kind were there.</summary>
static class Foods
{
    static readonly string[] healthy =
    [
        "Apple", "Cabbage", "Kiwi", "Orange", "Pineapple", "Strawberry", "Tomato", "Watermelon", "Spinach", "Blackberry", "Blueberry", "Banana", "Avocado",
        "Cherry", "Cucumber", "Pomegranate", "food6",
    ];

    static readonly string[] unhealthy =
    [
        "Burger", "hot dog_2", "Ice Cream", "Cake", "Pastry", "Rectangle_objects_12_V", "Pie", "Pizza", "rainbow swirl lollipop_T", "food9", "food10", "food25",
        "food26", "food42", "food69", "food70", "food36",
    ];

    /// <summary>What hasn't been on the table yet.</summary>
    static readonly PerRun<(List<string> Healthy, List<string> Unhealthy)> left = new(() => ([.. healthy], [.. unhealthy]));

    /// <summary>Two of each kind, in any order.</summary>
    internal static List<ImageData> Choose(int mode)
    {
        List<ImageData> chosen = [.. Take(mode, left.Value.Healthy, healthy, true), .. Take(mode, left.Value.Unhealthy, unhealthy, false)];
        chosen.Shuffle();
        return chosen;
    }

    /// <summary>Foods whose picture is missing are passed over; when too few are left, all are there again.</summary>
    static List<ImageData> Take(int mode, List<string> left, string[] all, bool isHealthy)
    {
        const int Needed = 2;
        var found = Find();
        if (found.Count < Needed)
        {
            left.Clear();
            left.AddRange(all);
            found = Find();
        }
        left.RemoveAll(name => found.Exists(food => food.imgName == name));
        return found;

        List<ImageData> Find()
        {
            left.Shuffle();
            return [.. left.Select(name => new ImageData(name, Picture(mode, name), isHealthy)).Where(food => food.imgSprite != null).Take(Needed)];
        }
    }

    static string? Picture(int mode, string name) => SpriteGetter.Instance.GetSprite(mode, name, SpriteGetter.Folder, ".png");
}

/// <summary>A food on the table.</summary>
sealed record ImageData(string imgName, string? imgSprite, bool isHealthy);
