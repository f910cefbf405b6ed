using Pemko.Game.Catalogue.Files;
using Pemko.Game.Catalogue.Tables;
using Pemko.Game.Localisation;

namespace Pemko.Game.Catalogue;

public sealed partial class CSVDataReader
{
    static readonly PerRun<Lang_Details?> langDetails = new(() => null);

    public static Lang_Details? Lang_Details => langDetails.Value;

    public void ParseLangDetailsFile_mode23()
    {
        if (XMLParser.BuiltIn("DataFiles/Lang_Details") is { } table) langDetails.Value = new(table);
    }

    /// <summary>Whether the picture has a name in the current language.</summary>
    public bool checkforSupportedLang(string id)
    {
        if (Lang_Details?.lstLangFiles.Find(word => NameComparer.IsSame(word.img_name, id)) is not { } word) return true;
        return !word.not_suppotrted_lang.Split(',').Contains(LocaleManager.CurrentCode, NameComparer.Instance);
    }
}
