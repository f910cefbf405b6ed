using System.Numerics;

namespace Pemko.Game.Garden.Toys;

/// <summary>A piano to hop on. Each key has its own note, under his feet as under a child's finger.</summary>
public sealed class PianoActivity : Toy, IPointerDown
{
    const int Rounds = 2;
    const float KeyDepth = 7, KeySeconds = .3f;

    /// <summary>He begins on the side where he was dropped, but for this much around the middle.</summary>
    const float Middle = 100;

    /// <summary>By how many keys each hop of a clip takes him on.</summary>
    static readonly int[] fromLeft = [0, 1, 1, 1, 0, -1, 0, -1, -1], fromElsewhere = [0, -1, 1, 1, 0, -1, -1, 1, 0];

    static readonly Color[] allColours = [.. new[] { "#f0ff00", "#a900ff", "#ff00df", "#ff5100", "#00ff38", "#00ccff" }.Select(Color.Parse)];

    readonly List<Color> colours = [];
    SceneObject[] keys = [];
    Effect? notes;
    int key, hop;
    double landed;
    bool isFirstTune;

    public SceneObject LeftSeat { get; set; } = null!;
    public SceneObject RightSeat { get; set; } = null!;

    public override Status Activity { get; set; } = Status.PianoActivity;

    public void OnPointerDown(PointerData pointer) => Press(KeyAt(pointer.CanvasPosition));

    /// <summary>The key has done so already.</summary>
    internal override void Answer() { }

    internal override void AnswerFriend() => Press(KeyAt(Friend.Object.CanvasPosition));

    protected override void OnCreated()
    {
        keys = [.. Object.Children.Where(part => part.Name.StartsWith("Key", StringComparison.Ordinal))];
        isFirstTune = EarlierStarts % 2 == 1;
    }

    protected override SceneObject SeatFor(float side) => side > Middle ? RightSeat : side < -Middle ? LeftSeat : Seat;

    protected override IEnumerable<string> Ride()
    {
        using (Sounds.Tune(Friend, isFirstTune ? "BgPianoSound1" : "BgPianoSound2"))
        {
            isFirstTune = !isFirstTune;
            notes = World.Effects.Spawn("Music_note_infinite", Object);
            key = KeyAt(Friend.Object.Parent!.CanvasPosition);
            yield return "Toy_Garden/Pe_Hanging_R";
            for (int i = 0; i < Rounds; i++)
            {
                hop = 0;
                yield return "Toy_Garden/Pe_Piano_Jump";
            }
        }
        Restore();
        yield return JumpOff("Toy_Garden/Happy_Jumping", .3f);
    }

    protected internal override void OnMoment(string name)
    {
        if (name == "Play_Audio") Hop();
        else base.OnMoment(name);
    }

    protected override void Restore() => World.Effects.Return(notes);

    /// <summary>He lands on a key, and is on the next one when he lands again.</summary>
    void Hop()
    {
        Press(key, Friend);
        float seconds = (float)(World.Clock.Now - landed);
        landed = World.Clock.Now;
        var seat = Friend.Object.Parent!;
        int way = (seat == LeftSeat ? fromLeft : fromElsewhere).ElementAtOrDefault(hop++);
        if (way == 0) return;
        key += way;
        Friend.Object.AnimateAnchoredX(keys[key].AnchoredPosition.X - seat.AnchoredPosition.X, seconds).Ease(Ease.QuartInOut);
    }

    int KeyAt(Vector2 place) => Enumerable.Range(0, keys.Length).MinBy(i => MathF.Abs(keys[i].CanvasPosition.X - place.X));

    void Press(int number, CharacterDragControl? friend = null)
    {
        Sounds.Play($"PianoKey{number + 1}", friend);
        var pressed = keys[number];
        var burst = World.Effects.Spawn("PianoParticle", Object);
        burst.Tint = World.Random.Take(colours, allColours);
        burst.Object.CanvasPosition = pressed.CanvasMiddle;
        pressed.KillAnimations();
        pressed.AnchoredPosition = pressed.AnchoredPosition with { Y = -KeyDepth };
        pressed.AnimateAnchoredY(0, KeySeconds).Ease(Ease.Settle);
    }
}
