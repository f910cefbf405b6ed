using Pemko.Game.Home;
using Pemko.Game.Play;
using Pemko.Game.Shell;

namespace Pemko.Game.Characters;

/// <summary>
/// Pemko beside the board. He does one thing at a time (<see cref="Performance"/>), and whoever asks for another one never has to mind what he was doing. The
/// other files are sorted by what he does: <c>Idles</c>, <c>Cheers</c>, <c>Dances</c>, <c>Travels</c>, <c>Sides</c>, <c>LookIns</c>, <c>PopUps</c>.
/// </summary>
public sealed partial class LionSpineAnimationController : LiveInstance<LionSpineAnimationController>, IPointerClick
{
    Performance performance = null!;

    /// <summary>How often he was asked for something.</summary>
    int asked;

    public AnimationState AnimationState { get; private set; }

    static GameplayUI? Frame => GameplayUI.Instance;

    Skeleton Skeleton => Object.Need<Skeleton>();

    /// <summary>During some activities he is away.</summary>
    bool IsSeen => Object.ActiveInScene && GameUIController.Instance.LionCanvas is not { Enabled: false };

    /// <summary>What he says when he is tapped is the screen's business now.</summary>
    internal bool HasAnAnswer => Frame?.Screen?.Get<IPlayScreen>() is { LetsPemkoAnswer: true };

    public void OnPointerClick(PointerData pointer) => OnpemkoClick();

    /// <summary>The child tapped him.</summary>
    public void OnpemkoClick() => Frame?.Screen?.Get<IPlayScreen>()?.PemkoClick();

    protected override void OnCreated()
    {
        base.OnCreated();
        LionAnchrPos = Object.AnchoredPosition;
        Skeleton.Voice = this;
        performance = new(Skeleton, StandBy) { BeforeNext = BeginWhatWaits };
        LetTodayDiffer(PreferedLangugaeController.Instance.EarlierStarts);
    }

    protected override void OnEnabled()
    {
        indexRightMatchAnim = 0;
        pemkoisOutSide = false;
        setDefaultPosition();
        Do(AnimationState.Normal, StandBy());
    }

    /// <summary>A visit may be short: it doesn't begin in the same way each evening.</summary>
    void LetTodayDiffer(int earlierStarts)
    {
        LionTransationCount = earlierStarts % 4;
        if (earlierStarts == 0) return;
        lstPemkoCorrectAnim.Shuffle();
        Refusals.Shuffle();
    }

    /// <summary>Leaves what he was doing, with the noises that still belonged to it.</summary>
    void Do(AnimationState state, IEnumerable<string> animations)
    {
        asked++;
        StopRoutines(nameof(PlayClip));
        AnimationState = state;
        performance.Begin(animations);
    }

    /// <summary>What was asked for while he was busy comes before the next animation.</summary>
    bool BeginWhatWaits()
    {
        if (AnimationState != AnimationState.MotivationSound) return false;
        Do(AnimationState.Normal, Encourage());
        return true;
    }
}
