using Pemko.Engine.Resources.Templates;
using Pemko.Game.Shell;

namespace Pemko.Game.Home.Welcome;

/// <summary>A friend on the welcome page: points at the headline, cheers, rests a little, and begins again.</summary>
public sealed class OnboardingCharacters : Component, IChecked
{
    const int Rests = 4;

    int rests;

    public List<string> Steps { get; set; } = [];
    public string Rest { get; set; } = "";

    /// <summary>Heard with the first step, and after the third one.</summary>
    public SoundClip? yeah { get; set; }
    public SoundClip? laugh { get; set; }

    Skeleton Skeleton => Object.Need<Skeleton>();

    public void AnimationSequence()
    {
        rests = 0;
        Skeleton.Play(Steps[0]);
        foreach (var step in Steps.Skip(1)) Skeleton.Queue(step);
        Skeleton.Queue(Rest, loop: true);
    }

    protected override void OnEnabled()
    {
        Skeleton.Voice = Object.Need<SoundSource>();
        Skeleton.Started += OnStep;
        Skeleton.Completed += OnStepDone;
        Skeleton.Happened += Grow;
    }

    protected override void OnDisabled()
    {
        Skeleton.Started -= OnStep;
        Skeleton.Completed -= OnStepDone;
        Skeleton.Happened -= Grow;
    }

    void OnStep(string animation)
    {
        if (animation == Steps[0]) Cheer(yeah);
    }

    void OnStepDone(string animation)
    {
        if (animation == Steps[2]) Cheer(laugh);
        else if (animation == Rest && ++rests == Rests) AnimationSequence();
    }

    /// <summary>The film may lie over the page: then it alone is heard.</summary>
    void Cheer(SoundClip? clip)
    {
        if (StackManager.Instance.IsInFront(Object)) Object.Need<SoundSource>().PlayOneShot(clip);
    }

    /// <summary>Comes forward for a moment while pointing.</summary>
    void Grow(string happened)
    {
        if (happened != "Scale" || Object.Parent is not { } place) return;
        place.AnimateScale(1.1f, .25f).Ease(Ease.Linear);
        place.AnimateScale(1, .25f).Delay(1).Ease(Ease.Linear);
    }

    IEnumerable<string> IChecked.FindFaults() =>
        from animation in Steps.Append(Rest) where !Skeleton.Has(animation) select $"{Skeleton.Rig} can't do \"{animation}\"";
}
