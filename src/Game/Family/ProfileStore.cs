namespace Pemko.Game.Family;

/// <summary>
/// The family's files. A damaged one is set aside and gives way to what it was before; only when nothing is left of it does it count as missing.
/// </summary>
sealed class ProfileStore(World world)
{
    const string List = "UserData.xml";

    IStorage Files => world.Storage;

    /// <summary>Who played here before, also those whom a damaged list has forgotten. None at the first start.</summary>
    public ChildList? LoadList()
    {
        var list = Files.Load(List, ChildList.Read, world.Log, "the list of children");
        var children = Files.List().Select(ChildFiles.ChildOf).OfType<string>().ToList();
        list?.JoinAccents(children);
        foreach (var child in children)
            if (list?.Names.Contains(child) != true && IsProfile(child)) (list ??= ChildList.New()).Add(child);
        world.Log.Hide(list?.Names ?? []);
        return list;
    }

    public ChildProfile? Load(string child) => Files.Load(ChildFiles.ProfileOf(child), ChildProfile.Read, world.Log, "a child's profile");

    public void Save(ChildList list)
    {
        world.Log.Hide(list.Names);
        Files.Write(List, list.Write());
    }

    public void Save(string child, ChildProfile profile) => Files.Write(ChildFiles.ProfileOf(child), profile.Write());

    public void Rename(string child, string newName)
    {
        foreach (var (from, to) in ChildFiles.AllOf(child).Zip(ChildFiles.AllOf(newName)))
        {
            if (from == to || Files.Read(from) is not { } content) continue;
            Files.Delete(from);
            Files.Write(to, content);
        }
    }

    /// <summary>A new child of the same name begins anew.</summary>
    public void Delete(string child)
    {
        foreach (var file in ChildFiles.AllOf(child)) Files.Delete(file);
    }

    /// <summary>Leaves what isn't one where it is.</summary>
    bool IsProfile(string child)
    {
        try { return Files.Read(ChildFiles.ProfileOf(child)) is { } content && ChildProfile.Read(content) != null; }
        catch (Exception) { return false; }
    }
}
