using System.Numerics;
using Pemko.Engine.Resources.Pictures;
using Pemko.Engine.StateMachines;
using Pemko.Game.DragDrop;
using Pemko.Game.Shell;

namespace Pemko.Game.Garden.Board;

/// <summary>The drawing board: a finger paints with the pencil that was chosen last. The painting is kept soon after each stroke and is there again tomorrow.</summary>
public sealed class TexturePainter : OneFinger
{
    const float UntilKept = 1, UntilQuiet = .15f, UntilNextPencil = .5f;
    const string KnowsDuster = "DusterHelp";

    static readonly Stamp point = new(5), wide = new(25);
    static readonly Pixel white = new(255, 255, 255);

    static readonly Dictionary<PaintColor, Pixel> colours = new()
    {
        [PaintColor.Red] = new(255, 0, 0),
        [PaintColor.SkyBlue] = new(76, 204, 255),
        [PaintColor.Green] = new(0, 255, 0),
        [PaintColor.Yellow] = new(255, 255, 0),
        [PaintColor.Purple] = new(178, 51, 178),
        [PaintColor.Black] = new(0, 0, 0),
        [PaintColor.White] = white,
        [PaintColor.Orange] = new(255, 128, 0),
        [PaintColor.Pink] = new(255, 191, 204),
        [PaintColor.Brown] = new(128, 64, 0),
        [PaintColor.Gray] = new(128, 128, 128),
        [PaintColor.Blue] = new(0, 0, 255),
    };

    Painting painting = null!;
    Pixel paint;
    double tookPencil = double.NegativeInfinity;
    int strokes;
    bool hasMoved;

    /// <summary>The one that is in use.</summary>
    public Pencil? Pencil { get; private set; }

    /// <summary>The pencil with which a visit begins.</summary>
    public Pencil FirstPencil { get; set; } = null!;

    /// <summary>Its "DusterHighlight" calls for attention until the child has used the duster once.</summary>
    public StateMachine Help { get; set; } = null!;

    SoundSource Scratching => field ??= Object.Need<SoundSource>();

    /// <summary>Takes a pencil; bound to all of them. A hand that falls on several takes one.</summary>
    public void CycleToNextColor(SceneObject chosen)
    {
        if (!InputController.canInput || chosen == Pencil?.Object || World.Clock.Now - tookPencil < UntilNextPencil) return;
        AudioManager.Instance.PlayButtonClickSound();
        Take(chosen.Need<Pencil>());
    }

    public void UpdatePaintColor(PaintColor newColor) => UpdateCustomColor(colours[newColor]);

    public void UpdateCustomColor(Pixel colour) => paint = colour;

    /// <summary>A new sheet.</summary>
    public void ClearTexture() => painting.Clear();

    public void DeleteSavedTexture() => painting.Delete();

    /// <summary>The duster goes over the board, and the pencil back into its rack.</summary>
    internal void Wipe(Vector2 place, bool begins)
    {
        if (begins)
        {
            Help.Play("Rest");
            Pencil!.GoBack();
            painting.Begin(ShareOf(place), wide, white);
        }
        else
        {
            World.Preferences.SetInt(KnowsDuster, 1);
            painting.GoOn(ShareOf(place), wide, white);
        }
    }

    internal void EndWiping()
    {
        Pencil!.ComeOut(waits: false);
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
        painting.Begin(ShareOf(place), point, paint);
        Scratch(Scratching);
        return true;
    }

    protected override void Pass(Vector2 place)
    {
        if (!Object.Contains(Object.FromCanvas(place))) return;
        hasMoved = true;
        painting.GoOn(ShareOf(place), point, paint);
        Scratch(Scratching);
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

    void Take(Pencil chosen)
    {
        Pencil?.GoBack();
        chosen.ComeOut(waits: Pencil != null);
        (Pencil, tookPencil) = (chosen, World.Clock.Now);
        UpdatePaintColor(Enum.Parse<PaintColor>(chosen.Object.Name, ignoreCase: true));
    }

    Vector2 ShareOf(Vector2 place) => (Object.FromCanvas(place) - Object.LowerLeft) / Object.Size;

    void KeepSoon() => CallAnew(UntilKept, Keep);

    void Keep() => painting.Keep();

    /// <summary>Sounds as long as something moves over the sheet.</summary>
    internal void Scratch(SoundSource sound)
    {
        if (!sound.IsClipPlaying) sound.Play();
        CallAnew(UntilQuiet, sound.Stop);
    }
}
