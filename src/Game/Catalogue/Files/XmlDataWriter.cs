using System.Xml.Linq;
using Pemko.Game.Shell;

namespace Pemko.Game.Catalogue.Files;

/// <summary>Remembers the packs that arrive.</summary>
public sealed class XmlDataWriter : Singleton<XmlDataWriter>
{
    public void AddDownLoadImageBundleDetailsInXml(string name, string version)
    {
        if (XmlDataReader.Open() is not { Root: { } root } document) return;
        var entry = root.Descendants(XmlDataReader.Entry).FirstOrDefault(known => NameComparer.IsSame((string?)known.Attribute(XmlDataReader.Id) ?? "", name));
        if (entry == null) root.Add(entry = new XElement(XmlDataReader.Entry));
        entry.SetAttributeValue(XmlDataReader.Id, name.Trim());
        entry.SetAttributeValue(XmlDataReader.Version, version);
        XMLParser.SaveXML(document, XmlDataReader.File, true);
    }
}
