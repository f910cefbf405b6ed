using System.Xml.Linq;

namespace Pemko.Game.Catalogue.Tables;

/// <summary>Pictures that have no good name in some languages.</summary>
public sealed class Lang_Details(XDocument table)
{
    public List<Word> lstLangFiles { get; } =
        [.. table.Root!.Elements("Word").Select(word => new Word((string?)word.Attribute("img_name") ?? "", (string?)word.Attribute("not_suppotrted_lang") ?? ""))];
}
