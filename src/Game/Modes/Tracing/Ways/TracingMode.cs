using System.Numerics;
using Pemko.Engine.StateMachines;
using Pemko.Game.Catalogue.Jsondata;

namespace Pemko.Game.Modes.Tracing.Ways;

/// <summary>
/// A row of the board: an animal, its friend, and a way between them that the child traces stroke by stroke. Here is how it begins; the other files have its
/// guide of dots with the hand, the finger, and the animal's journey at the end.
/// </summary>
public sealed partial class TracingMode : Component
{
    /// <summary>The board slides into its place meanwhile.</summary>
    const float BeforeFirst = .8f;

    IReadOnlyList<Stroke> strokes = [];
    Cover? cover;

    /// <summary>Outline, colour, cover, guide and light rim of the way, from back to front.</summary>
    public Picture borderImage { get; set; } = null!;
    public Picture maskImage { get; set; } = null!;
    public Picture mainImage { get; set; } = null!;
    public Picture lineImage { get; set; } = null!;
    public Picture frontBorderImage { get; set; } = null!;

    /// <summary>The way with all that lies on it.</summary>
    public SceneObject NewRoot { get; set; } = null!;

    /// <summary>The friend on the right.</summary>
    public SceneObject Right { get; set; } = null!;

    /// <summary>Lies over the row while it waits for its turn.</summary>
    public Shape Waiting { get; set; } = null!;

    public SoundSource thisSource { get; set; } = null!;

    public string LetterChar { get; private set; } = "";

    /// <summary>The animal that will go.</summary>
    public SceneObject MovingImage { get; private set; } = null!;

    /// <summary>The row waits for the one before it.</summary>
    public bool PauseTracing { get; private set; }

    static mode34 Board => mode34.Instance!;

    /// <summary>Lays out the way. A little later its first stroke can be traced.</summary>
    public void StartGame(string name, SceneObject movingObj, (Color Fill, Color Outline) colours, bool fliprequired, bool pauseTracing)
    {
        (LetterChar, MovingImage, PauseTracing) = (name, movingObj, pauseTracing);
        NewRoot.Scale = new(1, fliprequired ? -1 : 1);
        (maskImage.Tint, borderImage.Tint) = (colours.Fill, colours.Outline);
        foreach (var (picture, part) in new[] { (maskImage, ""), (borderImage, "-border"), (lineImage, "-dot"), (frontBorderImage, "-extraborder") })
            picture.Sprite = mode34.Gettexture2D(name + part);
        StartOfTracing();
        CallAfter(BeforeFirst, PutLetterSound);
    }

    /// <summary>It is this row's turn.</summary>
    public void StartManualAnimation()
    {
        PauseTracing = false;
        Waiting.AnimateOpacity(0, .4f).OnComplete(() => Waiting.Object.Active = false);
        Object.PunchScale(new(.06f), .5f, 4);
        if (totalParts == 0) PutLetterSound();
        else ShowHand();
    }

    /// <summary>A finished way breathes, once or for good.</summary>
    public void AnimateTracing(bool loop)
    {
        var breath = NewRoot.AnimateScale(NewRoot.Scale * .95f, 1);
        if (loop) breath.PingPong();
        else breath.PingPong(2);
    }

    /// <summary>Strokes that can't be traced are left out, so that no way is without an end.</summary>
    void StartOfTracing()
    {
        if (World.Pictures.Pixels(mode34.Gettexture2D(LetterChar)) is not { } picture || World.Resources.Json<RootObject>(mode34.LayoutOf(LetterChar)) is not { } layout) return;
        strokes = [.. StrokeReader.Read(layout).Where(stroke => stroke.Samples.Count > 0)];
        cover = new(picture, strokes);
        mainImage.Pixels = cover.Shown;
        maskImage.Object.Active = false;        // there is nothing of it to be seen yet
        SetDotsNew();
    }

    /// <summary>Without anything to trace the animal goes at once, but not before its turn.</summary>
    void PutLetterSound()
    {
        if (totalParts > 0 || !PauseTracing) ChangePartPressed(1);
    }

    /// <summary>The animals hop while the finger is on their way.</summary>
    void Cheer(string flag, bool on)
    {
        foreach (var friend in new[] { MovingImage, Right.Need("Image") }) friend.Need<StateMachine>().Set(flag, on);
    }

    /// <summary>A place of the way on the canvas, wherever the row is now.</summary>
    Vector2 OnCanvas(Vector2 place) => Vector2.Transform(place, NewRoot.ToCanvas);

    void Play(SoundClip? clip) => thisSource.PlayOneShot(clip);
}
