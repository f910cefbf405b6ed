using Pemko.Game.Localisation;

namespace Pemko.Game.Catalogue.Choosing;

/// <summary>The rules by which a picture fits the ones that its board already has. Those that take something also write it down for the next picture.</summary>
static class Fitting
{
    const int MostOfOneColour = 3;

    /// <summary>Small children take orange and brown for one colour, and one boy in twelve the others.</summary>
    static readonly string[][] alike = [["Orange", "Brown"], ["Red", "Green"], ["Orange", "Green"], ["Red", "Brown"], ["Pink", "Grey"]];

    /// <summary>Pictures that are cut some other way can't be halved.</summary>
    public static bool CanBeHalved(PictureDraw draw, string id) => draw.IsStored(id) && draw.Catalogue.GetShapeIdS(id) is 3 or 0;

    public static bool TakeNewShape(PictureDraw draw, string id)
    {
        var shape = Stem(id);
        if (draw.Seen.Contains(shape) || !draw.IsStored(id)) return false;
        draw.Seen.Add(shape);
        return true;
    }

    /// <summary>Takes the best piece of the picture that no other picture of the board has.</summary>
    public static bool TakeNewPiece(PictureDraw draw, string id)
    {
        var pieces = draw.Catalogue.GetShapeIdS_mode14(id).Split('_').Select(piece => int.Parse(piece).ToString());
        if (pieces.FirstOrDefault(piece => !draw.Seen.Contains(piece)) is not { } free) return false;
        draw.Catalogue.modeimagedataList.Add(new(free, id));
        if (draw.IsStored(id)) draw.Seen.Add(free);
        return true;
    }

    public static bool TakeNewColour(PictureDraw draw, string id)
    {
        var colour = draw.Catalogue.GetColorName(id);
        if (IsOrange(colour) && !IsEnglish || !IsFarFromOthers(draw, colour)) return false;
        if (draw.IsStored(id)) draw.Seen.Add(colour);
        return true;
    }

    /// <summary>Three colours, none of them on more than three pictures.</summary>
    public static bool TakeOneOfThreeColours(PictureDraw draw, string id)
    {
        var colour = draw.Catalogue.GetColorName(id);
        if (colour.Equals("none", StringComparison.OrdinalIgnoreCase) || IsOrange(colour) && !IsEnglish) return false;
        bool isNew = draw.Seen.Count <= 2;
        if (isNew ? !IsFarFromOthers(draw, colour) : !draw.Seen.Contains(colour)) return false;
        var colours = draw.Catalogue.colorId;
        if (!isNew && draw.Count >= 6 && colours.Count(one => one == colour) >= MostOfOneColour) return false;
        if (!draw.IsStored(id)) return true;
        if (isNew) draw.Seen.Add(colour);
        colours.Add(colour);
        return true;
    }

    public static bool HasUsableCategory(PictureDraw draw, string id) =>
        !draw.Result.Exists(other => Stem(other) == Stem(id))
        && draw.Catalogue.Picture(id) is { } picture && !draw.Catalogue.CategoryToIgnore.Contains(picture.CategoryName);

    /// <summary>The animal is asked for by its name, and heard when it was found.</summary>
    public static bool HasNameAndVoice(PictureDraw draw, string id) =>
        draw.Catalogue.checkforSupportedLang(id) && World.Current.Resources.Has($"Sounds/Animal sounds/{id.ToLowerInvariant()}_1");

    static bool IsFarFromOthers(PictureDraw draw, string colour) =>
        !draw.Seen.Exists(other => other == colour || alike.Any(pair => pair.Contains(colour, NameComparer.Instance) && pair.Contains(other, NameComparer.Instance)));

    static bool IsOrange(string colour) => colour.Equals("orange", StringComparison.OrdinalIgnoreCase);

    static bool IsEnglish => LocaleManager.InEnglish;

    static string Stem(string id) => id.Split('_')[0];
}
