using Pemko.Engine.Controls;
using Pemko.Engine.Delivery;
using Pemko.Engine.Device;
using Pemko.Engine.Effects;
using Pemko.Engine.Input;
using Pemko.Engine.Physics;
using Pemko.Engine.Resources;
using Pemko.Engine.Resources.Pictures;
using Pemko.Engine.Resources.Preparing;
using Pemko.Engine.Resources.Templates;
using Pemko.Engine.Skeletons;
using Pemko.Engine.Sound;
using Pemko.Engine.StateMachines;
using Pemko.Engine.Text;

namespace Pemko.Engine.Scene;

/// <summary>All that a running game has at hand, by name: begin here when you look for something.</summary>
public sealed partial class World
{
    // The machine around the game; handed in

    /// <summary>Language, keyboard, network, links, and the way out.</summary>
    public IDevice Device => Service<IDevice>();

    /// <summary>The game's own files. A family would miss them, so nothing else writes any.</summary>
    public IStorage Storage => Service<IStorage>();

    /// <summary>Small values that outlast the game.</summary>
    public Preferences Preferences => Service<Preferences>();

    /// <summary>Hands out content packs by name.</summary>
    public PackStore PackStore => Service<PackStore>();

    /// <summary>What picture packs were unpacked into.</summary>
    public UnpackedFiles UnpackedFiles => Service<UnpackedFiles>();

    // What the game is made of, loaded by name

    /// <summary>All files in <c>content/Resources</c>, and those of packs that arrived.</summary>
    public ResourceLibrary Resources => Service<ResourceLibrary>();

    /// <summary>Screens, boards and parts: <c>World.Templates.Create("Prefabs/Parts/Gift")</c>.</summary>
    public TemplateLibrary Templates => Service<TemplateLibrary>();

    public PictureLibrary Pictures => Service<PictureLibrary>();
    public FontLibrary Fonts => Service<FontLibrary>();
    public SkeletonLibrary Skeletons => Service<SkeletonLibrary>();
    public StateMachineLibrary StateMachines => Service<StateMachineLibrary>();
    public SoundLibrary Sounds => Service<SoundLibrary>();

    /// <summary>Confetti, stars and smoke: <c>World.Effects.Spawn("confetti", where)</c>.</summary>
    public EffectPool Effects => Service<EffectPool>();

    // What comes next

    /// <summary>Gets a screen, a board or a part ready while something else is seen: <c>yield return World.Prepare("Prefabs/UIScreens/GamePlay").Ready</c>.</summary>
    /// <param name="template">More can be added to what comes back, or all of it.</param>
    public Preparation Prepare(string? template = null) => template == null ? new(this) : new Preparation(this).Template(template);

    /// <summary>The same for what was made and filled, but is still hidden.</summary>
    public Preparation Prepare(SceneObject hidden) => new Preparation(this).Tree(hidden);

    // What hands do

    /// <summary>Brings presses, drags and drops to the objects under them.</summary>
    public Pointers Pointers => Service<Pointers>();

    /// <summary>All touches as they are, for those who draw or trace.</summary>
    public Touches Touches => Service<Touches>();

    public Keyboard Keyboard => Service<Keyboard>();

    /// <summary>The one control that keys reach.</summary>
    public Selection Selection => Service<Selection>();

    /// <summary>Where a window, a script or a test tells what a hand did.</summary>
    public InputQueue Input => Service<InputQueue>();

    // What goes on

    /// <summary>How loud music, effects, praise and voice are.</summary>
    public SoundMixer Mixer => Service<SoundMixer>();

    /// <summary>Which boxes touch, and what lies below a point.</summary>
    public Boxes Boxes => Service<Boxes>();
}
