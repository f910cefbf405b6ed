using static Pemko.Workshop.Places.TemplateText;

namespace Pemko.Workshop.Places;

/// <summary>
/// The garden with everything at its place, and a template for each toy. Things lie on five canvases between the grounds on which friends stand, so that these walk
/// behind and before them.
/// </summary>
sealed class GardenTemplates(Place place)
{
    const string Pack = "pemkogarden", Drawn = "drawn";
    const float Middle = 320;

    /// <summary>What stands before each ground is drawn over the friends there (6, 16, 22, 24) and under those on the next one.</summary>
    static readonly int[] orders = [0, 11, 19, 23, 25];

    readonly ThingTemplate things = new(new(Pack), isPassed: true);

    public MadeFiles[] Make()
    {
        var templates = MadeFiles.InPack(Pack, "Prefabs", Drawn);
        foreach (var (name, thing) in place.Things.Where(thing => thing.Value is { IsToy: true, Parts.Length: > 0 }))
        {
            var text = new TemplateText("A toy of the garden.");
            things.Write(text, 0, name, thing);
            text.Save(templates, name);
        }
        Garden().Save(templates, "Garden");
        return [templates, PlacesCommand.Motions(Pack, place)];
    }

    TemplateText Garden()
    {
        var text = new TemplateText("The ground of the garden with all that stands on it.");
        text.Line(0, $"Garden size={Number(place.Size![0])}x{Number(place.Size[1])}");
        Layer(text, 1, "Ground", "ground");
        var lines = place.Lines!.ToArray();
        foreach (var (name, y) in lines) text.Line(1, $"{name} anchor=left pivot=0,1{At(0, y - Middle)} size={Number(place.Size[0])}x10");
        var bands = place.Things.OrderBy(Depth).ToLookup(thing => lines.Count(line => line.Value < Depth(thing)));
        for (int i = 0; i <= lines.Length; i++)
        {
            text.Line(1, $"{(i == 0 ? "Far" : "Before" + lines[i - 1].Key)} stretch");
            if (i > 0) text.Line(2, $"+ SubCanvas Order={orders[i]}");
            if (i > 0) text.Line(2, "+ TouchReceiver");
            foreach (var (name, thing) in bands[i]) Write(text, name, thing);
            if (i == lines.Length) Layer(text, 2, "Front", "front");
        }
        return text;
    }

    /// <summary>How near it is: by its foot, but for landmarks, and for what friends walk over.</summary>
    float Depth(KeyValuePair<string, Thing> thing) => thing.Value switch
    {
        { IsFar: true } => thing.Value.Y - 200,
        { IsFlat: true } => place.Lines!["Layer2"] + 1,
        _ => thing.Value.Y,
    };

    void Write(TemplateText text, string name, Thing thing)
    {
        var at = $" anchor=left{At(thing.X, thing.Y - Middle)}";
        if (!thing.IsToy) things.Write(text, 2, name, thing, at);
        else if (HasOwn(name) || thing.Parts.Length > 0) text.Line(2, $"{name} : Prefabs/{Pack}/{(HasOwn(name) ? "" : Drawn + "/")}{name}{at}{(thing.Parts.Length == 0 && thing.Scale != 1 ? $" scale={Number(thing.Scale)}" : "")}");
    }

    /// <summary>Somebody wrote what the toy does.</summary>
    static bool HasOwn(string toy) => File.Exists(Path.Combine(Project.Content, "Packs", Pack, "Prefabs", Pack, toy + ".scene"));

    static void Layer(TemplateText text, int depth, string name, string picture)
    {
        text.Line(depth, $"{name} anchor=left pivot=0,0.5");
        text.Line(depth + 1, $"+ Picture Sprite={Pack}/{picture} TakesTouches=no");
    }
}
