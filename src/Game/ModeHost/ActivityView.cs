using System.Numerics;
using Pemko.Game.Play;
using Pemko.Game.Shell;

namespace Pemko.Game.ModeHost;

/// <summary>
/// The mode host: turns the mode id that was chosen into a board to play on, and sees it through to the confetti. Here is how an activity begins; the other
/// files have its title and instruction, its right answers, its open questions with their hints, and what Pemko and the pieces do on the way.
/// </summary>
public sealed partial class ActivityView : LiveInstance<ActivityView>, IPlayScreen
{
    /// <summary>Seconds in which the title is read before the board appears.</summary>
    const float BeforeBoard = 1;

    /// <summary>The board comes down from above and leaves there.</summary>
    const float Above = 720, ComeSeconds = .6f, GoSeconds = .25f;

    Routine? displayuiaspermode;
    bool isLeaving;

    /// <summary>Board, title and check marks.</summary>
    public SceneObject Middle { get; set; } = null!;

    /// <summary>The room for the board.</summary>
    public SceneObject centerPanelObj { get; set; } = null!;

    public CheckMarks CheckMarks { get; set; } = null!;
    public TitleHeader Header { get; set; } = null!;

    /// <summary>What is dragged lies here, above the board.</summary>
    public SceneObject DragLayer { get; set; } = null!;

    /// <summary>The board of the current activity, and the mode on it.</summary>
    public SceneObject? ModeObj { get; private set; }
    public Mode? Mode => ModeObj.Exists() ? ModeObj.Get<Mode>() : null;

    public ModeRow Row { get; private set; } = ModeTable.Of(0);

    /// <summary>0 or 1: which of its two questions a mode asks.</summary>
    public int RandomId { get; private set; }

    /// <summary>The picture that the child is asked for, in modes that ask for one.</summary>
    public string ImgName { get; private set; } = "";

    static ActivityModel Model => ActivityModel.Instance!;

    static GameplayUI? Frame => GameplayUI.Instance;

    bool IPlayScreen.IsReady => displayuiaspermode != null;

    bool IPlayScreen.HasNext => !Row.Has(ModeTraits.NoNext);

    /// <summary>Begins the activity of the current mode id, from its title on.</summary>
    public void StartActivity()
    {
        StopRoutine(displayuiaspermode);
        displayuiaspermode = StartRoutine(DisplayUIAsPerMode());
    }

    /// <summary>Makes a board from its template and fits it into its place.</summary>
    public SceneObject? InstantiateMode(string ModeId)
    {
        ModeObj?.Destroy();
        var board = World.Templates.TryCreate("Prefabs/UIScreens/" + ModeId, Row.Has(ModeTraits.WholeScreen) ? Object : centerPanelObj, active: false);
        if (board == null) return ModeObj = null;
        board.Name = ModeId;
        board.Stretch();
        board.MakeFirst();
        if (board.Get<Mode>() is { } mode) mode.Row = Row;
        board.Active = true;
        if (!Row.Has(ModeTraits.WholeScreen)) ComeDown(board);
        if (!Row.Has(ModeTraits.NoGreeting | ModeTraits.HidesPemko)) CallAfter(1, callSpineAnimation);
        return ModeObj = board;
    }

    static void ComeDown(SceneObject board)
    {
        board.AnchoredPosition = new(0, Above);
        board.AnimateAnchoredY(0, ComeSeconds).Ease(Ease.Settle);
    }

    /// <summary>The check marks to be filled, by modes whose boards differ in size.</summary>
    public void SetTicks(int count)
    {
        Model.TotalCheckMarkCount = count;
        CheckMarks.Show(count);
    }

    protected override void OnStarted() => StartActivity();

    /// <summary>The child is on the way to somewhere else: nobody tells it any more what to do here.</summary>
    internal void FallSilent()
    {
        isLeaving = true;
        callMotivationSoundifidle();
        StopRoutine(displayuiaspermode);
        CancelCall(CalltitleInstruction);
        CancelCall(callCorrectLionAnim);
        Mode?.StopRoutines();
        CountIfSolved();
    }

    IEnumerator<Wait> IPlayScreen.Leave()
    {
        FallSilent();
        HideHints();
        DragLayer.Active = false;
        if (Mode is { } mode) yield return Wait.For(mode.StartRoutine(mode.OnDestroyAnimation()));
        if (Row.UnderBook) yield break;
        yield return Grass.Leave(Middle);
        Middle.AnimateAnchoredY(Above, GoSeconds).Ease(Ease.QuadIn);
        yield return Wait.Seconds(GoSeconds);
    }

    IEnumerator<Wait> DisplayUIAsPerMode()
    {
        Row = ModeTable.Current;
        Forget();
        ShowReplayButton();
        if (Row.Has(ModeTraits.HidesPemko)) TakeHisRoom();
        Model.GetModelDetails(Row);
        RandomId = Row.Has(ModeTraits.FirstInEnglish) && !InEnglish ? 0 : World.Random.Next(2);
        ImgName = Row.Has(ModeTraits.AsksForPicture) ? Model.AnyPictureId() : "";
        BeginInstruction();
        if (!Row.StandsAtOnce) yield return Wait.Seconds(BeforeBoard);
        BuildBoard();
    }

    /// <summary>Beside Pemko title and board stand a little to the right; without him they are in the middle.</summary>
    void TakeHisRoom()
    {
        Middle.Need<BoardPlace>().KeepCentred();
        Header.Object.Parent!.AnchoredPosition = Header.Object.Parent.AnchoredPosition with { X = 0 };
    }

    /// <summary>What an earlier activity on this screen left.</summary>
    void Forget()
    {
        ModeObj?.Destroy();
        ModeObj = null;
        helpObjectDetailsList.Clear();
        OtherObjectListForReportCard.Clear();
        (CorrectDoneCount, IsLevelCompleted, rests, HasPlaced) = (0, false, new(), false);
        Model.SelectedObj = null;
        (tappedSince, triedSince, countsUntil) = (null, null, 0);
        CheckMarks.Clear();
        CancelCall(CalltitleInstruction);
        HideHints();
    }

    void BuildBoard()
    {
        CheckMarks.Object.Active = !Row.Has(ModeTraits.NoStrip);
        SetTicks(Row.Ticks);
        CheckMarks.Object.Scale = Vector2.Zero;
        CheckMarks.Object.AnimateScale(1, ComeSeconds).Delay(ComeSeconds / 2).Ease(Ease.BackOut);
        var template = Row.Id == ModeTable.Fun ? FunActivities.TakeNext() : Row.Template;
        if (template == null || !IsSetUp(template))
        {
            GiveWay("fails");
            return;
        }
        if (Mode == null) return;       // some fun activities look after themselves
        if (!Row.Has(ModeTraits.NoStrip) && Row.Ticks > 0) FitTicks();
        ArmHint(first: true);
        cheersAfter = ChooseCheers();
    }

    /// <summary>A pack may have lost some of its files.</summary>
    bool IsSetUp(string template)
    {
        try
        {
            if (InstantiateMode(template) is not { } board) return false;
            board.Get<Mode>()?.SetUp();
            return true;
        }
        catch (Exception error)
        {
            World.Log.Error($"the board \"{template}\" can't be set up: {error}");
            ModeObj?.Destroy();
            return false;
        }
    }

    /// <summary>An activity never wants more right answers than it has questions, whatever pictures were missing.</summary>
    void FitTicks()
    {
        if (helpObjectDetailsList.Count == 0) GiveWay("has no question");
        else if (helpObjectDetailsList.Count < Model.TotalCheckMarkCount) SetTicks(helpObjectDetailsList.Count);
    }

    void GiveWay(string reason)
    {
        World.Log.Error($"the board of mode {Row.Id} {reason}; the next activity takes its place");
        GoOn();
    }

    /// <summary>Nothing is left to do here: the next activity comes. Who waits for the result keeps the board at rest until then.</summary>
    internal Wait GoOn() => Frame is { } frame ? Wait.For(StartRoutine(frame.NextButtonClickAfter(0))) : Wait.Frame;
}
