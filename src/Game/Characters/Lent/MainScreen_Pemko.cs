using Pemko.Game.Play;
using Pemko.Game.Shell;

namespace Pemko.Game.Characters.Lent;

/// <summary>
/// Keeps the one Pemko who comes near: in shows, celebrations and while a screen loads. Screens borrow him with <see cref="Lend"/>, and he always comes back.
/// The Pemko beside the board of an activity is another one; he steps aside meanwhile.
/// </summary>
public sealed class MainScreen_Pemko : LiveInstance<MainScreen_Pemko>
{
    const float AfterStart = 1.2f, UntilNext = .55f;

    /// <summary>The template from which he is made.</summary>
    [ResourceName("Prefabs")]
    public string PemkoCC { get; set; } = "";

    /// <summary>He himself; none in the first second of the game.</summary>
    public Skeleton? _PemkoMain { get; private set; }

    /// <summary>The rabbit of the screen that is open, if it has one.</summary>
    public Skeleton? _ZuliCC { get; set; }

    /// <summary>He plays on it while the book is closed for long.</summary>
    public SceneObject? LoadingScreen { get; set; }

    /// <summary>The Pemko beside the board has stepped aside for this one.</summary>
    public bool pemkoIsOutside { get; set; }

    static LionSpineAnimationController? Other => LionSpineAnimationController.Instance;

    protected override void OnEnabled() => CallAfter(AfterStart, SpawnPemkoCC);

    public void SpawnPemkoCC()
    {
        if (_PemkoMain != null || World.Templates.TryCreate("Prefabs/" + PemkoCC, Object, active: false) is not { } pemko) return;
        pemko.Name = "Pemko_CC";
        _PemkoMain = pemko.Need<Skeleton>();
        pemko.Active = true;
        DisablePemko();
    }

    /// <summary>
    /// Brings him to a board, still unseen, and sends the other one aside. Touches rest until the loan is disposed, which happens however the show ends if it is
    /// taken with <c>using</c>: even when the screen closes in the middle of it.
    /// </summary>
    public Loan Lend(SceneObject board, _PemkoState state)
    {
        SpawnPemkoCC();
        if (GameplayUI.Instance is { IsLionInGameplayBoard: true })
        {
            pemkoIsOutside = true;
            Other?.SideStepOutCC();
        }
        return new(this, board, state, InputController.Instance.Hold());
    }

    /// <summary>He takes the place of the Pemko beside the board, who is unseen meanwhile. The child goes on playing.</summary>
    public Loan OnInitCharacterInSpecificScreen_Pemko(_PemkoState state, SceneObject parent)
    {
        SpawnPemkoCC();
        var loan = new Loan(this, parent, state);
        loan.Rig.Enabled = true;
        Other?.setDefaultPosition();        // he may wobble from a poke
        if (Other is { } other) (loan.Rig.Object.CanvasPosition, loan.Rig.Object.Scale) = (other.Object.CanvasPosition, other.Object.Scale);
        else (loan.Rig.Object.AnchoredPosition, loan.Rig.Object.Scale) = (new(-475, 118), new(.82f));
        GameplayUI.Instance?.DisableLionCanvas();
        return loan;
    }

    /// <summary>Takes him back, unseen.</summary>
    public void DisablePemko()
    {
        if (_PemkoMain is not { } pemko) return;
        pemko.Object.KillAnimations();
        pemko.Object.Need<ManagePemkoParent>().Rest();
        pemko.Object.SetParent(Object, keepPlace: false);
        (pemko.Object.Scale, pemko.Object.Rotation) = (default, 0);
        pemko.Object.AnchorMin = pemko.Object.AnchorMax = pemko.Object.Pivot = new(.5f, 0);
        pemko.Clear();
        pemko.Play("Intro/Idle");
        pemko.Enabled = false;
    }

    /// <summary>The end of a loan: the other one comes back to the board, and is glad or points at what there is to do.</summary>
    public IEnumerator<Wait> moveLionInside()
    {
        DisablePemko();
        if (pemkoIsOutside) Other?.SideStepInCC();
        pemkoIsOutside = false;
        yield return Wait.Seconds(1);
        if (GameplayUI.Instance is not { Change.IsUnderWay: false } frame || Other is not { } other) yield break;
        if (frame.Controls.NextButton.ActiveInScene) other.DancePose();
        else other.StartRoutine(other.ShowingAlphabats(0));
    }

    /// <param name="autoNext">Next doesn't only show, it also presses itself.</param>
    public void UpdateStatusForGameplay(CharacterModuleStatus status, bool autoNext)
    {
        World.Log.Info($"A show tells {status}{(autoNext ? " and goes on" : "")}");
        if (status != CharacterModuleStatus.EnableNext) return;
        GameplayUI.Instance?.EnableNextbutton();
        if (autoNext) CallAfter(UntilNext, AutoNextwithDelay);
    }

    public void AutoNextwithDelay()
    {
        InputController.Instance.EnableInput();
        GameplayUI.Instance?.NextButtonClick();
    }

    public void OnLoadingScreen()
    {
        if (LoadingScreen is not { Active: false } screen || _PemkoMain is not { Enabled: false } pemko) return;
        screen.Active = true;
        screen.Need<LoadingScreen_CC>().InitLoadingScreen(pemko);
    }

    public void CloseActiveScreen()
    {
        if (LoadingScreen != null) LoadingScreen.Active = false;
    }
}
