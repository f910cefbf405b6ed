using System.Text;
using Pemko.Engine.Scene;
using Pemko.Engine.Skeletons;

namespace Pemko.Engine.Tests.Skeletons;

/// <summary>A world with a puppet of two bones, whose animations take a second each, and a notebook of all that it tells.</summary>
sealed class PuppetWorld : IDisposable
{
    static readonly Dictionary<string, string> files = new()
    {
        ["common/skeleton.json"] = """{"life": {"blink": {"every": [3, 3], "steps": [["eyes-closed", 0.1]], "open": ["eyes-open"]}}}""",
        ["puppet/rig.json"] = """
            {"name": "puppet", "bones": [{"name": "root"}, {"name": "head", "parent": "root", "y": -50}], "slots": [{"slot": "face", "bone": "head", "picture": "smile"}, {"slot": "eyes", "bone": "head", "picture": "eyes-open"}],
             "pictures": {"smile": {"file": "smile.svg", "pivot": [5, 5], "size": [10, 10]}, "frown": {"file": "frown.svg", "pivot": [5, 5], "size": [10, 10]},
                          "eyes-open": {"file": "open.svg", "pivot": [5, 5], "size": [10, 10]}, "eyes-closed": {"file": "closed.svg", "pivot": [5, 5], "size": [10, 10]}}}
            """,
        ["names.json"] = """{"puppet": {"Toys/Nod twice": {"clip": "nod", "times": 2}}}""",
        ["clips/nod.json"] = """{"length": 1, "events": [[0, "down"], [0.5, "up"]], "tracks": {"head.r": [[0, 0], [0.5, 40, "linear"], [1, 0, "linear"]]}}""",
        ["clips/look.json"] = """{"length": 1, "tracks": {"head.x": [[0, 10]], "face": [[0, "frown"], [0.5, "usual"]]}}""",
        ["clips/sway.json"] = """{"length": 1, "loop": true, "tracks": {"head.r": [[0, 8], [0.5, -40], [1, 8]]}}""",
        ["clips/spin.json"] = """{"length": 0.5, "tracks": {"root.r": [[0, 0], [0.5, 90, "linear"]]}}""",
    };

    public World World { get; } = new(seed: 1, log: _ => { });
    public Skeleton Puppet { get; }
    public List<string> Told { get; } = [];

    public PuppetWorld()
    {
        World.Provide(new SkeletonLibrary(World, name => files.TryGetValue(name, out var text) ? new MemoryStream(Encoding.UTF8.GetBytes(text)) : null));
        Puppet = new SceneObject("Puppet").Add<Skeleton>();
        Puppet.Rig = "puppet";
        Puppet.Started += name => Told.Add("started " + name);
        Puppet.Happened += name => Told.Add("happened " + name);
        Puppet.Completed += name => Told.Add("completed " + name);
        Puppet.Interrupted += name => Told.Add($"interrupted {name} by {Puppet.Current}");
        Run(.1);
    }

    public void Run(double seconds)
    {
        for (int frames = (int)Math.Round(seconds * 60); frames > 0; frames--) World.Step();
    }

    /// <summary>What was told since the last call.</summary>
    public string Take()
    {
        var told = string.Join(", ", Told);
        Told.Clear();
        return told;
    }

    public void Dispose() => World.Dispose();
}
