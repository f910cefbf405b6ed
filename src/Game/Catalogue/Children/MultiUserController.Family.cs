/*
 * Keeps the family as one element per child in xdoc_allUserData, while what belongs to a child
 * lies in a profile file found by the name. Adding, renaming and deleting change the list and save
 * it, and go through SetCurrentActiveChild when another child or name becomes current. The name is
 * the only key, so list and files must change together.
 */
using System.Xml.Linq;
using Pemko.Game.Catalogue.Files;

namespace Pemko.Game.Catalogue.Children;

/// <summary>Who belongs to the family.</summary>
public sealed partial class MultiUserController
{
    const string Child = "StudentName";

    IEnumerable<XElement> Children => xdoc_allUserData.Descendants(Child);

    public List<string> LoadCreatedUserDataFromAddUser() => [.. Children.Select(NameOf)];

    public int CheckUsersCount() => Children.Count();

    public bool IsStudentAddAlready(string name) => Children.Any(child => string.Equals(NameOf(child), name, StringComparison.OrdinalIgnoreCase));

    public void OnAddNewUser(string name, bool IsCurrentActive)
    {
        // Must be in the list before the switch, which marks the child of this name active and the
        // others not.
        xdoc_allUserData.Root!.Add(new XElement(Child, new XAttribute("Name", name), new XAttribute("IsActive", IsCurrentActive ? "true" : "false")));
        if (IsCurrentActive) SetCurrentActiveChild(name, true);
        if (iSAddChildFromSet) CSVDataReader.Instance?.SetBundleStatus();
        iSAddChildFromSet = false;
        SaveList();
    }

    public void OnEditUserDetails(string newName, string oldName)
    {
        if (newName == oldName) return;
        // Moved before the switch below, which loads the profile by its new name and creates a
        // default one when it finds none.
        ChildFiles.Move(Storage, ChildFiles.ProfileOf(oldName), ChildFiles.ProfileOf(newName));
        CSVDataReader.Instance?.JsonRename(oldName, newName);
        Find(oldName)?.SetAttributeValue("Name", newName);
        SaveList();
        if (oldName == CurrentActiveChildName) SetCurrentActiveChild(newName, true);
        childHandlers.Value?.Invoke();
    }

    public void OnDeleteXml(string name)
    {
        foreach (var file in ChildFiles.AllOf(name)) Storage.Delete(file);
        Find(name)?.Remove();
        SaveList();
        // The first child left takes over; after the last one is deleted the current name stays.
        if (name == CurrentActiveChildName && Children.FirstOrDefault() is { } next) SetCurrentActiveChild(NameOf(next), true);
        childHandlers.Value?.Invoke();
    }

    static string NameOf(XElement child) => child.Attribute("Name")?.Value ?? "";

    XElement? Find(string name) => Children.FirstOrDefault(child => NameOf(child) == name);

    void SaveList() => XMLParser.SaveXML(xdoc_allUserData, allUserData_XML_Name, true);
}
