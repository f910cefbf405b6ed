using Pemko.Game.ModeHost;
using Pemko.Game.Play;
using Pemko.Game.Shell;

namespace Pemko.Game.Characters;

/// <summary>He waits, points at the board, and encourages a child who has been thinking for long.</summary>
public sealed partial class LionSpineAnimationController
{
    const int QuietPasses = 5;
    const string Pointing = "Showing_Alphabets";

    /// <summary>The next encouragement is the first or the second of its two lines.</summary>
    int MotivationCountForSound;

    /// <summary>Waits, after he has jumped into the picture if he wasn't there.</summary>
    public IEnumerator<Wait> Idle(bool isJumpLion)
    {
        Do(AnimationState.Normal, isJumpLion ? JumpIn() : StandBy());
        if (isJumpLion) yield return Wait.Seconds(Skeleton.CurrentLength);
    }

    /// <summary>Shows the child the board, unless he is asked for something else before that.</summary>
    public IEnumerator<Wait> ShowingAlphabats(float time)
    {
        int before = asked;
        if (time > 0) yield return Wait.Seconds(time);
        if (asked == before) Do(AnimationState.Normal, Point());
    }

    /// <summary>As soon as he has finished what he is doing he encourages the child, and again after a while.</summary>
    public void ShowingAlphabatsforMotivation_1()
    {
        if (ActivityView.Instance is not { } activity) return;
        CallAfter(ActivityView.motivationsoundTime, ShowingAlphabatsforMotivation_1);
        if (activity.isanimationRunning) return;        // the child watches
        if (World.Pointers.Held.Any(finger => !finger.IsResting)) return;      // whoever traces or paints slowly is busy
        bool looksIn = GameUIController.Instance is { modeId: ModeTable.Fun, funMode: not FunMode.None };
        if (looksIn) setSideEntryFlag();
        if (looksIn || IsAway) showProperBalloonBlastAnim(true);
        else AnimationState = AnimationState.MotivationSound;
    }

    /// <summary>Encourages the child too, but leans in from the side for it and points.</summary>
    public void ShowingAlphabatsforMotivation()
    {
        setSideEntryFlag();
        SayEncouragement();
        showEntry_Pointing(false);
    }

    /// <summary>Points at the board where he stands, with a word of praise.</summary>
    public void CallMotivationSound()
    {
        GamePlaySounds.Instance.PlayMotivationSound();
        Do(AnimationState.Normal, ["Entry_Pointing"]);
    }

    /// <summary>The child is busy again: he doesn't encourage it, and ends his dance.</summary>
    public void setNormalstate()
    {
        if (AnimationState is AnimationState.MotivationSound or AnimationState.Complete) AnimationState = AnimationState.Normal;
    }

    IEnumerable<string> StandBy()
    {
        while (true)
        {
            for (int i = 0; i < QuietPasses; i++) yield return "Idle";
            yield return "Idle_EB";
            yield return "Idle_New";
            if (Frame?.Screen?.Get<IPlayScreen>()?.Invitation is not { } line) continue;
            Speak(line, BackgroundMusicController.SoundType.vocal, .2f);
            foreach (var animation in Point()) yield return animation;
        }
    }

    /// <summary>From then on he shakes his head at wrong answers, however soon the child goes on.</summary>
    IEnumerable<string> Point()
    {
        try { yield return Pointing; }
        finally { iswrongAnimComplete = true; }
    }

    /// <summary>A kind word and the instruction take turns.</summary>
    IEnumerable<string> Encourage()
    {
        if (ActivityView.Instance?.RemindOfInstruction() != true) SayEncouragement();
        return Point();
    }

    void SayEncouragement()
    {
        Speak(MotivationCountForSound == 0 ? "I believe in you" : "You Can Do It");
        MotivationCountForSound = 1 - MotivationCountForSound;
    }

    static void Speak(string line, BackgroundMusicController.SoundType channel = BackgroundMusicController.SoundType.motivational, float delay = 0) =>
        BackgroundMusicController.Instance.PlayAssetBundleSound(line, channel, delay);
}
