using System.Xml;

namespace Pemko.Engine.Resources.Pictures;

/// <summary>One element of a vector file with its attributes and children.</summary>
sealed class SvgElement(string name)
{
    static readonly XmlReaderSettings Settings = new()
    {
        DtdProcessing = DtdProcessing.Ignore, XmlResolver = null, IgnoreComments = true, IgnoreWhitespace = true, IgnoreProcessingInstructions = true,
    };

    const int MostLevels = 100;

    readonly List<(string Name, string Value)> attributes = [];

    public string Name { get; } = name;
    public List<SvgElement> Children { get; } = [];

    public string? this[string attribute]
    {
        get
        {
            foreach (var (name, value) in attributes)
                if (name == attribute) return value;
            return null;
        }
    }

    public static SvgElement Read(Stream stream)
    {
        using var reader = XmlReader.Create(stream, Settings);
        reader.MoveToContent();
        return Read(reader);
    }

    static SvgElement Read(XmlReader reader)
    {
        if (reader.Depth > MostLevels) throw new FormatException("the elements lie too deep inside each other");
        var element = new SvgElement(reader.LocalName);
        var isEmpty = reader.IsEmptyElement;
        while (reader.MoveToNextAttribute()) element.attributes.Add((reader.LocalName, reader.Value));
        if (isEmpty) return element;
        while (reader.Read() && reader.NodeType != XmlNodeType.EndElement)
            if (reader.NodeType == XmlNodeType.Element) element.Children.Add(Read(reader));
        return element;
    }
}
