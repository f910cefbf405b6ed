using Pemko.Engine.Scene;
using Pemko.Engine.Skeletons;
using Pemko.Engine.Sound;
using Pemko.Engine.Time;
using Pemko.Game.Shell;

namespace Pemko.Game.Home;

/// <summary>One after the other the friends wave and say who they are, each with its own voice.</summary>
public sealed class FriendsGreeting : Component
{
    const float Before = 1.2f, Overlap = .4f;

    public List<Skeleton> Friends { get; set; } = [];

    /// <summary>What they do while they speak; every rig has its own motion for it.</summary>
    public string Animation { get; set; } = "Home_Hi";

    protected override void OnStarted() => StartRoutine(Greet());

    IEnumerator<Wait> Greet()
    {
        yield return Wait.Seconds(Before);
        foreach (var friend in Friends)
        {
            yield return Wait.Until(IsHomeInFront);
            friend.Play(Animation);
            if (AudioManager.Instance.SoundStatus && friend.Get<SoundSource>() is { } voice)
            {
                friend.Voice = voice;
                voice.Play();
            }
            yield return Wait.Seconds(friend.CurrentLength - Overlap);
        }
    }

    static bool IsHomeInFront() => StackManager.Instance.GetPeekScreenName() == "MainMenu";
}
