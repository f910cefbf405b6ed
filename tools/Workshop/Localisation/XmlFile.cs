using System.Text;
using System.Xml;

namespace Pemko.Workshop.Localisation;

static class XmlFile
{
    /// <param name="source">Where to change what the file says.</param>
    public static byte[] Make(string root, string source, Action<XmlWriter> write)
    {
        using var file = new MemoryStream();
        using (var xml = XmlWriter.Create(file, new() { Indent = true, NewLineChars = "\n", Encoding = new UTF8Encoding(false) }))
        {
            xml.WriteComment($" Built from {source}: change it there. ");
            xml.WriteStartElement(root);
            write(xml);
        }
        file.WriteByte((byte)'\n');
        return file.ToArray();
    }
}
