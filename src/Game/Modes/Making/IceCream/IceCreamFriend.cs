using System.Numerics;
using Pemko.Game.Characters;
using Pemko.Game.Localisation;
using Pemko.Game.ModeHost;
using Pemko.Game.Packs;
using Pemko.Game.Shell;

namespace Pemko.Game.Modes.Making.IceCream;

/// <summary>Pemko at the counter: he watches, can hardly wait, and eats in the end. His lines are events of his animations and spoken in English only.</summary>
public sealed class IceCreamFriend : Companion
{
    const float RunSeconds = 1.6f, FarAway = .5f, FarUp = 120;
    const string Lines = "IcecreamGame/";

    static readonly string[] lstPemkoCorrectSound = ["fantastic", "Awesome"];

    int correctSoundIndex;

    public SoundClip? Run { get; set; }

    /// <summary>With these he says how good it is.</summary>
    public List<string> Spoken { get; set; } = [];

    /// <summary>He takes a bite: 1, 2, 3.</summary>
    internal event Action<int>? Bites;

    /// <summary>Nothing is left.</summary>
    internal bool HasEaten { get; private set; }

    static bool InEnglish => LocaleManager.InEnglish;

    protected override void OnCreated()
    {
        base.OnCreated();
        Cheers.Shuffle();
        Skeleton.Started += Praise;
        Skeleton.Happened += OnEvent;
    }

    /// <summary>He runs to the counter from the back of the parlour.</summary>
    internal IEnumerator<Wait> ComeIn()
    {
        var place = Object.AnchoredPosition;
        (Object.Scale, Object.AnchoredPosition) = (new(FarAway), place + new Vector2(0, FarUp));
        Walk("0Final/N_Front_Run", then: "0Final/N_Front_Run_R");
        yield return Wait.Seconds(.5);
        ActivityView.Instance!.Play(Run);
        Object.AnimateScale(1, RunSeconds).Ease(Ease.Linear);
        Object.AnimateAnchoredPosition(place, RunSeconds).Ease(Ease.Linear);
        yield return Wait.Seconds(RunSeconds);
        IsWalking = false;
    }

    internal void Begin(IceCreamStep step)
    {
        if (step.Waits.Count > 0 && (InEnglish || step is ConeStep))        // in later steps he waits with words, and those are English
        {
            Waits = [.. step.Waits];
            Waits.Shuffle();
        }
        if (step.Says != "") Perform(InEnglish ? [step.Says] : []);
    }

    /// <summary>Something was done.</summary>
    internal void Like(string line)
    {
        if (InEnglish && line != "") Perform(line);
        else BeGlad();
    }

    /// <summary>It is in his hands.</summary>
    internal void Eat() => Perform(EatUp());

    /// <summary>A clip of this activity's own pack.</summary>
    internal void Speak(string clip)
    {
        bool isNoise = clip.Contains('_');      // "Eat_Icecream_Yum"; lines are named by their words
        if (isNoise || InEnglish) Say(World.Sounds.Find($"{AssetBundleManager.modeBundleName_3}/{clip}"));
    }

    IEnumerable<string> EatUp()
    {
        if (InEnglish) yield return "0Final/Vocal/Thank you for making this for me";
        yield return "0Final/Eat_Icecream";
        HasEaten = true;
    }

    void Praise(string animation)
    {
        if (Spoken.Contains(animation)) Say(AssetBundleManager.Instance.LoadAudioFromAssetBundle(lstPemkoCorrectSound[correctSoundIndex++ % lstPemkoCorrectSound.Length]));
    }

    void OnEvent(string name)
    {
        if (name.StartsWith("Bite_", StringComparison.Ordinal)) Bites?.Invoke(name[^1] - '0');
        else if (name.StartsWith(Lines, StringComparison.Ordinal)) Speak(name[Lines.Length..].Replace("’", "").TrimEnd('!'));
    }
}
