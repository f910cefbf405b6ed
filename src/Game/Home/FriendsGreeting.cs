using Pemko.Engine.Scene;
using Pemko.Engine.Skeletons;
using Pemko.Engine.Sound;
using Pemko.Engine.Time;
using Pemko.Game.Shell;

namespace Pemko.Game.Home;

/// <summary>One after the other the friends wave and say who they are, each with its own voice.</summary>
public sealed class FriendsGreeting : Component
{
    const float Before = 1.2f, Between = .35f;

    public List<Skeleton> Friends { get; set; } = [];

    /// <summary>What they do while they speak.</summary>
    public string Animation { get; set; } = "Front_Hi";

    protected override void OnStarted() => StartRoutine(Greet());

    IEnumerator<Wait> Greet()
    {
        yield return Wait.Seconds(Before);
        foreach (var friend in Friends)
        {
            yield return Wait.Until(IsHomeInFront);
            friend.Play(Animation);
            if (AudioManager.Instance.SoundStatus && friend.Get<SoundSource>() is { Clip: { } words } voice)
            {
                friend.Voice = voice;
                voice.Play();
                yield return Wait.Seconds(words.Length);
            }
            yield return Wait.Seconds(Between);
        }
    }

    static bool IsHomeInFront() => StackManager.Instance.GetPeekScreenName() == "MainMenu";
}
