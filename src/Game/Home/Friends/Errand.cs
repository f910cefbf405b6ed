namespace Pemko.Game.Home.Friends;

/// <summary>
/// Nobody is in two places at once: a friend of the home screen who is about to look in at its edge runs off before, and comes back afterwards.
/// </summary>
public sealed class Errand : Component
{
    const string Run = "Home_Run", RunBack = "Home_Run_Back";

    /// <summary>Canvas units a second at which the feet of a hurried run don't slide.</summary>
    const float Speed = 285, Hurry = 1.25f, Beyond = 110;

    float home;

    internal bool IsAway { get; private set; }

    Skeleton Skeleton => Object.Need<Skeleton>();

    internal static Errand? Of(string rig) => World.Current.Root.GetInChildren<Errand>().FirstOrDefault(errand => errand.Skeleton.Rig == rig);

    /// <returns>seconds until it is out of sight</returns>
    internal float Leave()
    {
        float away = World.View.CanvasSize.X / 2 + Beyond, seconds = (away - home) / Speed;
        IsAway = true;
        Get<LivelyIdle>()!.Enabled = false;
        GoTo(away, Run);
        return seconds;
    }

    internal void Return()
    {
        if (IsRunning && IsAway) GoTo(home, RunBack).OnComplete(Settle);
    }

    protected override void OnCreated() => home = Object.AnchoredPosition.X;

    protected override void OnDisabled()
    {
        Object.KillAnimations();
        Settle();
    }

    Animation GoTo(float place, string run)
    {
        Object.KillAnimations();
        Skeleton.TimeScale = Hurry;
        Skeleton.Play(run, loop: true);
        return Object.AnimateAnchoredX(place, Math.Abs(place - Object.AnchoredPosition.X) / Speed).Ease(Ease.Linear);
    }

    void Settle()
    {
        IsAway = false;
        Skeleton.TimeScale = 1;
        Object.AnchoredPosition = Object.AnchoredPosition with { X = home };
        Get<LivelyIdle>()!.Enabled = true;
    }
}
