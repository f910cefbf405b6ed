using System.Xml.Linq;
using Pemko.Game.Catalogue.Files;

namespace Pemko.Game.Family;

/// <summary>The names of all children, in the order in which they came, and who of them plays.</summary>
sealed class ChildList
{
    const string Child = "StudentName", Name = "Name", IsActive = "IsActive", Yes = "true", No = "false";

    readonly XDocument document;

    ChildList(XDocument document) => this.document = document;

    public static ChildList New() => new(XMLParser.ParseXML("DataFiles/UserData", XMLParser.FileLocation.ApplicationResource, false)!);

    /// <summary>Throws when the file names nobody.</summary>
    public static ChildList Read(byte[] content)
    {
        var list = new ChildList(XMLParser.Read(content, isEncrypted: true));
        return list.Names.Count > 0 ? list : throw new InvalidDataException("it names no children");
    }

    public byte[] Write() => XMLParser.Write(document, doEncrypt: true);

    public IReadOnlyList<string> Names => [.. Children.Select(NameOf)];

    /// <summary>Who played last.</summary>
    public string? Active
    {
        get => Children.FirstOrDefault(child => child.Attribute(IsActive)?.Value == Yes) is { } active ? NameOf(active) : null;
        set
        {
            foreach (var child in Children) child.SetAttributeValue(IsActive, NameOf(child) == value ? Yes : No);
        }
    }

    IEnumerable<XElement> Children => document.Descendants(Child).Where(child => NameOf(child) != "");

    public void Add(string name) => document.Root!.Add(new XElement(Child, new XAttribute(Name, name), new XAttribute(IsActive, No)));

    public void Rename(string name, string newName) => Find(name)?.SetAttributeValue(Name, newName);

    public void Remove(string name) => Find(name)?.Remove();

    static string NameOf(XElement child) => child.Attribute(Name)?.Value ?? "";

    XElement? Find(string name) => Children.FirstOrDefault(child => NameOf(child) == name);
}
