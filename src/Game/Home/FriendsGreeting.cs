using Pemko.Engine.Resources.Templates;
using Pemko.Game.Shell;

namespace Pemko.Game.Home;

/// <summary>One after the other the friends say who they are, each with its own motion and voice, and the others look over to it.</summary>
public sealed class FriendsGreeting : Component, IChecked
{
    const float Before = 1.2f, Between = .17f;
    const string Hello = "Home_Hi", HearLeft = "Home_Hear_Left", HearRight = "Home_Hear_Right";      // every rig has its own motion for them

    public List<Skeleton> Friends { get; set; } = [];

    protected override void OnStarted() => StartRoutine(Greet());

    IEnumerable<string> IChecked.FindFaults() =>
        from friend in Friends from name in new[] { Hello, HearLeft, HearRight } where !friend.Has(name) select $"{friend.Rig} can't do \"{name}\"";

    IEnumerator<Wait> Greet()
    {
        yield return Wait.Seconds(Before);
        foreach (var friend in Friends)
        {
            yield return Wait.Until(IsHomeInFront);
            StartRoutine(LookOver(friend));
            friend.Play(Hello);
            Speak(friend);
            yield return Wait.Seconds(friend.CurrentLength);
        }
    }

    /// <summary>Not all at once: friends are no choir.</summary>
    IEnumerator<Wait> LookOver(Skeleton speaker)
    {
        foreach (var listener in Friends)
        {
            if (listener == speaker) continue;
            yield return Wait.Seconds(Between);
            listener.Play(IsLeftOf(speaker, listener) ? HearLeft : HearRight);
        }
    }

    /// <summary>As the listener sees it, who looks at us.</summary>
    static bool IsLeftOf(Skeleton speaker, Skeleton listener) => speaker.Object.Position.X > listener.Object.Position.X;

    static void Speak(Skeleton friend)
    {
        if (friend.Get<SoundSource>() is not { } voice) return;
        friend.Voice = voice;
        voice.Play();
    }

    static bool IsHomeInFront() => StackManager.Instance.IsHomeInFront;
}
