namespace Pemko.Game.Localisation;

/// <summary>What the languages' voice packs were called in older versions, which some families' devices still remember.</summary>
static class OldPackNames
{
    static readonly Dictionary<string, string> byCode = new(StringComparer.OrdinalIgnoreCase)
    {
        ["AF"] = "afrikaansound", ["AR"] = "arabicsound", ["BG"] = "bulgariansound", ["BN"] = "bengalisound", ["CA"] = "catalansound",
        ["CS"] = "czechsound", ["DA"] = "danishsound", ["DE"] = "germansound", ["EL"] = "greeksound", ["EN"] = "sound_en", ["ES"] = "spanishsound",
        ["FA"] = "persiansound", ["FI"] = "finnishsound", ["FIL"] = "tagalogsound", ["FR"] = "frenchsound", ["GU"] = "gujaratisound",
        ["HI"] = "hindisound", ["HR"] = "croatiansound", ["HU"] = "hungariansound", ["IN"] = "indonesiansound", ["IT"] = "italysound",
        ["JA"] = "japanesesound", ["KN"] = "kannadasound", ["KO"] = "koreansound", ["LT"] = "lithuaniansound", ["ML"] = "malayalamsound",
        ["MR"] = "marathisound", ["MS"] = "malaysound", ["NE"] = "nepalisound", ["NL"] = "dutchsound", ["NO"] = "norwegiansound",
        ["PA"] = "punjabisound", ["PL"] = "polishsound", ["PT"] = "portuguesesound", ["RO"] = "romaniansound", ["RU"] = "russiansound",
        ["SK"] = "slovaksound", ["SR"] = "serbiansound", ["SV"] = "swedensound", ["SW"] = "swahilisound", ["TA"] = "tamilsound",
        ["TE"] = "telugusound", ["TH"] = "thaisound", ["TR"] = "turkeysound", ["UK"] = "ukrainiansound", ["UR"] = "urdusound",
        ["VI"] = "vietnamsound", ["ZHsi"] = "chinesesimplifiedsound", ["ZHtr"] = "chinesetraditionalsound",
    };

    static readonly Dictionary<string, string> byName = Reversed();

    public static string Of(string code) => byCode.GetValueOrDefault(code, "NA");

    public static string CodeOf(string pack) => byName.GetValueOrDefault(pack, "NA");

    static Dictionary<string, string> Reversed()
    {
        var codes = byCode.Where(pair => pair.Key is not ("FA" or "TH")).ToDictionary(pair => pair.Value, pair => pair.Key, StringComparer.OrdinalIgnoreCase);
        (codes["englishsound_en"], codes["turkishsound"]) = ("EN", "TR");
        return codes;
    }
}
