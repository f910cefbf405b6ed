using Pemko.Game.Catalogue;
using Pemko.Game.ModeHost;
using Pemko.Game.Shell;

namespace Pemko.Game.Modes.Train;

/// <summary>What the train carries.</summary>
static class Load
{
    /// <summary>Things whose shadows a child can't tell apart: at most one of each row comes on one train.</summary>
    static readonly string[][] alike =
    [
        [
            "Apple", "Blueberry", "Olive", "Mango", "Onion", "Garlic", "Beetroot", "Pumpkin", "Lettuce", "Pepper", "Peas", "Pie", "Nuts", "Soup", "food6", "food9",
            "food26", "food69", "Fried Egg", "Yo-Yo", "Drum", "Balloon", "Hot Air Balloon", "rainbow swirl lollipop_T", "Lemon", "UFO", "Pear", "Avocado", "Rattle",
        ],
        ["Banana", "Cucumber", "Carrot", "Chilli", "Aubergine", "Sweetcorn", "Sweet Potato", "Baguette", "hot dog_2", "Canoe", "Submarine", "Bread", "Croissant", "Magic Wand"],
        ["Toy Train", "Steam Train", "Tram"],
        ["Building Blocks", "Jigsaw", "Butter", "Waffle", "Shortcake", "Caravan", "Bus"],
        ["Milk", "Juice", "Honey", "Jam", "Yoghurt", "Ice Cream Cup", "Bucket and Spade", "food10", "Cake"],
    ];

    /// <summary>Each of another kind, as far as there are enough kinds.</summary>
    internal static List<string> Choose(IEnumerable<string> pictures, int count)
    {
        var open = pictures.ToList();
        open.Shuffle();
        return Rivals.Part(open, count, Meets);
    }

    static bool Meets(string one, string other)
    {
        var (a, b) = (ActivityModel.IdOf(one), ActivityModel.IdOf(other));
        return CategoryOf(a) == CategoryOf(b) || Array.Exists(alike, row => row.Contains(a) && row.Contains(b));
    }

    static string? CategoryOf(string id) => CSVDataReader.Instance.allImagesIdData.Find(picture => picture.ImageId == id)?.CategoryName;
}
