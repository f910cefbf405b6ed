using Pemko.Game.Shell;

namespace Pemko.Game.Characters.Lent;

/// <summary>He hops like a kangaroo, from one side of the meadow to the other, and wants the child to hop along.</summary>
public sealed partial class ManagePemkoParent
{
    const string Hopping = "Intro/Pe_Jump_Jump_Jump_Kangaroo_Loop";
    const float HopSeconds = .589f, HopWidth = 250;

    /// <summary>Which landing is heard next; it goes on from show to show.</summary>
    int jumpSoundCounter = 1;
    int jumpCounter;

    /// <summary>"How about we both jump together?", "Let's jump!", "Jump, jump, jump!"</summary>
    public SoundClip? jump_intro { get; set; }
    public SoundClip? letsjump { get; set; }
    public SoundClip? jump { get; set; }

    /// <summary>His landings.</summary>
    public SoundClip? Big_Ball_1 { get; set; }
    public SoundClip? Big_Ball_2 { get; set; }

    public IEnumerator<Wait> StartJumpAnimation()
    {
        yield return Wait.Seconds(.5);
        yield return SlideIn(new(0, Ground), Whole);
        if (IsEnglish)
        {
            yield return Perform("Intro/How about we both jump together", jump_intro);
            yield return Perform("Intro/Pe_Lets_Jump", letsjump);
        }
        yield return Perform("Intro/Pe_Jump_Jump_Jump_Kangaroo_P", IsEnglish ? null : releaseBalloonlaugh);
        yield return Perform(Hopping, IsEnglish ? jump : null, .35f);
        yield return Wait.Seconds(.2);
        yield return Perform(Hopping, IsEnglish ? jump : releaseBalloonlaugh, IsEnglish ? .35f : 0);
        yield return Wait.Seconds(.2);
        yield return Perform("Intro/Pe_Jump_Jump_Jump_Kangaroo_R");
        yield return SlideOut();
    }

    void Hop(string moment)
    {
        if (moment == "Play_Audio") Land();
        else StartRoutine(PemkoLeftRightMove());
    }

    void Land()
    {
        BackgroundMusicController.Instance._SFX?.PlayOneShot(jumpSoundCounter == 1 ? Big_Ball_1 : Big_Ball_2);
        jumpSoundCounter = jumpSoundCounter % 3 + 1;
        World.Effects.Spawn("dust", Object.Parent, Object.LocalPosition);
    }

    /// <summary>Three hops: to the right, back and to the left; the next time they begin where these ended.</summary>
    IEnumerator<Wait> PemkoLeftRightMove()
    {
        bool first = jumpCounter == 0;
        jumpCounter = (jumpCounter + 1) % 2;
        foreach (float x in first ? [HopWidth, 0, -HopWidth] : new[] { 0, HopWidth, 0 })
        {
            Object.AnimateAnchoredX(x, HopSeconds);
            yield return Wait.Seconds(HopSeconds);
        }
    }
}
