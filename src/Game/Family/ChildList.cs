using System.Xml.Linq;
using Pemko.Game.Catalogue.Files;

namespace Pemko.Game.Family;

/// <summary>The names of all children, in the order in which they came, and who of them plays.</summary>
sealed class ChildList
{
    const string Child = "StudentName", Name = "Name", Face = "Face", IsActive = "IsActive", Yes = "true", No = "false";

    readonly XDocument document;

    ChildList(XDocument document) => this.document = document;

    public static ChildList New() => new(XMLParser.BuiltIn("DataFiles/UserData")!);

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

    /// <summary>List and files may differ in whether the "é" of a name is one sign or two: then the list follows.</summary>
    /// <param name="stored">Whose files are there.</param>
    public void JoinAccents(IReadOnlyCollection<string> stored)
    {
        foreach (string name in Names.Except(stored))
        {
            if (stored.FirstOrDefault(other => Accents.Join(other) == Accents.Join(name)) is not { } same) continue;
            bool plays = Active == name;
            if (Names.Contains(same)) Remove(name);
            else Rename(name, same);
            if (plays) Active = same;
        }
    }

    public int FaceOf(string name) => (int?)Find(name)?.Attribute(Face) ?? 0;

    /// <summary>Who has none yet gets a face for good: that of its name, or the next one that nobody has while there are enough.</summary>
    /// <returns>whether somebody got one</returns>
    public bool GiveFaces(int count)
    {
        var newcomers = Children.Where(child => child.Attribute(Face) == null).ToList();
        foreach (var child in newcomers)
        {
            int own = NameOf(child).Aggregate(0, (sum, letter) => (sum * 7 + letter) % 1009) % count;
            var taken = Children.Select(other => (int?)other.Attribute(Face)).ToHashSet();
            child.SetAttributeValue(Face, Enumerable.Range(own, count).Select(number => number % count).FirstOrDefault(number => !taken.Contains(number), own));
        }
        return newcomers.Count > 0;
    }

    static string NameOf(XElement child) => child.Attribute(Name)?.Value ?? "";

    XElement? Find(string name) => Children.FirstOrDefault(child => NameOf(child) == name);
}
