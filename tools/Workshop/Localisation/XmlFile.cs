using System.Text;
using System.Xml;

namespace Pemko.Workshop.Localisation;

static class XmlFile
{
    public static byte[] Make(string root, Action<XmlWriter> write)
    {
        using var file = new MemoryStream();
        using (var xml = XmlWriter.Create(file, new() { Indent = true, NewLineChars = "\n", Encoding = new UTF8Encoding(false) }))
        {
            xml.WriteStartElement(root);
            write(xml);
        }
        file.WriteByte((byte)'\n');
        return file.ToArray();
    }
}
