using System.Numerics;
using Pemko.Game.Play;
using Pemko.Game.Shell;

namespace Pemko.Game.Characters;

/// <summary>Zuli looks in from the lower right corner during play, with her board, and goes again. While she is there nobody can call her a second time.</summary>
public sealed class Rabbit_Gameplay : LiveInstance<Rabbit_Gameplay>
{
    const float SlideSeconds = .3f;

    /// <summary>She leans into the picture, and stands upright below it.</summary>
    const float Tilt = 25;

    static readonly Vector2 away = new(150, -330), overNext = new(12, 112);

    Performance performance = null!;
    Vector2 here;

    public SoundClip? Zuli_Laguh { get; set; }

    public bool IsRabbitInScreen { get; private set; }

    Skeleton RabbitSkeletonAnimation => Object.Need<Skeleton>();

    /// <summary>Cheers with Pemko about a right answer.</summary>
    public void RabbitEnterWithBoard()
    {
        if (IsRabbitInScreen) return;
        GamePlaySounds.Instance.PlayCorrectMotivationSound();
        Visit(["Enter_With_Board"]);
    }

    /// <summary>Shows the child where to look.</summary>
    public void ZuliHint()
    {
        if (!IsRabbitInScreen) Visit(Hint());
    }

    /// <summary>Comes and stays until she is sent away.</summary>
    public void RabbitEntry()
    {
        if (!IsRabbitInScreen) Visit(Stay().Prepend("See_Board_Entry"));
    }

    public void ZuliSeeBoardGo()
    {
        if (IsRabbitInScreen) Visit(["See_Board_Go"]);
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        here = Object.AnchoredPosition;
        performance = new(RabbitSkeletonAnimation);
    }

    /// <summary>Play begins or ends: she isn't there.</summary>
    protected override void OnEnabled()
    {
        CancelCall(RabbitEnterWithBoard);
        Object.KillAnimations();
        (Object.AnchoredPosition, Object.Rotation) = (away, 0);
        RabbitSkeletonAnimation.Enabled = IsRabbitInScreen = false;
    }

    void Visit(IEnumerable<string> show)
    {
        RabbitSkeletonAnimation.Enabled = IsRabbitInScreen = true;
        Move(GameplayUI.Instance is { Controls.IsCornerTaken: true } ? here + overNext : here, Tilt);
        performance.Begin(ThenLeave(show));
    }

    IEnumerable<string> Hint()
    {
        yield return "See_Board_Entry";
        StartRoutine(BackgroundMusicController.Instance.PlayClip(Zuli_Laguh, BackgroundMusicController.SoundType.sfx, 0, false));
        yield return "See_Board_Go";
    }

    static IEnumerable<string> Stay()
    {
        yield return "See_Board_Idle";
        while (true)
        {
            for (int i = 0; i < 3; i++) yield return "See_Board_Idle";
            yield return "See_Board_Idle_2";
        }
    }

    IEnumerable<string> ThenLeave(IEnumerable<string> show)
    {
        foreach (var animation in show) yield return animation;
        Move(away, 0).OnComplete(() => RabbitSkeletonAnimation.Enabled = IsRabbitInScreen = false);
    }

    Animation Move(Vector2 to, float rotation)
    {
        Object.KillAnimations();
        Object.AnimateRotation(rotation, SlideSeconds);
        return Object.AnimateAnchoredPosition(to, SlideSeconds);
    }
}
