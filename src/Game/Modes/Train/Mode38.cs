using System.Numerics;
using Pemko.Game.Catalogue;
using Pemko.Game.Characters;
using Pemko.Game.DragDrop;
using Pemko.Game.ModeHost;
using Pemko.Game.Shell;

namespace Pemko.Game.Modes.Train;

/// <summary>A train rolls in with three friends. Each has a wagon with the shadow of something, and cheers when it is loaded.</summary>
public sealed class Mode38 : Mode
{
    const float Away = 1300, RollSeconds = 3, SeenAfter = 1.4f, CardSeconds = .4f;

    public SceneObject AnswersPanel { get; set; } = null!;

    /// <summary>One card with its picture.</summary>
    public SceneObject clone_Ans { get; set; } = null!;

    public Tracks TracksContent { get; set; } = null!;

    public List<Wagon> Wagons { get; set; } = [];

    /// <summary>What each rider does when the train leaves.</summary>
    public List<string> Goodbyes { get; set; } = [];

    public SoundClip? Whistle { get; set; }
    public SoundClip? bye_bye { get; set; }

    internal List<string> lstSelectedObjects { get; private set; } = [];

    public override void SetUp()
    {
        lstSelectedObjects = Load.Choose(Activity.modeSpriteList, Wagons.Count + 1);
        CSVDataReader.Instance.usedImageIdList.UnionWith(lstSelectedObjects.Select(ActivityModel.IdOf));
        for (int i = 0; i < Wagons.Count; i++) Wagons[i].WaitFor(lstSelectedObjects[i]);
        var order = lstSelectedObjects.ToList();
        order.Shuffle();
        foreach (var picture in order) AddCard(picture);
        for (int i = 0; i < Wagons.Count; i++) Ask(CardOf(lstSelectedObjects[i]), Wagons[i].Shadow);
        StartRoutine(IntroAnimation());
    }

    public override void OnPlaced(SceneObject answer, SceneObject target)
    {
        BoardMotion.BeGlad(answer);
        answer.Need<DragStart>().beforeParent!.AnimateScale(0, .3f).Ease(Ease.BackIn);
        target.Get<Wagon>()?.BeLoaded();
        GamePlaySounds.Instance?.PlayMotivationSound();
    }

    public override void WrongAnimationCall(SceneObject answer, SceneObject target) => target.Get<Wagon>()?.Rider.Refuse();

    public override void LevelCompleteAnimation(SceneObject? Obj, bool IsLevelCompleted)
    {
        if (IsLevelCompleted) StartRoutine(ClearCards(.8f));
    }

    /// <summary>The friends wave, and off they go.</summary>
    public override IEnumerator<Wait> OnDestroyAnimation()
    {
        StartRoutine(ClearCards(0));
        foreach (var hello in Wagons[0].Rider.Object.GetInChildren<Cue>()) hello.Enabled = false;        // now Pemko says goodbye
        Wagons[0].Rider.Say(bye_bye);
        for (int i = 0; i < Wagons.Count; i++) Wagons[i].Rider.Perform(Goodbyes[i]);
        Host.Play(Whistle);
        TracksContent.Object.AnimateAnchoredX(-Away, RollSeconds).Ease(Ease.QuadIn);
        yield return Wait.Seconds(RollSeconds);
    }

    void AddCard(string picture)
    {
        var card = clone_Ans.Copy(AnswersPanel);
        (card.Active, card.Scale) = (true, Vector2.Zero);
        var piece = card.Need("Image");
        piece.Name = $"Ans_{AnswersPanel.Children.Count}";
        piece.Need<Picture>().Sprite = picture;
        piece.Need<DragStart>().dragStartValue = ActivityModel.IdOf(picture);
    }

    SceneObject CardOf(string picture) => AnswersPanel.GetInChildren<DragStart>(includeHidden: true).First(piece => piece.dragStartValue == ActivityModel.IdOf(picture)).Object;

    /// <summary>The board rests until the cards lie there.</summary>
    IEnumerator<Wait> IntroAnimation()
    {
        var train = TracksContent.Object;
        train.AnchoredPosition = train.AnchoredPosition with { X = Away };
        using var rest = Host.Rest();
        yield return Wait.Seconds(.3);
        Host.Play(Whistle);
        train.AnimateAnchoredX(0, RollSeconds).Ease(Ease.QuadOut);
        yield return Wait.Seconds(SeenAfter);
        Wagons[0].Rider.Perform("Front_Hi");
        yield return Wait.Seconds(RollSeconds - SeenAfter);
        yield return Wait.For(StartRoutine(BoardMotion.PopIn([.. AnswersPanel.Children])));
        yield return Wait.Seconds(CardSeconds);
        Host.ArmHint(first: true);
    }

    IEnumerator<Wait> ClearCards(float after)
    {
        yield return Wait.Seconds(after);
        yield return Wait.For(StartRoutine(BoardMotion.PopOut(AnswersPanel.Children)));
    }
}
