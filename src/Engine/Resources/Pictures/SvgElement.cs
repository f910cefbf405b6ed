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
    bool isNote;        // of a drawing program, for itself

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
        var element = new SvgElement(reader.LocalName) { isNote = reader.NamespaceURI is not ("" or "http://www.w3.org/2000/svg") };
        var isEmpty = reader.IsEmptyElement;
        while (reader.MoveToNextAttribute()) element.Add(reader.LocalName, reader.Value);
        if (isEmpty) return element;
        while (reader.Read() && reader.NodeType != XmlNodeType.EndElement)
        {
            if (reader.HasValue && element is { Name: "style", isNote: false })
                throw new FormatException("colours that stand in classes can't be read; save the picture with \"presentation attributes\" or \"inline styles\"");
            if (reader.NodeType == XmlNodeType.Element && Read(reader) is { isNote: false, Name: not "style" } child) element.Children.Add(child);
        }
        return element;
    }

    void Add(string attribute, string value)
    {
        if (attribute != "style") attributes.Add((attribute, value));
        else foreach (var one in value.Split(';'))
                if (one.Split(':', 2, StringSplitOptions.TrimEntries) is [var name, var given]) attributes.Insert(0, (name, given));       // it holds before any attribute
    }
}
