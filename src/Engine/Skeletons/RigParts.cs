using System.Numerics;

namespace Pemko.Engine.Skeletons;

/// <summary>
/// What the files of a character say, gathered in order: its own rig, what all friends have in common, its further faces.
/// A later file adds to an earlier one, and its drawing orders replace those of the same name.
/// </summary>
sealed class RigParts
{
    readonly Dictionary<string, int> bones = [];
    readonly Dictionary<string, short> pictures = [];
    readonly List<RigFile.SlotLine> slots = [];

    public string Name { get; private set; } = "";
    public float Scale { get; private set; } = 1;
    public List<Bone> Bones { get; } = [];
    public List<RigPicture> Pictures { get; } = [];
    public Dictionary<string, string[]> Orders { get; } = [];

    /// <summary>Turn, look, nod.</summary>
    public Dictionary<string, Vector2>[] Views { get; } = [[], [], []];
    public Dictionary<string, (string Slot, string Picture)[]> Skins { get; } = [];
    public LifeFile Life { get; private set; } = new();
    public UsualBody? Usual { get; private set; }

    /// <summary>Only now are all pictures known that a slot may show at rest.</summary>
    public IEnumerable<Slot> Slots => slots.Select(s => new Slot(s.Slot, bones[s.Bone], pictures.GetValueOrDefault(s.Picture, Pose.Hidden), new(s.X, s.Y), s.Flip));

    /// <summary>Bones that belong to the character itself, not to the things that everybody can hold.</summary>
    public int OwnBones { get; private set; }

    public void Add(RigFile part, string folder)
    {
        Name = part.Name ?? Name;
        Scale = part.Scale ?? Scale;
        foreach (var bone in part.Bones) Add(bone);
        slots.AddRange(part.Slots);
        foreach (var (name, picture) in part.Pictures) Add(name, picture, folder);
        if (Orders.Count == 0) Orders["usual"] = [.. slots.Select(s => s.Slot)];
        foreach (var (name, order) in part.Orders) Orders[name] = order;
        foreach (var (view, shifts) in new[] { (0, part.Turn), (0, part.Views.Turn), (1, part.Views.Look), (2, part.Views.Nod) })
            foreach (var (bone, shift) in shifts) Views[view][bone] = shift;
        foreach (var (name, skin) in part.Skins) Skins[name] = [.. skin.Select(s => (s.Key, s.Value))];
        TakeHabits(part);
        if (OwnBones == 0) OwnBones = Bones.Count;
    }

    public void TakeHabits(RigFile part) => (Life, Usual) = (part.Life ?? Life, part.Usual ?? Usual);

    void Add(RigFile.BoneLine bone)
    {
        int parent = bone.Parent == null ? -1 : bones[bone.Parent];
        bones[bone.Name] = Bones.Count;
        Bones.Add(new(bone.Name, parent, new(bone.X, bone.Y), bone.Rotation, bone.Length, bone.Upright ? BoneRole.Upright : Role(bone.Name)));
    }

    void Add(string name, RigFile.PictureLine picture, string folder)
    {
        pictures.Add(name, (short)Pictures.Count);
        Pictures.Add(new(name, $"{folder}/{picture.File}", picture.Pivot, new(picture.Size.X, picture.Size.Y), folder == Name));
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
