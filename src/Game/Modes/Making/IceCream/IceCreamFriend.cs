using System.Numerics;
using Pemko.Game.Characters;
using Pemko.Game.Localisation;
using Pemko.Game.ModeHost;
using Pemko.Game.Packs;
using Pemko.Game.Shell;

namespace Pemko.Game.Modes.Making.IceCream;

/// <summary>Pemko at the counter: he watches, can hardly wait, and eats in the end. His lines are events of his animations and spoken in English only.</summary>
public sealed class IceCreamFriend : Component
{
    const int ShortIdles = 5;
    const float RunSeconds = 1.6f, FarAway = .5f, FarUp = 120;

    const string Idle = "0Final/Idle/Idle", Lines = "IcecreamGame/";

    static readonly string[] lstPemkoCorrectSound = ["fantastic", "Awesome"];

    readonly List<string> lstPemkoCorrectAnim =
    [
        "0Final/Super_Happy", "0Final/Appreciation/Clapping", "0Final/Appreciation/Hurray", "0Final/Appreciation/Thumbs_Up_2", "0Final/Appreciation/Yeahh_1",
        "0Final/Woohoo", "0Final/Wow_2",
    ];

    List<string> lstPemkoIdleLastAnim = ["0Final/Idle/Lookaround_Wow"];
    Performance performance = null!;
    int idleAnimIndex, correctAnimIndex, correctSoundIndex;
    bool isRunning;

    public SoundClip? Run { get; set; }

    /// <summary>He takes a bite: 1, 2, 3.</summary>
    internal event Action<int>? Bites;

    /// <summary>Nothing is left.</summary>
    internal bool HasEaten { get; private set; }

    static bool InEnglish => LocaleManager.InEnglish;

    Skeleton Skeleton => Object.Need<Skeleton>();

    SoundSource Voice => Object.Need<SoundSource>();

    protected override void OnCreated()
    {
        performance = new(Skeleton, Wait);
        Skeleton.Voice = Voice;
        Skeleton.Started += CallOut;
        Skeleton.Happened += OnEvent;
    }

    /// <summary>He runs to the counter from the back of the parlour.</summary>
    internal IEnumerator<Wait> ComeIn()
    {
        var place = Object.AnchoredPosition;
        (Object.Scale, Object.AnchoredPosition) = (new(FarAway), place + new Vector2(0, FarUp));
        isRunning = true;
        performance.Begin(RunIn());
        yield return Engine.Time.Wait.Seconds(.5);
        ActivityView.Instance!.Play(Run);
        Object.AnimateScale(1, RunSeconds).Ease(Ease.Linear);
        Object.AnimateAnchoredPosition(place, RunSeconds).Ease(Ease.Linear);
        yield return Engine.Time.Wait.Seconds(RunSeconds);
        isRunning = false;
    }

    internal void Begin(IceCreamStep step)
    {
        if (step.Waits.Count > 0)
        {
            lstPemkoIdleLastAnim = [.. step.Waits];
            lstPemkoIdleLastAnim.Shuffle();
            idleAnimIndex = 0;
        }
        if (step.Says != "") performance.Begin(InEnglish ? [step.Says] : []);
    }

    internal void Praise(string line) => performance.Begin([InEnglish && line != "" ? line : AnyJoy()]);

    /// <summary>It is in his hands.</summary>
    internal void Eat() => performance.Begin(EatUp());

    /// <summary>A clip of this activity's own pack.</summary>
    internal void Speak(string clip)
    {
        bool isNoise = clip.Contains('_');      // "Eat_Icecream_Yum"; lines are named by their words
        if (isNoise || InEnglish) Voice.PlayOneShot(World.Sounds.Find($"{AssetBundleManager.modeBundleName_3}/{clip}"));
    }

    IEnumerable<string> RunIn()
    {
        while (isRunning) yield return "0Final/N_Front_Run";
        yield return "0Final/N_Front_Run_R";
    }

    IEnumerable<string> EatUp()
    {
        if (InEnglish) yield return "0Final/Vocal/Thank you for making this for me";
        yield return "0Final/Eat_Icecream";
        HasEaten = true;
    }

    IEnumerable<string> Wait()
    {
        for (int i = 0; i < ShortIdles; i++) yield return Idle;
        yield return "0Final/Idle/Idle_EB";
        yield return lstPemkoIdleLastAnim[idleAnimIndex++ % lstPemkoIdleLastAnim.Count];
    }

    string AnyJoy()
    {
        if (correctAnimIndex == 0) lstPemkoCorrectAnim.Shuffle();
        var joy = lstPemkoCorrectAnim[correctAnimIndex];
        correctAnimIndex = (correctAnimIndex + 1) % lstPemkoCorrectAnim.Count;
        return joy;
    }

    void CallOut(string animation)
    {
        if (animation is "0Final/Super_Happy" or "0Final/Appreciation/Clapping" or "0Final/Appreciation/Hurray" or "0Final/Woohoo" or "0Final/Wow_2")
            Voice.PlayOneShot(AssetBundleManager.Instance.LoadAudioFromAssetBundle(lstPemkoCorrectSound[correctSoundIndex++ % lstPemkoCorrectSound.Length]));
    }

    void OnEvent(string name)
    {
        if (name.StartsWith("Bite_", StringComparison.Ordinal)) Bites?.Invoke(name[^1] - '0');
        else if (name.StartsWith(Lines, StringComparison.Ordinal)) Speak(name[Lines.Length..].Replace("’", "").TrimEnd('!'));
    }
}
