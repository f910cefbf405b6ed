using Pemko.Game.Characters;
using Pemko.Game.ModeHost;

namespace Pemko.Game.Modes.Making.Juice;

/// <summary>Pemko on his way to his juice.</summary>
public sealed class JuiceFriend : Component
{
    const int ShortIdles = 8;

    static readonly string[] lstPemkoWrongAnim = ["Saying_No", "Saying_No_1", "Saying_No_2"];

    readonly List<string> lstPemkoIdleLastAnim = ["Showing_Alphabets", "Front_Hi", "Idle_New"];
    Performance performance = null!;
    int idleAnimIndex, PemkoWrongAnimIndex;

    /// <summary>He goes on walking until this is off.</summary>
    internal bool IsWalking { get; set; }

    protected override void OnCreated()
    {
        performance = new(Object.Need<Skeleton>(), Wait);
        Object.Need<Skeleton>().Started += Sound;
        Object.Need<Skeleton>().Voice = Voice;
    }

    SoundSource Voice => Object.Need<SoundSource>();

    internal void SayNo() => performance.Begin([lstPemkoWrongAnim[PemkoWrongAnimIndex++ % lstPemkoWrongAnim.Length]]);

    internal void Do(params string[] animations) => performance.Begin(animations);

    internal void DoAny(params string[] animations) => performance.Begin([animations[World.Random.Next(animations.Length)]]);

    /// <summary>Walks until told otherwise.</summary>
    internal void Walk(string walk, string? first = null, string? last = null)
    {
        IsWalking = true;
        performance.Begin(Walking());

        IEnumerable<string> Walking()
        {
            if (first != null) yield return first;
            while (IsWalking) yield return walk;
            if (last != null) yield return last;
        }
    }

    /// <summary>Stays as he is, with the glass at his mouth, or goes on.</summary>
    internal void KeepStill(bool still) => Object.Need<Skeleton>().TimeScale = still ? 0 : 1;

    /// <summary>He has his juice: nothing more to show or to ask for.</summary>
    internal void StopAsking() => lstPemkoIdleLastAnim.RemoveAll(animation => animation != "Front_Hi");

    IEnumerable<string> Wait()
    {
        for (int i = 0; i < ShortIdles; i++) yield return "Idle";
        yield return "Idle_EB";
        var last = lstPemkoIdleLastAnim[idleAnimIndex++ % lstPemkoIdleLastAnim.Count];
        if (last == "Idle_New") Mode39.Instance?.Speak("introStep4");
        else if (last != "Front_Hi") GamePlaySounds.Instance.PlayIdleMotivationSound();
        yield return last;
    }

    void Sound(string animation)
    {
        if (animation == "Pe_Good_Luck_Gif") GamePlaySounds.Instance.PlayMotivationSound();
        else if (animation == "Clapping") ActivityView.Instance!.Play(World.Sounds.Find("effects/clap"));
        else if (ClipOf(animation) is { } clip) Voice.PlayOneShot(World.Sounds.Find(clip));
    }

    static string? ClipOf(string animation) => animation switch
    {
        "Front_Hi" => "voice/Mode39_Content/Lion_say_Hi",
        "Smiling" => "voice/Mode39_Content/Pemko_laugh",
        "Eat_Yummy" => "voice/Mode39_Content/Delicious_Lick",
        "Happy_Jumping" => "voice/Mode39_Content/Pemko_Happy_2",
        "Pe_Yeahh" => "voice/Mode39_Content/Pemko_Happy_6",
        "Wow2" => "voice/Mode39_Content/Pemko_Wow",
        "Juice Mode/Pe_Idle_To_Happy_Walk_Left_P" => "voice/Mode39_Content/Pemko_Happy_7",
        "Saying_No" or "Saying_No_1" or "Saying_No_2" => "voice/Mode39_Content/Pemko_No",
        _ => null,
    };
}
