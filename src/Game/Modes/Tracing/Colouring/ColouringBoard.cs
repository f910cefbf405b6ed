using System.Numerics;
using Pemko.Game.Family;
using Pemko.Game.ModeHost;
using Pemko.Game.Shell;

namespace Pemko.Game.Modes.Tracing.Colouring;

/// <summary>
/// The child takes a colour and taps what it belongs to. What decides that, and what the board looks like, is the mode's. Every tap is a question of its own.
/// </summary>
public abstract partial class ColouringBoard : Mode
{
    const float GateSeconds = .5f;

    readonly List<SelectionSwatch> swatches = [];
    readonly List<Colourable> things = [];

    /// <summary>The colours of both boards by the names of their pots.</summary>
    public List<string> Names { get; set; } = [];
    public List<Color> colors { get; set; } = [];

    /// <summary>Folder of the pictures of the pots.</summary>
    public string SwatchFolder { get; set; } = "";

    /// <summary>Seconds without touches after a pot was tapped.</summary>
    public float PotRest { get; set; } = GateSeconds;

    public SceneObject swatchPanel { get; set; } = null!;
    public SceneObject answerPanel { get; set; } = null!;

    /// <summary>Is copied for each colour, and for each thing.</summary>
    public SelectionSwatch swatchClone { get; set; } = null!;
    public Colourable AnswerClone { get; set; } = null!;

    public SoundSource _audioSource { get; set; } = null!;
    public SoundClip? Right_Answer { get; set; }
    public SoundClip? Wrong_answer { get; set; }
    public SoundClip? objectsInSound { get; set; }
    public List<SoundClip> Color_Button_Select { get; set; } = [];

    public int RightMatchCount { get; private set; }

    public IReadOnlyList<Colourable> Things => things;

    public SelectionSwatch Selected => swatches.Find(swatch => swatch.selected)!;

    /// <summary>Makes a pot for each of these colours, and takes the first one.</summary>
    protected void AddSwatches(IEnumerable<int> indices)
    {
        foreach (int index in indices)
        {
            var swatch = swatchClone.Object.Copy(swatchPanel).Need<SelectionSwatch>();
            swatch.Initialize(colors[index], $"{SwatchFolder}/{Names[index]}");
            Enter(swatch.Object, 0);
            swatches.Add(swatch);
        }
        Select(swatches[0]);
    }

    protected Colourable AddThing(Vector2 place, string picture, Color wanted)
    {
        var thing = AnswerClone.Object.Copy(answerPanel).Need<Colourable>();
        (thing.Wanted, thing.Image.Sprite, thing.Object.AnchoredPosition) = (wanted, picture, place);
        things.Add(thing);
        return thing;
    }

    /// <summary>Pops up at a moment of its own.</summary>
    protected void Enter(SceneObject piece, float after)
    {
        var size = piece.Scale;
        (piece.Scale, piece.Active) = (Vector2.Zero, true);
        piece.AnimateScale(size, .45f).Delay(after + .5f + World.Random.NextSingle() * .3f).Ease(Ease.BackOut).OnStart(() => Play(objectsInSound));
    }

    /// <summary>A pot was tapped, perhaps while the board still rests: who is quick needn't do it twice.</summary>
    public void HandleSwatchClick(SceneObject button)
    {
        if (button.Get<SelectionSwatch>() is not { } swatch) return;
        if (this.AnswerPress(button, rest: PotRest, click: () => Play(ToneOf(swatch)))) Choose(swatch);
        else if (!InputController.IsHeld && !swatch.selected) Take(swatch);
    }

    /// <summary>One of the things was tapped. The rest only holds off what would be wrong.</summary>
    public void HandleShapeClick(SceneObject button)
    {
        if (InputController.IsHeld || button.Get<Colourable>() is not { } thing) return;
        if (InputController.canInput || thing.Wanted == Selected.swatchColor) Paint(thing, Selected);
    }

    /// <summary>The child dips a finger into a pot, to carry its colour away.</summary>
    internal void Take(SelectionSwatch swatch)
    {
        Play(ToneOf(swatch));
        Choose(swatch);
    }

    internal void Paint(Colourable thing, SelectionSwatch swatch)
    {
        if (thing.isFilled) return;
        Touched();
        Select(swatch);
        InputController.Instance.DisableInputForDelay(GateSeconds);
        ReportCardController.Instance.UpdateTotalQuestionCount();
        if (thing.Wanted == swatch.swatchColor) Fill(thing);
        else Refuse(thing);
    }

    /// <summary>How the friends take it. <see cref="RightMatchCount"/> tells how many were right before.</summary>
    protected virtual void OnRight(Colourable thing) { }
    protected virtual void OnWrong() { }

    /// <summary>The first pot is taken already, and says so.</summary>
    protected void Greet()
    {
        Play(ToneOf(Selected));
        Splash(Selected);
    }

    SoundClip ToneOf(SelectionSwatch swatch) => Color_Button_Select[swatches.IndexOf(swatch)];

    void Choose(SelectionSwatch swatch)
    {
        Touched();
        Select(swatch);
        Splash(swatch);
    }

    static void Splash(SelectionSwatch swatch) => Splash(swatch.Object, "Side_Color_Drops", swatch.swatchColor);

    void Select(SelectionSwatch swatch)
    {
        foreach (var other in swatches) other.selected = other == swatch;
    }

    void Fill(Colourable thing)
    {
        Demonstration!.ArmAfterAnswer();
        thing.Fill();
        Splash(thing.Object, "Fish_Click_Particle", thing.Wanted);
        Play(Right_Answer);
        OnRight(thing);
        ReportCardController.Instance.UpdateTotalCorrectCount();
        if (++RightMatchCount == things.Count) Host.SetCorrectCount(RightMatchCount, null);
    }

    void Refuse(Colourable thing)
    {
        thing.Refuse();
        StartRoutine(Host.WrongAnimation(thing.Object, 0));
        ReportCardController.Instance.UpdateTotalWrongCount();
        OnWrong();
    }

    static void Splash(SceneObject on, string effect, Color colour) => World.Current.Effects.Spawn(effect, on).Tint = colour;

    protected void Play(SoundClip? clip) => _audioSource.PlayOneShot(clip);
}
