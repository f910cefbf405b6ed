using Pemko.Game.Home;
using Pemko.Game.Shell;

namespace Pemko.Game.Characters;

/// <summary>All is solved: he jumps, whistles and dances until something else comes.</summary>
public sealed partial class LionSpineAnimationController
{
    /// <summary>The dances that come next. A day may be short: only the family's first one begins with the simplest.</summary>
    List<Dance> lstDanceTypes => field ??= PreferedLangugaeController.Instance.EarlierStarts > 0 ? [Dance.Disco, Dance.Knees, Dance.Roll] : [Dance.Knees, Dance.Roll, Dance.Knees];

    int shouted;

    /// <summary>The activity is complete.</summary>
    /// <param name="isCallWhistleAnimation">He goes on celebrating after the jump.</param>
    public void HappyJump(bool isCallWhistleAnimation)
    {
        bool isWooHoo = ConstantData.GetRandomBoolean;
        Do(AnimationState.Normal, isCallWhistleAnimation ? Jump(isWooHoo).Concat(Celebrate(isWooHoo)) : Jump(isWooHoo));
        Call(Shouts[shouted++ % Shouts.Count], .2f);
        BackgroundMusicController.Instance.LevelCompletedMusic();
    }

    /// <summary>The end of a balloon game.</summary>
    public void TouchHappyJumping()
    {
        bool isWooHoo = ConstantData.GetRandomBoolean;
        Do(AnimationState.TouchComplete, Jump(isWooHoo).Concat(isWooHoo ? Perform(Dance.Roll) : NextDance()));
        Call(Shouts[shouted++ % Shouts.Count]);
    }

    public void DancePose() => Do(AnimationState.Complete, NextDance());

    /// <summary>A present was opened.</summary>
    public void GiftCollect() => Do(AnimationState.Complete, Whistle().Concat(NextDance()));

    /// <summary>The end of a fun activity.</summary>
    public void OnCompleteAnimationTouchNumber() => Do(AnimationState.Complete, Celebrate(false));

    /// <summary>At the party between two activities he shows the child what is there, then dances.</summary>
    public IEnumerator<Wait> GoodJobAnimation()
    {
        yield return Wait.Until(() => AnimationState != AnimationState.Transacrion);
        var show = Point().Concat(NextDance());
        Do(AnimationState.Complete, Frame is { IsLionInGameplayBoard: false } ? JumpIn().Concat(show) : show);
    }

    static IEnumerable<string> Jump(bool isWooHoo) => [isWooHoo ? "N/Pe_N_Woo_Hoo" : "Happy_Jumping"];

    IEnumerable<string> Celebrate(bool dancesAtOnce)
    {
        if (!dancesAtOnce)
            foreach (var animation in Whistle()) yield return animation;
        foreach (var animation in dancesAtOnce ? Perform(Dance.Roll) : NextDance()) yield return animation;
    }

    IEnumerable<string> Whistle()
    {
        Sound(WhistleSound, .44f);
        yield return "Blowing_Whistle";
    }

    IEnumerable<string> NextDance()
    {
        if (lstDanceTypes.Count == 0) lstDanceTypes.AddRange([Dance.Roll, Dance.Knees, Dance.Disco]);
        var next = lstDanceTypes[0];
        lstDanceTypes.RemoveAt(0);
        return Perform(next);
    }

    /// <summary>Goes on until the child is busy again.</summary>
    IEnumerable<string> Perform(Dance dance)
    {
        AnimationState = AnimationState.Complete;
        yield return dance.Opening;
        for (int i = 0; AnimationState == AnimationState.Complete; i++) yield return dance.Passes[i % dance.Passes.Length];
        yield return dance.Reverse;
    }
}
