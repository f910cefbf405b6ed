namespace Pemko.Workshop.Places;

/// <summary>Turns what the art says about the rooms and the garden into templates and state machines of their packs.</summary>
static class PlacesCommand
{
    public const string Help = "  places   writes the rooms and the garden anew from tools/Workshop/art/places";

    public static int Run()
    {
        new RoomTemplates(Place.Read("rooms")).Write();
        new GardenTemplates(Place.Read("garden")).Write();
        return 0;
    }

    /// <summary>The folder of a pack for files of one kind, empty.</summary>
    public static string Folder(string pack, string kind, string below = "")
    {
        var folder = Path.Combine(Project.Content, "Packs", pack, kind, pack, below);
        if (Directory.Exists(folder)) Directory.Delete(folder, true);
        return Directory.CreateDirectory(folder).FullName;
    }

    public static void WriteMotions(string pack, Place place)
    {
        var (folder, motions) = (Folder(pack, "Animations"), new ThingMotions(pack));
        foreach (var (name, thing) in place.Things)
        {
            if (thing.Motions == null) continue;
            var file = Path.Combine(folder, name.Replace(" ", "") + ".json");
            Directory.CreateDirectory(Path.GetDirectoryName(file)!);
            File.WriteAllText(file, motions.Write(thing));
        }
    }
}
