using System.Numerics;
using Pemko.Engine.Resources.Pictures;
using Pemko.Engine.StateMachines;
using Pemko.Game.DragDrop;
using Pemko.Game.Shell;

namespace Pemko.Game.Garden.Board;

/// <summary>The drawing board: a finger paints with the pencil that was chosen last. The painting is kept soon after each stroke and is there again tomorrow.</summary>
public sealed class TexturePainter : OneFinger
{
    const float OutOfRack = 30, SlideSeconds = .15f, UntilKept = 1, UntilQuiet = .15f;
    const string KnowsDuster = "DusterHelp";

    static readonly Stamp point = new(5), wide = new(25);
    static readonly Pixel white = new(255, 255, 255);

    /// <summary>By the names of the pencils.</summary>
    static readonly Dictionary<string, Pixel> colours = new()
    {
        ["Red"] = new(255, 0, 0),
        ["Skyblue"] = new(76, 204, 255),
        ["Green"] = new(0, 255, 0),
        ["Yellow"] = new(255, 255, 0),
        ["Purple"] = new(178, 51, 178),
        ["Orange"] = new(255, 128, 0),
        ["Pink"] = new(255, 191, 204),
        ["Blue"] = new(0, 0, 255),
        ["Brown"] = new(128, 64, 0),
        ["Black"] = new(0, 0, 0),
    };

    Painting painting = null!;
    SceneObject? pencil;
    float inRack;
    int strokes;
    bool hasMoved;

    /// <summary>The pencil with which a visit begins.</summary>
    public SceneObject FirstPencil { get; set; } = null!;

    /// <summary>Its "DusterHighlight" calls for attention until the child has used the duster once.</summary>
    public StateMachine Help { get; set; } = null!;

    public SoundSource Scratching { get; set; } = null!;
    public SoundClip? PencilSound { get; set; }
    public SoundClip? DusterSound { get; set; }

    Pixel Paint => colours[pencil!.Name];

    /// <summary>Takes a pencil; bound to all of them.</summary>
    public void CycleToNextColor(SceneObject chosen)
    {
        if (!InputController.canInput || chosen == pencil) return;
        AudioManager.Instance.PlayButtonClickSound();
        Take(chosen);
    }

    /// <summary>The duster goes over the board, and the pencil back into its rack.</summary>
    internal void Wipe(Vector2 place, bool begins)
    {
        if (begins)
        {
            World.Preferences.SetInt(KnowsDuster, 1);
            Help.Play("Rest");
            SlidePencil(0);
            painting.Begin(ShareOf(place), wide, white);
        }
        else painting.GoOn(ShareOf(place), wide, white);
        Scratch(DusterSound);
    }

    internal void EndWiping()
    {
        SlidePencil(OutOfRack);
        KeepSoon();
    }

    protected override void OnCreated()
    {
        painting = new(World);
        Object.Need<Picture>().Pixels = painting.Pixels;
    }

    protected override void OnStarted() => Take(FirstPencil);

    protected override void OnDisabled()
    {
        base.OnDisabled();
        painting.Keep();
    }

    protected override bool Begin(Vector2 place)
    {
        if (!InputController.canInput) return false;
        hasMoved = false;
        painting.Begin(ShareOf(place), point, Paint);
        Scratch(PencilSound);
        return true;
    }

    protected override void Pass(Vector2 place)
    {
        if (!Object.Contains(Object.FromCanvas(place))) return;
        hasMoved = true;
        painting.GoOn(ShareOf(place), point, Paint);
        Scratch(PencilSound);
    }

    protected override void End()
    {
        KeepSoon();
        if (hasMoved) strokes++;
        if (strokes < 2 || World.Preferences.GetInt(KnowsDuster) == 1) return;
        strokes = 0;
        Help.Play("DusterHighlight");
    }

    protected override void Abandon() => painting.Keep();

    void Take(SceneObject chosen)
    {
        if (pencil != null) SlidePencil(0);
        (pencil, inRack) = (chosen, chosen.AnchoredPosition.X);
        SlidePencil(OutOfRack);
    }

    /// <summary>Towards the painting.</summary>
    void SlidePencil(float way) => pencil!.AnimateAnchoredX(inRack - MathF.Sign(inRack) * way, SlideSeconds).Ease(Ease.Linear);

    Vector2 ShareOf(Vector2 place) => (Object.FromCanvas(place) - Object.LowerLeft) / Object.Size;

    void KeepSoon()
    {
        CancelCall(Keep);
        CallAfter(UntilKept, Keep);
    }

    void Keep() => painting.Keep();

    void Scratch(SoundClip? clip)
    {
        Scratching.Clip = clip;
        if (!Scratching.IsClipPlaying) Scratching.Play();
        CancelCall(Scratching.Stop);
        CallAfter(UntilQuiet, Scratching.Stop);
    }
}
