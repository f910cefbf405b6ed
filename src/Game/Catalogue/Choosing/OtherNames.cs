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
        ["Aeroplane"] = "P", ["Aubergine"] = "E", ["Backpack"] = "RS", ["Ball"] = "F", ["Bath"] = "T", ["Bike"] = "C", ["Bin"] = "RT", ["Boat"] = "SY", ["Boot"] = "SW",
        ["Canoe"] = "BK", ["Cap"] = "H", ["Cooker"] = "OS", ["Cot"] = "B", ["Cup"] = "M", ["Envelope"] = "L", ["Eraser"] = "R", ["Fire Engine"] = "T", ["Football"] = "B",
        ["Glasses"] = "S", ["Handbag"] = "BP", ["Hen"] = "C", ["Jeans"] = "T", ["Jigsaw"] = "P", ["Jug"] = "P", ["Jumper"] = "S", ["Kettle"] = "T", ["Koala"] = "B",
        ["Light Bulb"] = "B", ["Lorry"] = "T", ["Motorbike"] = "B", ["Nappy"] = "D", ["Orca"] = "KW", ["Palm Tree"] = "T", ["Panda"] = "B", ["Pants"] = "KU", ["Parcel"] = "B",
        ["Picture"] = "F", ["Pillow"] = "C", ["Plaster"] = "B", ["Prawn"] = "S", ["Present"] = "G", ["Purse"] = "BW", ["Quill"] = "FP", ["Quilt"] = "BD", ["Racing Car"] = "C",
        ["Raincoat"] = "C", ["Rock"] = "S", ["Rose"] = "F", ["Sofa"] = "C", ["Sun Hat"] = "H", ["Sunflower"] = "F", ["Teddy Bear"] = "B", ["Telephone"] = "P",
        ["Toilet"] = "LW", ["Torch"] = "F", ["Tulip"] = "F", ["Tummy"] = "BS", ["UFO"] = "S", ["Vacuum Cleaner"] = "H", ["Volleyball"] = "B", ["Wardrobe"] = "C",
        ["Watch"] = "C", ["Wellingtons"] = "B", ["Xmas Tree"] = "CT", ["Yacht"] = "BS", ["Yarn"] = "W",
    };

    /// <param name="board">The letters of the board.</param>
    internal static bool FitsBeside(string id, IEnumerable<string> board) =>
        !letters.TryGetValue(id, out var others) || !board.Any(letter => others.Contains(letter[0], StringComparison.OrdinalIgnoreCase));
}
