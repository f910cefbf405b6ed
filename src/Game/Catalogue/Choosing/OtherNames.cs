namespace Pemko.Game.Catalogue.Choosing;

/// <summary>
/// Many things have a second everyday name: who sees a boat and not a yacht would join it with the B. Such a picture stays off a board that also has the letter of
/// its other name.
/// </summary>
static class OtherNames
{
    /// <summary>Pictures by the first letters of what else they are called.</summary>
    static readonly Dictionary<string, string> letters = new(StringComparer.OrdinalIgnoreCase)
    {
        ["Backpack"] = "RS", ["Bagel"] = "D", ["Ball"] = "F", ["Bath"] = "T", ["Bike"] = "C", ["Boat"] = "SY", ["Boot"] = "SW", ["Cabbage"] = "L", ["Canoe"] = "BK",
        ["Cap"] = "H", ["Cup"] = "M", ["Eagle"] = "B", ["Elbow"] = "AM", ["Envelope"] = "L", ["Eraser"] = "R", ["Fire Engine"] = "T", ["Gate"] = "F", ["Glasses"] = "S",
        ["Gorilla"] = "M", ["Hair"] = "G", ["Hairbrush"] = "B", ["Handbag"] = "BP", ["Head"] = "BF", ["Hen"] = "C", ["Ice Skate"] = "S", ["Island"] = "PT",
        ["Jeans"] = "T", ["Jigsaw"] = "P", ["Kettle"] = "T", ["Koala"] = "B", ["Leopard"] = "CT", ["Lettuce"] = "C", ["Light Bulb"] = "B", ["Mammoth"] = "E",
        ["Motorbike"] = "B", ["Mouth"] = "L", ["Nuts"] = "P", ["Orca"] = "KW", ["Painter"] = "A", ["Palm Tree"] = "T", ["Panda"] = "B", ["Parcel"] = "B",
        ["Picture"] = "F", ["Pillow"] = "C", ["Present"] = "G", ["Purse"] = "BW", ["Quad Bike"] = "BM", ["Quail"] = "B", ["Queen"] = "P", ["Quill"] = "FP",
        ["Quilt"] = "BD", ["Racing Car"] = "C", ["Rain"] = "C", ["Raincoat"] = "C", ["Rock"] = "S", ["Rocket"] = "S", ["Roller Skate"] = "S", ["Rose"] = "F",
        ["Sofa"] = "C", ["Sun Hat"] = "H", ["Sunflower"] = "F", ["Taxi"] = "C", ["Teddy Bear"] = "B", ["Telephone"] = "P", ["Tennis Racket"] = "R", ["Toilet"] = "LW",
        ["Tongue"] = "M", ["Toothbrush"] = "B", ["Tulip"] = "F", ["Tummy"] = "BS", ["UFO"] = "S", ["Ukulele"] = "G", ["Unicorn"] = "H", ["Unicycle"] = "B",
        ["Vacuum Cleaner"] = "H", ["Van"] = "BC", ["Vase"] = "F", ["Volleyball"] = "B", ["Watch"] = "C", ["Web"] = "S", ["X-Ray"] = "BS", ["Yacht"] = "BS",
        ["Yak"] = "BC", ["Yarn"] = "W", ["Zoo"] = "EG",
    };

    /// <param name="board">The letters of the board.</param>
    internal static bool FitsBeside(string id, IEnumerable<string> board) =>
        !letters.TryGetValue(id, out var others) || !board.Any(letter => others.Contains(letter[0], StringComparison.OrdinalIgnoreCase));
}
