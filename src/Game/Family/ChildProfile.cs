using System.Xml.Linq;
using Pemko.Game.Catalogue.Files;

namespace Pemko.Game.Family;

/// <summary>All that is kept for one child: values by key, and lists of what the child collected and did.</summary>
sealed class ChildProfile
{
    const string Keys = "Prefference", Value = "Value";
    const int MostEntries = 50;

    /// <summary>Profiles of older versions lack them.</summary>
    static readonly string[] switches = ["isOurStory", "isShowHint", "isMoreApps", "isPemkoRoom"];

    static readonly string[] lists = ["StickersData", "StampsData", "GiftsData", "ReportData"];

    readonly XDocument document;
    readonly XElement values;

    /// <summary>Throws when the file describes something else. A list that got lost begins anew.</summary>
    ChildProfile(XDocument document)
    {
        this.document = document;
        values = document.Root!.Element(Keys) ?? throw new InvalidDataException("it is no profile");
        foreach (string list in lists)
            if (Section(list) == null) document.Root.Add(new XElement(list));
    }

    public static ChildProfile New() => new(XMLParser.BuiltIn("DataFiles/DefaultChildUser")!);

    public static ChildProfile Read(byte[] content) => new(XMLParser.Read(content, isEncrypted: true));

    public byte[] Write() => XMLParser.Write(document, doEncrypt: true);

    public string? this[string key]
    {
        get => values.Element(key)?.Attribute(Value)?.Value;
        set => values.Element(key)?.SetAttributeValue(Value, value);
    }

    public bool Has(string key) => values.Element(key) != null;

    /// <summary>False when the child has it already: what is there stays.</summary>
    public bool AddIfMissing(string key, string value)
    {
        if (Has(key)) return false;
        values.Add(new XElement(key, new XAttribute(Value, value)));
        return true;
    }

    /// <summary>False when it has them all.</summary>
    public bool AddSwitches() => switches.Count(key => AddIfMissing(key, "0")) > 0;

    public XElement? Section(string name) => document.Root!.Element(name);

    /// <summary>Of what a child has done the newest fifty stay; of what it has won, all that it has only once.</summary>
    public void Append(string list, string kind, params XAttribute[] attributes)
    {
        var entries = Section(list)!;
        entries.Add(new XElement(kind, attributes));
        while (entries.Elements().Count() > MostEntries && (list == "ReportData" ? entries.Elements().First() : WonAgain(entries)) is { } old) old.Remove();
    }

    /// <summary>The oldest that was won once more since.</summary>
    static XElement? WonAgain(XElement entries) =>
        entries.Elements().FirstOrDefault(old => old.ElementsAfterSelf().Any(newer => newer.FirstAttribute!.Value == old.FirstAttribute!.Value));
}
