using System.Xml;
using System.Xml.Linq;

namespace Pemko.Game.Catalogue.Tables;

/// <summary>Pictures that have no good name in some languages.</summary>
public sealed class Lang_Details
{
    public List<Word> lstLangFiles { get; } = [];

    /// <summary>None when the text is no such table.</summary>
    public static Lang_Details? Read(string text)
    {
        try
        {
            var table = new Lang_Details();
            foreach (var word in XDocument.Parse(text).Root!.Elements("Word"))
                table.lstLangFiles.Add(new((string?)word.Attribute("img_name") ?? "", (string?)word.Attribute("not_suppotrted_lang") ?? ""));
            return table;
        }
        catch (XmlException)
        {
            return null;
        }
    }
}
