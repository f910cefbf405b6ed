using Pemko.Game.Characters.Lent;
using Pemko.Game.Home;
using Pemko.Game.Shell;

namespace Pemko.Game.Rewards;

/// <summary>Pemko comes quite near and plays with the child: he jumps, plays peekaboo or lets a balloon go.</summary>
public sealed class PemkoSpecialScreen : RewardScreen
{
    /// <summary>In this order; each start of the game begins with the next one.</summary>
    static readonly _PemkoState[] shows = [_PemkoState.Jump, _PemkoState.PeekBoo, _PemkoState.BalloonRelease, _PemkoState.Jump];

    /// <summary>Garlands hang from the edge of the window: lower, their strings would end in the sky.</summary>
    protected override Ease Leaving => Ease.QuadIn;

    public override void StartShow() => StartRoutine(StartPemkoAnimation());

    public IEnumerator<Wait> StartPemkoAnimation()
    {
        var host = MainScreen_Pemko.Instance!;
        var show = shows[(PreferedLangugaeController.Instance.EarlierStarts + ConstantData.Instance.counter++) % shows.Length];
        using (var loan = host.Lend(Board, show))
        {
            loan.Player.Touch.Active = true;
            yield return Wait.For(StartRoutine(show switch
            {
                _PemkoState.PeekBoo => loan.Player.StartPickabooAnimation(),
                _PemkoState.BalloonRelease => loan.Player.StartBalloonReleaseAnimation(),
                _ => loan.Player.StartJumpAnimation(),
            }));
        }
        host.UpdateStatusForGameplay(CharacterModuleStatus.EnableNext, true);
    }
}
