using Pemko.Game.Shell;

namespace Pemko.Game.Characters;

/// <summary>Pemko beside the board.</summary>
public sealed class LionSpineAnimationController : LiveInstance<LionSpineAnimationController>
{
    const string Quiet = "Idle", SetOff = "N/Pe_N_Fun_Walk_P", Walk = "N/Pe_N_Fun_Walk", Arrive = "N/Pe_N_Fun_Walk_R";

    /// <summary>Seconds that the landscape takes to pass.</summary>
    public float LionTransationTime => 4.5f;

    Skeleton Skeleton => Object.Need<Skeleton>();

    /// <summary>He walks to the next activity while the landscape passes.</summary>
    public IEnumerator<Wait> LionTransation()
    {
        Skeleton.Play(SetOff);
        yield return Wait.Seconds(Skeleton.CurrentLength);
        Skeleton.Play(Walk, loop: true);
        yield return Wait.Seconds(LionTransationTime - .5f);
        Skeleton.Play(Arrive);
        yield return Wait.Seconds(Skeleton.CurrentLength);
        Skeleton.Play(Quiet, loop: true);
    }

    protected override void OnEnabled() => Skeleton.Play(Quiet, loop: true);
}
