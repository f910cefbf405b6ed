using System.Text;
using Pemko.Engine.Drawing;
using Pemko.Engine.Scene;
using Pemko.Engine.Skeletons;
using SkiaSharp;

namespace Pemko.Engine.Tests.Skeletons;

/// <summary>A world with a puppet: a square for a head, and a black one for the mouth beside it, whose animations take a second each, and a notebook of all that it tells.</summary>
sealed class PuppetWorld : IDisposable
{
    const int Size = 200;

    static readonly Dictionary<string, string> files = new()
    {
        ["common/skeleton.json"] = """
            {"life": {"blink": {"every": [3, 3], "steps": [["eyes-closed", 0.1]], "open": ["eyes-open"]}, "talk": {"rate": 60, "mouths": ["small", "wide"]},
             "follow": {"tail": {"tip": [0, 20], "turned": 0.1, "moved": 0.1, "limit": 40, "stiff": 100, "damp": 8}}}}
            """,
        ["puppet/rig.json"] = """
            {"name": "puppet",
             "bones": [{"name": "root"}, {"name": "head", "parent": "root", "y": -50}, {"name": "tail", "parent": "root"}],
             "slots": [{"slot": "face", "bone": "head", "picture": "smile"}, {"slot": "mouth", "bone": "head", "picture": "closed", "x": 8}, {"slot": "eyes", "bone": "head", "picture": "eyes-open", "y": -40}],
             "pictures": {
               "smile": {"file": "red.svg", "pivot": [10, 10], "size": [20, 20]}, "frown": {"file": "blue.svg", "pivot": [10, 10], "size": [20, 20]},
               "closed": {"file": "black.svg", "pivot": [10, 10], "size": [20, 20]},
               "eyes-open": {"file": "black.svg", "pivot": [10, 10], "size": [20, 20]}, "eyes-closed": {"file": "red.svg", "pivot": [10, 10], "size": [20, 20]},
               "small": {"file": "green.svg", "pivot": [10, 10], "size": [20, 20]}, "wide": {"file": "yellow.svg", "pivot": [10, 10], "size": [20, 20]}},
             "skins": {"angry": {"face": "frown"}}}
            """,
        ["puppet/red.svg"] = Square("#ff0000"),
        ["puppet/blue.svg"] = Square("#0000ff"),
        ["puppet/black.svg"] = Square("#000000"),
        ["puppet/green.svg"] = Square("#00ff00"),
        ["puppet/yellow.svg"] = Square("#ffff00"),
        ["torn/rig.json"] = """
            {"name": "torn", "bones": [{"name": "root"}], "slots": [{"slot": "face", "bone": "root", "picture": "smile"}, {"slot": "hat", "bone": "root", "picture": "hat"}],
             "pictures": {"smile": {"file": "red.svg", "pivot": [10, 10], "size": [20, 20]}, "hat": {"file": "lost.svg", "pivot": [10, 10], "size": [20, 20]}}}
            """,
        ["torn/red.svg"] = Square("#ff0000"),
        ["names.json"] = """{"puppet": {"Toys/Nod twice": {"clip": "nod", "times": 2}, "Circle": "Other side", "Other side": "Circle", "For ever": {"clip": "nod", "times": 100000}}}""",
        ["clips/nod.json"] = """{"length": 1, "events": [[0, "down"], [0.5, "up"]], "tracks": {"head.r": [[0, 0], [0.5, 40, "linear"], [1, 0, "linear"]]}}""",
        ["clips/look.json"] = """{"length": 1, "tracks": {"head.x": [[0, 10]], "face": [[0, "frown"], [0.5, "usual"]]}}""",
        ["clips/sway.json"] = """{"length": 1, "loop": true, "tracks": {"head.r": [[0, 8], [0.5, -40], [1, 8]]}}""",
        ["clips/spin.json"] = """{"length": 0.5, "tracks": {"root.r": [[0, 0], [0.5, 90, "linear"]]}}""",
    };

    readonly SKSurface surface = SKSurface.Create(new SKImageInfo(Size, Size));
    readonly Renderer renderer;

    public World World { get; } = new(seed: 1, log: _ => { });
    public Skeleton Puppet { get; }
    public List<string> Told { get; } = [];

    public PuppetWorld()
    {
        World.View.PixelSize = new(Size, Size);
        World.View.CanvasSize = new(Size, Size);
        renderer = new(World) { Bars = Color.White };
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
        for (int frames = (int)Math.Round(seconds * 60); frames > 0; frames--) World.Step(draw: () => renderer.Draw(surface.Canvas));
    }

    /// <summary>The colour that is seen at a place on the canvas, from the middle, y upwards: "#rrggbb".</summary>
    public string ColorAt(float x, float y)
    {
        renderer.Draw(surface.Canvas);
        using var pixels = surface.PeekPixels();
        return "#" + pixels.GetPixelColor((int)(Size / 2 + x), (int)(Size / 2 - y)).ToString()[3..];
    }

    /// <summary>What was told since the last call.</summary>
    public string Take()
    {
        var told = string.Join(", ", Told);
        Told.Clear();
        return told;
    }

    public void Dispose()
    {
        World.Dispose();
        surface.Dispose();
    }

    static string Square(string color) => $"""<svg xmlns="http://www.w3.org/2000/svg" width="20" height="20" viewBox="0 0 20 20"><path fill="{color}" d="M0 0H20V20H0Z"/></svg>""";
}
