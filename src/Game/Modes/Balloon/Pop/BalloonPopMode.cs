using System.Numerics;
using Pemko.Game.Characters;
using Pemko.Game.ModeHost;
using Pemko.Game.Play;
using Pemko.Game.Shell;

namespace Pemko.Game.Modes.Balloon.Pop;

/// <summary>
/// "Touch number 5!" Balloons with numbers, or letters, rise over the landscape, and the child pops those that carry the one it was shown. They fly into the
/// counter in the corner; when that is full, a board presents the number or letter once more. Here is how a game begins; the other files have its voice, the
/// sky, the hint hand, the counter and the board at the end.
/// </summary>
public sealed partial class BalloonPopMode : Mode
{
    const int Numbers = 19, HighestNumber = 10, FirstGames = 3;
    const float TargetFlight = .75f;

    /// <summary>The target of the game, large in the middle, in the counter and on the board.</summary>
    public SceneObject numberContainer { get; set; } = null!;
    public Label LetterCover { get; set; } = null!;

    /// <summary>Numbers or letters.</summary>
    public bool IsNumberMode { get; private set; }

    /// <summary>What the child looks for: a number in digits, or a capital letter.</summary>
    public string getCurrentSelectedNumber { get; private set; } = "";

    static LionSpineAnimationController? Pemko => LionSpineAnimationController.Instance;

    static GameplayUI? Frame => GameplayUI.Instance;

    /// <summary>The kind of the game decides where the first three targets are remembered.</summary>
    string FirstKey => IsNumberMode ? "DoShowFistNumber" : "DoShowFistLetter";

    public override void SetUp()
    {
        IsNumberMode = Row.Id == Numbers;
        getCurrentSelectedNumber = ChooseTarget();
        rhythm = new(getCurrentSelectedNumber, World.Random);
        isShowHelp = World.Preferences.GetInt(HelpKey) == 0;
        SetUpCounter();
        StartRoutine(startGame());
        RestartPrompt();
    }

    /// <summary>The board makes room for what comes next.</summary>
    public override IEnumerator<Wait> OnDestroyAnimation()
    {
        if (!Board.Active) yield break;
        Board.KillAnimations();
        Board.AnimateAnchoredY(720, .25f).Ease(Ease.QuadIn);
        yield return Wait.Seconds(.25);
    }

    protected override void OnDisabled()
    {
        CancelCall(showMotivationAnimation_1);
        Pemko?.resetPosforBalloonPop(true);
    }

    IEnumerator<Wait> startGame()
    {
        yield return Wait.Seconds(.7);
        if (Pemko is { } pemko) pemko.StartRoutine(pemko.ShowingAlphabats(.1f));
        Say(getCurrentSelectedNumber);
        numberContainer.Active = true;
        numberContainer.Scale = Vector2.Zero;
        numberContainer.AnimateScale(1, .5f).Ease(Ease.BackOut);
        World.Effects.Spawn("winstar", numberContainer.Parent).Object.MakeFirst();
        yield return Wait.Seconds(2);
        StartRoutine(moveObjectToCorner());
        yield return Wait.Seconds(.1);
        StartRoutine(GenerateBalloonRandomly());
        yield return Wait.Seconds(2.7);
        MoveRibbon(RibbonShown);
        Pemko?.SideStepOut();
        CallAfter(.5f, setOutsideLionFlag);
        CallAfter(RibbonSeconds, SayInstruction);
        yield return Wait.Seconds(3.5);
        MoveRibbon(RibbonHidden);
    }

    void setOutsideLionFlag() => Pemko?.setSideEntryFlag();

    /// <summary>The first games in a row begin with 1, 2, 3 or A, B, C; then comes what comes.</summary>
    string ChooseTarget()
    {
        int given = World.Preferences.GetInt(FirstKey);
        if (given == 0) BeginFirstGames();
        bool isFirst = given < FirstGames && IsFirstRun;
        if (isFirst) World.Preferences.SetInt(FirstKey, given + 1);
        if (IsNumberMode) return (isFirst ? given + 1 : World.Random.Next(1, HighestNumber + 1)).ToString();
        return ((char)('A' + (isFirst ? given : World.Random.Next(26)))).ToString();
    }

    bool IsFirstRun => IsNumberMode ? !GameUIController.Instance.isnumberInsameSession : !GameUIController.Instance.isletterInsameSession;

    void BeginFirstGames()
    {
        if (IsNumberMode) GameUIController.Instance.isnumberInsameSession = false;
        else GameUIController.Instance.isletterInsameSession = false;
    }
}
