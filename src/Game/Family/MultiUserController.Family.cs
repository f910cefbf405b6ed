namespace Pemko.Game.Family;

/// <summary>Who belongs to the family. Each change is stored whole or not at all.</summary>
public sealed partial class MultiUserController
{
    public List<string> LoadCreatedUserDataFromAddUser() => [.. family.Names];

    /// <summary>Parents have given a child its name.</summary>
    public bool IsNamed
    {
        get => Stored.GetInt("IsFirstTimeUserAdd") == 1;
        set => Stored.SetInt("IsFirstTimeUserAdd", value ? 1 : 0);
    }

    public int CheckUsersCount() => family.Names.Count;

    public bool IsStudentAddAlready(string name) => family.Names.Contains(name, StringComparer.OrdinalIgnoreCase);

    /// <summary>Which of the given number of faces the child has, whoever else comes or goes.</summary>
    public int FaceOf(string name, int count)
    {
        if (family.GiveFaces(count)) store.Save(family);
        return family.FaceOf(name);
    }

    public void OnAddNewUser(string name, bool IsCurrentActive)
    {
        if (IsRefused(name, "")) return;
        using var together = World.Storage.Together();
        family.Add(name);
        if (IsCurrentActive) SetCurrentActiveChild(name, true);
        else store.Save(name, ChildProfile.New());
        if (iSAddChildFromSet) Catalogue?.SetBundleStatus();
        iSAddChildFromSet = false;
        store.Save(family);
    }

    /// <summary>Everything that the child has goes on under the new name.</summary>
    public void OnEditUserDetails(string newName, string oldName)
    {
        if (IsRefused(newName, oldName)) return;
        using var together = World.Storage.Together();
        if (oldName == CurrentActiveChildName) SaveCurrentChild();
        store.Rename(oldName, newName);
        family.Rename(oldName, newName);
        store.Save(family);
        if (oldName == CurrentActiveChildName) SetCurrentActiveChild(newName, true);
        onCurrentChildChange.Tell(hear => hear());
    }

    /// <summary>When the child played, the first of the others does now; when there is none, a new one.</summary>
    public void OnDeleteXml(string name)
    {
        using var together = World.Storage.Together();
        store.Delete(name);
        family.Remove(name);
        store.Save(family);
        if (family.Names.Count == 0) OnAddNewUser(DefaultChildName, true);
        else if (name == CurrentActiveChildName) SetCurrentActiveChild(family.Names[0], true);
        onCurrentChildChange.Tell(hear => hear());
    }

    /// <summary>Two children of one name would write into the same files.</summary>
    bool IsRefused(string name, string present)
    {
        var taken = family.Names.Any(other => other != present && string.Equals(other, name, StringComparison.OrdinalIgnoreCase));
        if ((taken ? "another child has it" : ChildFiles.Objection(name)) is not { } objection) return false;
        World.Log.Error($"A child can't have this name: {objection}");
        return true;
    }
}
