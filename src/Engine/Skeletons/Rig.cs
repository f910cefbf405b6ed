using System.Numerics;

namespace Pemko.Engine.Skeletons;

/// <summary>
/// A cut-out character as its files describe it: joints, slots, pictures, drawing orders. It never changes after loading,
/// so any number of skeletons share one.
/// </summary>
public sealed class Rig
{
    readonly Dictionary<string, int> bones, slots, pictures, orders;
    readonly Motions motions;
    readonly Dictionary<string, Clip?> clips = [];

    public string Name { get; }
    public float Scale { get; }

    internal Bone[] Bones { get; }

    /// <summary>This many of them, the first ones, are the character itself.</summary>
    internal int OwnBones { get; }
    internal Slot[] Slots { get; }
    internal RigPicture[] Pictures { get; }

    /// <summary>The slots from back to front.</summary>
    internal short[][] Orders { get; }
    internal int RestOrder { get; }

    /// <summary>Turn, look, nod: how far each bone shifts.</summary>
    internal Shifts[] Views { get; }
    internal Limbs? Limbs { get; }
    internal UsualBody? Usual { get; }
    internal LifeSettings Life { get; }

    /// <summary>Pictures that replace the usual ones, by the name of the skin.</summary>
    internal IReadOnlyDictionary<string, (int Slot, short Picture)[]> Skins { get; }

    internal float[] RestNumbers { get; }
    internal short[] RestPictures { get; }

    internal Rig(RigParts parts, Motions motions)
    {
        (Name, Scale, OwnBones, this.motions) = (parts.Name, parts.Scale, parts.OwnBones, motions);
        (Bones, Slots, Pictures) = ([.. parts.Bones], [.. parts.Slots], [.. parts.Pictures]);
        bones = Index(Bones, b => b.Name);
        slots = Index(Slots, s => s.Name);
        pictures = Index(Pictures, p => p.Name);
        orders = parts.Orders.Keys.Select((name, i) => (name, i)).ToDictionary(o => o.name, o => o.i);
        Orders = [.. parts.Orders.Values.Select(names => names.Select(FindSlot).Where(s => s >= 0).Select(s => (short)s).ToArray())];
        RestOrder = orders.GetValueOrDefault("hands-front");
        RestNumbers = [.. Bones.SelectMany(_ => new[] { 0f, 0, 0, 1, 1 }), .. new float[Channel.OfBody]];
        RestPictures = [.. Slots.Select(s => s.Picture)];
        Views = [.. parts.Views.Select((shifts, i) => new Shifts(this, shifts, mirrors: i != Channel.Nod))];
        Usual = parts.Usual;
        Limbs = Usual != null && FindBone("leg-upper-l") >= 0 ? new Limbs(this, Usual) : null;
        Life = LifeSettings.Read(parts.Life, this);
        Skins = parts.Skins.ToDictionary(s => s.Key, s => s.Value.Select(p => (FindSlot(p.Slot), FindPicture(p.Picture))).ToArray());
    }

    /// <summary>Every name that the game may ask this character to play.</summary>
    public IEnumerable<string> Names => motions.Names(Name);

    /// <summary>
    /// A name of the game, or else the clip of that name; read when first asked for, perhaps ahead of time by another thread. Null when there is neither.
    /// </summary>
    public Clip? Find(string name)
    {
        lock (motions)
        {
            if (!clips.TryGetValue(name, out var clip)) clips[name] = clip = motions.Find(Name, name) is { } draft ? new Clip(name, draft, this) : null;
            return clip;
        }
    }

    public bool HasBone(string name) => bones.ContainsKey(name);
    public bool HasPicture(string name) => pictures.ContainsKey(name);

    internal int FindBone(string name) => bones.GetValueOrDefault(name, -1);
    internal int FindSlot(string name) => slots.GetValueOrDefault(name, -1);
    internal int FindOrder(string name) => orders.GetValueOrDefault(name, RestOrder);
    internal short FindPicture(string name) => (short)pictures.GetValueOrDefault(name, Pose.Hidden);

    /// <summary>Where a joint lies when the character stands at rest.</summary>
    internal Vector2 Rest(int bone) => bone < 0 ? default : Rest(Bones[bone].Parent) + Bones[bone].Joint;

    static Dictionary<string, int> Index<T>(T[] items, Func<T, string> name) => items.Select((item, i) => (name(item), i)).ToDictionary(p => p.Item1, p => p.i);
}
