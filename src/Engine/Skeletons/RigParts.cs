using System.Numerics;
using System.Text.Json;
using SkiaSharp;

namespace Pemko.Engine.Skeletons;

/// <summary>
/// What the files of a character say, gathered in order: its own rig, what all friends have in common, its further faces.
/// A later file adds to an earlier one, and its drawing orders replace those of the same name.
/// </summary>
sealed class RigParts
{
    static readonly string[] ViewNames = ["turn", "look", "nod"];

    readonly Dictionary<string, int> bones = [];
    readonly Dictionary<string, short> pictures = [];
    readonly List<(JsonElement Json, int Bone)> slots = [];

    public string Name { get; private set; } = "";
    public float Scale { get; private set; } = 1;
    public List<Bone> Bones { get; } = [];
    public List<RigPicture> Pictures { get; } = [];
    public Dictionary<string, string[]> Orders { get; } = [];
    public Dictionary<string, Vector2>[] Views { get; } = [[], [], []];
    public Dictionary<string, (string Slot, string Picture)[]> Skins { get; } = [];
    public JsonElement Life { get; private set; }

    /// <summary>Only now are all pictures known that a slot may show at rest.</summary>
    public IEnumerable<Slot> Slots => slots.Select(s => new Slot(s.Json.Text("slot")!, s.Bone,
        pictures.GetValueOrDefault(s.Json.Text("picture") ?? "", Pose.Hidden), new(s.Json.Number("x"), s.Json.Number("y")), s.Json.IsTrue("flip")));

    /// <summary>Bones that belong to the character itself, not to the things that everybody can hold.</summary>
    public int OwnBones { get; private set; }

    public void Add(JsonElement part, string folder)
    {
        Name = part.Text("name") ?? Name;
        Scale = part.Number("scale", Scale);
        foreach (var bone in part.Items("bones")) AddBone(bone);
        foreach (var slot in part.Items("slots")) slots.Add((slot, bones[slot.Text("bone")!]));
        foreach (var picture in part.Members("pictures")) AddPicture(picture.Name, picture.Value, folder);
        if (Orders.Count == 0) Orders["usual"] = [.. slots.Select(s => s.Json.Text("slot")!)];
        foreach (var order in part.Members("orders")) Orders[order.Name] = [.. order.Value.EnumerateArray().Select(s => s.GetString()!)];
        AddViews(part);
        foreach (var skin in part.Members("skins")) Skins[skin.Name] = [.. skin.Value.EnumerateObject().Select(s => (s.Name, s.Value.GetString()!))];
        TakeLife(part);
        if (OwnBones == 0) OwnBones = Bones.Count;
    }

    public void TakeLife(JsonElement part)
    {
        if (part.Child("life") is { ValueKind: JsonValueKind.Object } life) Life = life;
    }

    void AddBone(JsonElement json)
    {
        string name = json.Text("name")!;
        int parent = json.Text("parent") is { } above ? bones[above] : -1;
        bones[name] = Bones.Count;
        Bones.Add(new(name, parent, new(json.Number("x"), json.Number("y")), json.Number("rotation"), json.Number("length"), json.IsTrue("upright") ? BoneRole.Upright : Role(name)));
    }

    void AddPicture(string name, JsonElement json, string folder)
    {
        var (pivot, size) = (json.GetProperty("pivot").Point(), json.GetProperty("size").Point());
        pictures.Add(name, (short)Pictures.Count);
        Pictures.Add(new(name, folder + "/" + json.Text("file"), new(pivot.X, pivot.Y), new(size.X, size.Y), folder == Name));
    }

    void AddViews(JsonElement part)
    {
        for (int i = 0; i < ViewNames.Length; i++)
            foreach (var shift in part.Members(ViewNames[i]).Concat(part.Child("views").Members(ViewNames[i])))
                Views[i][shift.Name] = shift.Value.Point();
    }

    static BoneRole Role(string name) => name switch
    {
        "hips" => BoneRole.Hips,
        "arm-upper-l" or "arm-upper-r" => BoneRole.UpperArm,
        "leg-upper-l" or "leg-upper-r" => BoneRole.Thigh,
        "leg-lower-l" or "leg-lower-r" or "foot-l" or "foot-r" => BoneRole.Leg,
        _ => BoneRole.Hanging,
    };
}
