using System.Numerics;

namespace Pemko.Game.Characters.Lent;

/// <summary>He hides below the screen and looks out three times, from another place each time.</summary>
public sealed partial class ManagePemkoParent
{
    /// <summary>So near that only his head and his shirt are seen.</summary>
    const float Near = 1.7f, NearGround = -116, Hidden = -720;

    const float PeekSeconds = .4f, Lean = 14;

    public SoundClip? peekaboo_In { get; set; }

    /// <summary>"Peekaboo!"</summary>
    public SoundClip? pickaboo { get; set; }

    /// <summary>His tummy tickles.</summary>
    public SoundClip? Tummy1 { get; set; }

    public IEnumerator<Wait> StartPickabooAnimation()
    {
        yield return Wait.Seconds(.5);
        float side = World.View.CanvasSize.X * 785 / 1136;
        List<(Vector2 From, Vector2 To)> places =
            [(new(0, Hidden), new(0, NearGround)), (new(side, Hidden), new(side - 285, NearGround)), (new(-side, Hidden), new(285 - side, NearGround))];
        while (true)
        {
            var (from, to) = World.Random.AnyOf(places);
            places.Remove((from, to));
            yield return Peek(from, to);
            yield return Perform("Intro/Pe_Peekaboo", pickaboo, .2f);
            if (places.Count == 0) yield return Tickle();
            yield return Move(from, PeekSeconds, Ease.QuartIn);
            if (places.Count == 0) yield break;
        }
    }

    Wait Peek(Vector2 from, Vector2 to)
    {
        Appear(from, Near);
        Object.Rotation = Lean * Math.Sign(from.X);
        StartRoutine(PlayClip(peekaboo_In, 0));
        return Move(to, PeekSeconds, Ease.BackOut);
    }

    Wait Tickle()
    {
        Rig.Clear();
        Rig.Play("Intro/Pemko_Room_Touch/Touch_Tummy1", loop: true);
        StartRoutine(PlayClip(Tummy1, 0));
        return Wait.Seconds(1.9);
    }
}
