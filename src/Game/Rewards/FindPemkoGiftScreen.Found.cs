using Pemko.Engine.StateMachines;
using Pemko.Game.Characters.Lent;

namespace Pemko.Game.Rewards;

/// <summary>The box is open: there he is! Or it is Zuli, who wants the child to seek on.</summary>
public sealed partial class FindPemkoGiftScreen
{
    const float RiseSeconds = .3f, Hidden = -60, Risen = 62, PemkoSize = .82f, ZuliSize = .78f;

    /// <summary>Zuli sits in the box that opens.</summary>
    bool DoCallZuli;

    /// <summary>They rise when he is found.</summary>
    public SceneObject PartyBalloons { get; set; } = null!;

    public Skeleton Rabbit { get; set; } = null!;

    public SoundClip? Gift_OpenPemko { get; set; }
    public SoundClip? Cheering { get; set; }
    public SoundClip? Lion_Surprise { get; set; }
    public SoundClip? Gift_OpenZuli { get; set; }
    public SoundClip? Zuli_NoNo { get; set; }
    public SoundClip? Box_Close { get; set; }
    public SoundClip? Box_Close_All { get; set; }

    SceneObject Container => clickedGiftBox!.Need("Body/PemkoContainer");

    IEnumerator<Wait> FindPemko()
    {
        using (var loan = Host.Lend(Container, _PemkoState.FindPemkoInGift))
        {
            Burst();
            PartyBalloons.Active = true;
            Source.PlayOneShot(Gift_OpenPemko);
            Source.PlayOneShot(Cheering);
            loan.Rig.Enabled = true;
            Rise(loan.Rig, PemkoSize, "Intro/Pe_Surprise");
            yield return Wait.Seconds(.3);
            loan.Rig.Object.Need<SoundSource>().PlayOneShot(Lion_Surprise);
            yield return Wait.Seconds(2.9);
            yield return Close(loan.Rig);
            HideTitle();
            Source.PlayOneShot(Box_Close_All);
            Tell("Pemko_Exit");
            yield return Wait.Seconds(2);
        }
        yield return Wait.Seconds(.5);
        GoOn();
    }

    IEnumerator<Wait> FindZuli()
    {
        Source.PlayOneShot(Gift_OpenZuli);
        Burst();
        Rabbit.Object.SetParent(Container, keepPlace: false);
        Rabbit.Object.Active = true;
        Rabbit.Voice = Rabbit.Object.Need<SoundSource>();
        Rise(Rabbit, ZuliSize, "Z_Saying_No");
        yield return Wait.Seconds(.2);
        Rabbit.Object.Need<SoundSource>().PlayOneShot(Zuli_NoNo);
        yield return Wait.Seconds(2.3);
        yield return Close(Rabbit);
        Rabbit.Object.Active = false;
        yield return Wait.Seconds(1.3);
        Shuffle();
    }

    void Burst()
    {
        World.Effects.Spawn("rewardBlastEffect", clickedGiftBox, new(0, 70));
        World.Effects.Spawn("giftBalloons_particle_findpemko", clickedGiftBox, new(0, 30));
    }

    static void Rise(Skeleton friend, float size, string animation)
    {
        (friend.Object.AnchoredPosition, friend.Object.Scale) = (new(0, Hidden), default);
        friend.Object.AnimateAnchoredY(Risen, RiseSeconds).Ease(Ease.BackOut);
        friend.Object.AnimateScale(size, RiseSeconds).Ease(Ease.BackOut);
        friend.Clear();
        friend.Play(animation);
    }

    Wait Close(Skeleton friend)
    {
        friend.Object.AnimateAnchoredY(Hidden, RiseSeconds).Ease(Ease.QuadIn);
        friend.Object.AnimateScale(0, RiseSeconds).Ease(Ease.QuadIn);
        clickedGiftBox!.Need<StateMachine>().Trigger("CloseLid");
        Source.PlayOneShot(Box_Close);
        return Wait.Seconds(.4);
    }
}
