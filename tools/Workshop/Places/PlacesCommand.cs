namespace Pemko.Workshop.Places;

/// <summary>Turns what the art says about the rooms and the garden into templates and state machines of their packs.</summary>
static class PlacesCommand
{
    public const string Help = "  places   writes the rooms and the garden anew from tools/Workshop/art/places";

    public static int Run()
    {
        MadeFiles[] made = [.. new RoomTemplates(Place.Read("rooms")).Make(), .. new GardenTemplates(Place.Read("garden")).Make()];
        foreach (var folder in made) folder.Write();
        return 0;
    }

    public static MadeFiles Motions(string pack, Place place)
    {
        var (files, motions) = (MadeFiles.InPack(pack, "Animations"), new ThingMotions(pack));
        foreach (var (name, thing) in place.Things)
            if (thing.Motions != null) files.Add(name.Replace(" ", "") + ".json", motions.Write(thing));
        return files;
    }
}
