using System.Globalization;
using System.Xml.Linq;
using Pemko.Game.Catalogue.Files;

namespace Pemko.Game.Catalogue.Children;

/// <summary>What is kept for the present child by key. For switches "0" means on.</summary>
public sealed partial class MultiUserController
{
    const string Values = "Prefference";

    /// <summary>0 when it is missing or no number; 1 while no child is loaded.</summary>
    public int GetCurrentChildValueInt(string key) =>
        xdoc_currentUser == null ? 1
        : int.TryParse(Find(xdoc_currentUser, key)?.Attribute("Value")?.Value, NumberStyles.Integer, CultureInfo.InvariantCulture, out int value) ? value : 0;

    /// <summary>"1" when it is missing.</summary>
    public string GetCurrentChildValueString(string key) => Find(xdoc_currentUser, key)?.Attribute("Value")?.Value ?? "1";

    public bool IsValueNotFound(string key) => Find(xdoc_currentUser, key) == null;

    /// <param name="addifnot">Adds a missing key, always with "1": a mode that is new to a child stays hidden until its content arrives.</param>
    public void SetCurrentChildValue(string key, string value, bool isSaveFile, bool addifnot)
    {
        if (Find(xdoc_currentUser, key) is { } entry) entry.SetAttributeValue("Value", value);
        else if (addifnot)
        {
            Add(xdoc_currentUser, key, "1");
            Add(xdoc_currentUser, "ModeHelp_" + key.Replace("isMode", "", StringComparison.Ordinal), "0");
        }
        if (isSaveFile) SaveCurrentChild();
    }

    /// <param name="Ismodevalue">Shows the mode to all other children who know it.</param>
    public void SetCurrentChildModeValue(string key, string value, bool isSaveFile, bool addifnot, bool Ismodevalue)
    {
        SetCurrentChildValue(key, value, isSaveFile, addifnot);
        modeHandlers.Value?.Invoke();
        if (!Ismodevalue) return;
        ChangeOtherChildren(child => Find(child, key)?.Attribute("Value") is { } known && (known.Value = "0") != null);
    }

    static XElement? Find(XDocument? child, string key) => child?.Root?.Element(Values)?.Element(key);

    static void Add(XDocument? child, string key, string value) => child?.Root?.Element(Values)?.Add(new XElement(key, new XAttribute("Value", value)));

    void SaveCurrentChild()
    {
        if (xdoc_currentUser != null) XMLParser.SaveXML(xdoc_currentUser, currentUser_XML_Name, true);
    }

    /// <param name="change">False when nothing had to be changed.</param>
    void ChangeOtherChildren(Func<XDocument, bool> change)
    {
        foreach (var name in LoadCreatedUserDataFromAddUser().Where(name => name != CurrentActiveChildName))
        {
            var file = ChildFiles.ProfileOf(name);
            if (XMLParser.ParseXML(file, XMLParser.FileLocation.PersistantResource, true) is { } child && change(child)) XMLParser.SaveXML(child, file, true);
        }
    }
}
