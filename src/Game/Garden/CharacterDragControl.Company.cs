using System.Numerics;

namespace Pemko.Game.Garden;

public sealed partial class CharacterDragControl
{
    /// <summary>Between two friends, and the most that a toy adds to it. Farther up or down than that they stand well behind each other.</summary>
    const float Apart = 130, ToyAdds = 200, SameHeight = 190;

    /// <summary>By his whole height.</summary>
    const float FaceHeight = .6f;

    /// <summary>From here he sees what the other one does.</summary>
    const float Near = 450;

    /// <summary>Seconds: so little of what he says may still sound when he goes on.</summary>
    const float LastWords = .5f;

    /// <summary>What he does when he is tapped, one after the other.</summary>
    static readonly (string Said, string Clip)[] answers = [("Hello4", "Front_Hi"), ("Pe_Laugh_3", "Intro/Pemko_Room_Touch/Touch_Tummy1"), ("Yahhhh1", "Happy_Jumping")];

    int nextAnswer;
    double speaksUntil;
    float words;

    bool IsSpeaking => Now < speaksUntil;

    /// <summary>He says one thing at a time: longer words cut off what he was saying, a short cry waits for no end and is left out.</summary>
    internal void Speak(SoundClip? clip)
    {
        if (clip == null) return;
        if (speaksUntil - Now > LastWords)
        {
            if (clip.Length < words) return;
            FallSilent();
        }
        Voice.PlayOneShot(clip);
        (words, speaksUntil) = (clip.Length, Now + clip.Length);
    }

    void FallSilent()
    {
        Voice.Stop();
        speaksUntil = 0;
    }

    /// <summary>Somebody tapped him.</summary>
    IEnumerable<string> SayHello()
    {
        (CurrentStatus, since) = (Status.Idle, Now);
        var (said, clip) = answers[nextAnswer];
        nextAnswer = (nextAnswer + 1) % answers.Length;
        FallSilent();
        Say(said);
        yield return clip;
    }

    CharacterDragControl Other => IsZuli ? Garden.Pemko : Garden.Zuli;

    /// <summary>Where the other one stands, or the seat on which he moves about.</summary>
    Vector2 Spot => Toy != null && Object.IsBelow(Toy.Object) ? Garden.PlaceOf(Object.Parent!) : Place;

    /// <summary>Something hides his face.</summary>
    bool IsHidden => IsHiddenAt(Place.X, Ground!);

    bool IsHiddenAt(float x, Ground ground) => Garden.IsCovered(new(x, ground.Y), FaceHeight * Object.Size.Y * ground.Size);

    /// <summary>He hides the other one.</summary>
    bool IsInTheWay => PlaceBeside(Place) != Place.X;

    /// <summary>The nearest place at which he doesn't hide the other one, least of all one who plays.</summary>
    float PlaceBeside(Vector2 place)
    {
        var other = Other;
        if (other.IsCarried || other.CurrentStatus == Status.Intro) return place.X;
        var spot = other.Spot;
        if (MathF.Abs(spot.Y - place.Y) > SameHeight) return place.X;
        float toy = other.Toy == null ? spot.X : Garden.PlaceOf(other.Toy.Object).X;
        float room = Apart + (other.Toy == null ? 0 : Math.Clamp(other.Toy.Object.Size.X / 2 - Apart / 2, 0, ToyAdds));
        float left = MathF.Min(spot.X, toy) - room, right = MathF.Max(spot.X, toy) + room;
        if (place.X <= left || place.X >= right) return place.X;
        bool isLeft = place.X - left < right - place.X;
        if (IsSeenAt(left) != IsSeenAt(right)) isLeft = IsSeenAt(left);
        return isLeft ? left : right;

        bool IsSeenAt(float x) => Within(x) == x && !IsHiddenAt(x, Garden.GroundBelow(place));
    }

    IEnumerable<string> StepAside()
    {
        LeapTo(Ground!, PlaceBeside(Place) - Place.X, .1f);
        yield return "Toy_Garden/Happy_Jumping_Half_2";
    }

    /// <summary>Somebody put him down: he makes room for the other one, and claps when that one plays.</summary>
    IEnumerable<string> ComeDown()
    {
        (CurrentStatus, since) = (Status.Idle, Now);
        yield return "Toy_Garden/Pe_Hanging_R";
        if (IsInTheWay)
            foreach (var clip in StepAside()) yield return clip;
        if (Other.Toy == null || MathF.Abs(Other.Place.X - Place.X) > Near) yield break;
        Say("Clap");
        yield return "Clapping";
    }
}
