using System.Numerics;
using Pemko.Engine.Device;
using Pemko.Engine.Input;
using Pemko.Engine.Scene;
using Pemko.Engine.Testing;
using Pemko.Game.Family;
using Pemko.Game.Localisation;
using Pemko.Game.ModeHost;
using Pemko.Game.Play;
using Pemko.Game.Shell;
using Pemko.Game.Tests.Rooms;

namespace Pemko.Game.Tests.Play;

/// <summary>
/// Plays on and on: solves what can be solved, and soon after every change, the worst moment, presses whatever it has. Writes down all that a child should
/// never see.
/// </summary>
sealed class WildChild : IDisposable
{
    /// <summary>After such a time without anything new it is stuck.</summary>
    const double Patience = 180;

    static readonly string[] languages = ["EN", "AR", "HI", "JA", "DE"];

    readonly StagePlayer stage;
    readonly Random chance;
    readonly string[] hands;
    readonly double frame;
    string seen = "";
    double since, acted;
    bool isNew;
    int soon = -1, homeAt = 10;

    /// <param name="hands">What it presses: next, close, escape, slider, keys.</param>
    /// <param name="slow">Real seconds that a frame takes; 0: as many as it should.</param>
    internal WildChild(string hands, int seed = 1, double slow = 0)
    {
        stage = Stage.Start(new() { Seed = seed, Keyboard = seed % 2 == 0 ? KeyboardUse.On : KeyboardUse.Off });
        (this.hands, chance, frame) = (hands.Split(' '), new(seed), slow > 0 ? slow : 1 / 60.0);
        MultiUserController.Instance.SetCurrentChildValue("isShowNextbuttonwithoutActivityPref", "0", false, false);
    }

    internal int Activities { get; private set; }

    /// <summary>This many there were each time it came home, without the effects that rest in their pool.</summary>
    internal List<int> Objects { get; } = [];

    /// <summary>What went wrong, and when first.</summary>
    internal SortedDictionary<string, double> Wrongs { get; } = [];

    static GameplayUI Frame => GameplayUI.Instance!;
    static string Top => StackManager.Instance.GetPeekScreenName();
    static bool IsHome => StackManager.Instance.MainMenu!.ActiveInScene;

    /// <summary>In the friends' rooms or their garden, which rest the home screen.</summary>
    static bool IsVisiting => ScreenTraits.Of(StackManager.Instance.PeekScreen()).HasOwnHeight;

    /// <summary>In a room or the garden, where other rules hold.</summary>
    static bool IsAway => Top is "PemkoRoomRewamp" or "NewActivityCC";

    static bool IsCovered => Book_Animation.Instance!.isBookAnimationCalled;

    internal World World => stage.World;

    double Now => stage.World.Clock.Now;

    internal void Play(int activities)
    {
        while (Activities < activities && Wrongs.Count == 0) Step();
    }

    public void Dispose() => stage.Dispose();

    void Step()
    {
        stage.World.Step(frame);
        Look();
        Follow();
        if (soon-- == 0) BeWild();
    }

    /// <summary>Notices what is new, and does what a good child would.</summary>
    void Follow()
    {
        var now = $"{Top} {Frame.Screen?.GetHashCode()} {Frame.Change.IsUnderWay} {IsCovered}";
        if (now != seen)
        {
            if (Frame.Screen is { Name: "GamePlay" } && !seen.Contains($"{Frame.Screen.GetHashCode()}")) Activities++;
            (seen, since, soon) = (now, Now, soon < 0 ? chance.Next(chance.Next(2) == 0 ? 30 : 240) : soon);
        }
        if (Now - since > Patience) Note($"stuck at {Top} in mode {GameUIController.Instance.modeId}");
        if (Now - acted < 3) return;
        acted = Now;
        if (Activities >= homeAt && !IsHome)
        {
            homeAt += 10;
            Frame.Leave.GoHome();
        }
        if (IsAway) WayHome.Go(stage);
        else if (StackManager.Instance.IsHomeInFront) GoIn();
        else if (IsHome || IsVisiting) StackManager.Instance.OnBackButtonPressed(true);
        else if (Frame.Screen is { Name: "GamePlay" } && GameUIController.Instance.modeId > 0) Solve();
        else
        {
            for (int i = 0; i < 20; i++) TouchAnywhere();
            Touch("btn_next");
        }
    }

    /// <summary>Each time another child plays in another language.</summary>
    void GoIn()
    {
        if (!InputController.canInput) return;
        isNew = !isNew;
        if (isNew) BecomeAnother();
        else stage.Tap("btn_play");
    }

    void BecomeAnother()
    {
        var pool = stage.World.Effects.Root;
        Objects.Add(stage.World.Root.Tree().Count(o => !o.IsBelow(pool)));
        LocaleManager.Instance.ChangeLocale(languages[Objects.Count % languages.Length]);
        MultiUserController.Instance.OnAddNewUser($"Mia {Objects.Count}", true);
    }

    /// <summary>Answers a question of the board; when all are answered, Next presses itself.</summary>
    static void Solve()
    {
        if (ActivityView.Instance is not { IsLevelCompleted: false } board || !InputController.canInput) return;
        if (board.helpObjectDetailsList.FirstOrDefault() is { StartObject: { } piece }) board.Solve(piece);
        else Frame.NextButtonClick();
    }

    void Look()
    {
        if (IsAway || IsVisiting) return;
        int screens = Frame.Screens.Children.Count(s => !s.IsDestroyed);
        if (screens > 1) Note("two screens of play at once");
        if (IsHome && screens > 0) Note("home and play at once");
        if (IsHome == Frame.Front.Active) Note("Pemko and the controls stand on the home screen, or are missing in play");
        if (!IsHome && Top == "QuitConfirmPopup") Note("asked whether to quit in the middle of play");
        if (!IsHome && screens == 0 && !Frame.Change.IsUnderWay) Note("nothing to play");
        if (!Frame.Change.IsUnderWay && IsCovered) Note("the book stays closed");
    }

    void Note(string wrong)
    {
        Wrongs.TryAdd(wrong, Now);
        since = Now;
    }

    void BeWild()
    {
        for (int i = chance.Next(1, 4); i > 0; i--)
            switch (hands[chance.Next(hands.Length)])
            {
                case "next": Touch("btn_next"); break;
                case "close" when chance.Next(8) == 0: Touch("btn_close"); break;
                case "slider" when chance.Next(8) == 0: Slide(); break;
                case "escape" when chance.Next(3) == 0: Press(Key.Escape); break;
                case "keys": Press(new[] { Key.Tab, Key.Right, Key.Down, Key.Enter, Key.Enter }[chance.Next(5)]); break;
            }
    }

    void Press(Key key)
    {
        stage.World.Input.Add(InputEvent.Press(key));
        stage.World.Input.Add(InputEvent.Lift(key));
    }

    void Touch(string name)
    {
        if (stage.World.FindActive(name) is not { } button) return;
        Touch(InputKind.PointerDown, button.CanvasMiddle);
        Touch(InputKind.PointerUp, button.CanvasMiddle);
    }

    /// <summary>Rewards and fun activities want to be touched somewhere.</summary>
    void TouchAnywhere()
    {
        var at = (new Vector2(chance.NextSingle(), chance.NextSingle()) - new Vector2(.5f)) * new Vector2(900, 420);
        Touch(InputKind.PointerDown, at);
        stage.World.Step(frame);
        Touch(InputKind.PointerUp, at);
        stage.World.Step(frame);
    }

    void Slide()
    {
        if (stage.World.FindActive("Handle") is not { } handle) return;
        var at = handle.CanvasMiddle;
        Touch(InputKind.PointerDown, at);
        for (int i = 1; i <= 10; i++)
        {
            Touch(InputKind.PointerMove, at + new Vector2(28 * i, 0));
            stage.World.Step(frame);
        }
        Touch(InputKind.PointerUp, at + new Vector2(280, 0));
    }

    void Touch(InputKind kind, Vector2 at) => stage.World.Input.Add(InputEvent.Touch(kind, stage.World.View.CanvasToScreen(at), InputEvent.Mouse));
}
