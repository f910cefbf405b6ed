using System.Xml.Linq;
using Pemko.Game.Shell;

namespace Pemko.Game.Catalogue.Files;

/// <summary>Which packs have arrived, and which version of each.</summary>
public sealed class XmlDataReader : Singleton<XmlDataReader>
{
    internal const string File = "DownloadData.xml", Entry = "AssetBundleData", Id = "AssetBundleId", Version = "BundleUpdateVersionCode";

    /// <summary>What was said of a pack before stands in the same record.</summary>
    public void ReadDownloadDataXml(List<DownloadData> list)
    {
        if (Open()?.Root is not { } root) return;
        foreach (var entry in CleanUp(root))
        {
            string id = (string?)entry.Attribute(Id) ?? "";
            var record = list.Find(known => NameComparer.IsSame(known.AssetbundleId, id));
            if (record == null) list.Add(record = new() { AssetbundleId = id });
            record.BundleUpdateVersionCode = int.TryParse((string?)entry.Attribute(Version), out int code) ? code : 0;
        }
    }

    internal static XDocument? Open() =>
        XMLParser.ParseXML(File, XMLParser.FileLocation.PersistantResource, true) ?? XMLParser.CreateXMl(null, File, "DataFiles/ModeData");

    /// <summary>
    /// Older versions of the game wrote more, and counted the packs' versions in another way: their packs are fetched anew. Only what stands there at the
    /// first start of this version can be theirs.
    /// </summary>
    IEnumerable<XElement> CleanUp(XElement root)
    {
        var entries = root.Elements(Entry).ToList();
        if (World.Preferences.GetInt("IsXMLStructureUpdated") != 0) return entries;
        foreach (var entry in entries)
        {
            entry.SetAttributeValue("DefaultAssetBundleId", null);
            entry.SetAttributeValue("RegisterDateTime", null);
            entry.SetAttributeValue(Version, 0);
        }
        if (entries.Count > 0) XMLParser.SaveXML(root.Document!, File, true);
        World.Preferences.SetInt("IsXMLStructureUpdated", 1);
        return entries;
    }
}
