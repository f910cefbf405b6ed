using System.Numerics;
using Pemko.Game.Characters;
using Pemko.Game.ModeHost;
using Pemko.Game.Shell;

namespace Pemko.Game.Play;

/// <summary>
/// The ways from one screen to another, each read from top to bottom: under the book, or on foot while the landscape passes. They run inside a
/// <see cref="Change"/>.
/// </summary>
public sealed class Transition : Component
{
    /// <summary>On this one Pemko is at home already.</summary>
    const string SpecialScreen = "PemkoSpecialScreen";

    /// <summary>What takes longer than it may is left behind; a child never waits for something that broke.</summary>
    const float MostSeconds = 6;

    /// <summary>An empty board needs no way.</summary>
    const float Nearby = .5f;

    static GameplayUI Frame => GameplayUI.Instance!;
    static Book_Animation Book => Book_Animation.Instance!;
    static StackManager Stack => StackManager.Instance;
    static int Mode => GameUIController.Instance.modeId;

    static bool IsHome => Stack.MainMenu is { Active: true };

    /// <summary>From the home screen into the first activity.</summary>
    internal IEnumerator<Wait> EnterPlay()
    {
        Frame.NextMode.WelcomeNewChild();
        Frame.NextMode.SetModeId();
        Frame.NextMode.RememberVisit();
        var ahead = Prepare(true).Tree(Frame.Front);
        Frame.gamePlayBackground.PrepareNext(ahead);
        yield return Book.Close(withPemko: true);
        yield return Ready(ahead);
        Stack.MainMenu!.Active = false;
        Frame.Show(true);
        yield return Wait.Frame;            // not all in one, which would halt the balloons
        BackgroundMusicController.Instance.startGamePlayMusic(.5f);
        GameStart();
        yield return Ready();
        yield return Book.Open();
        Frame.Controls.ButtonAnimation(false, 0, false);
    }

    /// <summary>From an activity or a reward to what follows it.</summary>
    internal IEnumerator<Wait> OnChangeAndMoveBackground()
    {
        var left = Frame.Screen!;
        bool wasReward = StackManager.IsBackAllowed(left), wasUnderBook = !wasReward && ModeTable.Current.UnderBook;
        Frame.Controls.ButtonAnimation(true, 0, false);
        Frame.HasReplay = false;
        LionSpineAnimationController.Instance?.UpdateLionTransitionAnimationId();
        yield return Leave(left, wasReward ? .5f : ModeTable.Current.LeaveSeconds);
        bool isActivity = Frame.Cycle.isNextStartGamePlay();
        if (isActivity) Frame.NextMode.SetModeId(wasReward);
        if (isActivity && Mode != ModeTable.Fun) BackgroundMusicController.Instance.startGamePlayMusic(1);       // everything else brings a tune of its own
        yield return Wait.For(StartRoutine(wasUnderBook || isActivity && ModeTable.Current.UnderBook ? UnderTheBook(left, isActivity) : OnFoot(left, isActivity)));
    }

    /// <summary>Home again, from wherever the child is.</summary>
    internal IEnumerator<Wait> LeavePlay()
    {
        ActivityView.Instance?.FallSilent();
        LionSpineAnimationController.Instance?.setNormalstate();
        BackgroundMusicController.Instance.EndWords();
        Frame.Controls.ButtonAnimation(true, 0, false);
        yield return Book.Close(withPemko: true, behindIt: EndScreens);
        GoHome();
        yield return Wait.Seconds(.4);
        yield return Book.Open();
    }

    /// <summary>Any other change that nobody should see.</summary>
    internal IEnumerator<Wait> UnderTheBook(Action change)
    {
        yield return Book.Close();
        change();
        yield return Book.Open();
    }

    /// <summary>However a change went, the child is somewhere afterwards, and sees it.</summary>
    internal IEnumerator<Wait> Settle()
    {
        if (!IsHome && !Frame.Screen.Exists()) GoHome();
        if (Book.isBookAnimationCalled) yield return Book.Open();
    }

    IEnumerator<Wait> UnderTheBook(SceneObject left, bool isActivity)
    {
        var ahead = Prepare(isActivity);
        Frame.gamePlayBackground.PrepareNext(ahead);
        yield return Book.Close();
        Stack.Remove(left);
        LionSpineAnimationController.Instance?.resetPosforBalloonPop(true);
        yield return Ready(ahead);
        Frame.gamePlayBackground.TurnPage();
        if (isActivity) GameStart();
        else OpenReward();
        yield return Ready();
        yield return Book.Open();
        if (isActivity) Frame.Controls.ButtonAnimation(false, 0, false);
        else Screen?.StartShow();
    }

    IEnumerator<Wait> OnFoot(SceneObject left, bool isActivity)
    {
        var pemko = LionSpineAnimationController.Instance!;
        Stack.Remove(left);
        var ahead = Prepare(isActivity);
        bool walks = isActivity || Frame.Cycle.NextScreenName != SpecialScreen;
        float seconds = walks ? pemko.LionTransationTime : Nearby;
        if (walks)
        {
            var setsOff = pemko.StartRoutine(pemko.LionTransation());
            yield return Wait.Until(() => setsOff.IsOver);
            Frame.gamePlayBackground.MoveGamePlayBackground(seconds, pemko.LionTransationPace);
        }
        if (!isActivity)
        {
            yield return Ready(ahead);
            SlideIn(OpenReward(), seconds, pemko.LionTransationPace);
        }
        yield return Wait.Seconds(seconds);
        if (isActivity)
        {
            yield return Ready(ahead);
            GameStart();
            Frame.Controls.ButtonAnimation(false, 1.5f, false);
            yield return Ready();
        }
        else Screen?.StartShow();
    }

    static IPlayScreen? Screen => Frame.Screen?.Get<IPlayScreen>();

    /// <summary>The board does what it has to before it goes.</summary>
    Wait Leave(SceneObject left, float least)
    {
        var steps = left.Get<IPlayScreen>() is { } screen ? StartRoutine(screen.Leave()) : null;
        double now = World.Clock.Now;
        return Wait.Until(() => World.Clock.Now >= now + least && (steps is not { IsOver: false } || World.Clock.Now >= now + MostSeconds));
    }

    Wait Ready() => UntilOrSoon(() => Screen is not { IsReady: false });

    Wait Ready(Preparation ahead) => UntilOrSoon(() => ahead.IsReady);

    Wait UntilOrSoon(Func<bool> condition)
    {
        double end = World.Clock.Now + MostSeconds;
        return Wait.Until(() => condition() || World.Clock.Now >= end);
    }

    /// <summary>Draws the next screen while the child still sees something else, so that it comes without a halt.</summary>
    Preparation Prepare(bool isActivity)
    {
        var ahead = World.Prepare();
        string?[] templates = isActivity ? ["GamePlay", Mode == ModeTable.Fun ? FunActivities.Next : ModeTable.Current.Template] : [Frame.Cycle.NextScreenName];
        foreach (var template in templates)
            if (template != null && StackManager.IsBuilt(template)) ahead.Template("Prefabs/UIScreens/" + template);
        return ahead;
    }

    static void GameStart()
    {
        Frame.ShowPemko(!ModeTable.Current.HidesPemko);
        Stack.SpawnUIScreen("GamePlay");
    }

    static SceneObject? OpenReward()
    {
        Frame.ShowPemko(true);
        return Stack.SpawnUIScreen(Frame.Cycle.NextScreenName);
    }

    /// <summary>The reward stands further on in the landscape and comes nearer with it; where nobody walks it comes from outside the window.</summary>
    static void SlideIn(SceneObject? reward, float seconds, ValueCurve pace)
    {
        if (reward?.Find("ModeGameplay/Main-Board") is not { } board) return;
        float place = board.AnchoredPosition.X;
        float way = reward.Name == SpecialScreen ? Math.Max(GamePlayBackground.Step, reward.World.View.CanvasSize.X) : GamePlayBackground.Step;
        board.AnchoredPosition += new Vector2(way, 0);
        board.AnimateAnchoredX(place, seconds).Ease(pace);
    }

    /// <summary>Nobody speaks under the book.</summary>
    static void EndScreens()
    {
        foreach (var screen in Frame.Screens.Children.ToArray()) Stack.Remove(screen);
        BackgroundMusicController.Instance.EndWords();
    }

    static void GoHome()
    {
        EndScreens();
        Frame.DisableNextbutton();      // a board that was just solved may have called it
        Frame.NextMode.EndWelcome();
        Frame.Show(false);
        Stack.MainMenu!.Active = true;
        Stack.EventFireForScreenChange(false);
        BackgroundMusicController.Instance.MainMenuBackgroundMusic(true);
    }
}
