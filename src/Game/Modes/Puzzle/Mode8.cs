using System.Numerics;
using Pemko.Game.DragDrop;
using Pemko.Game.ModeHost;
using Pemko.Game.Shell;

namespace Pemko.Game.Modes.Puzzle;

/// <summary>Six numbers or letters in a row. Every second one has fallen out and lies in the tray.</summary>
public sealed class Mode8 : Mode
{
    const float Larger = 1.03f, ToMiddle = 46;

    /// <summary>Seconds until the row has come to the middle, and at least from one to the next.</summary>
    const float RowRests = 1.5f, LeastBetween = .45f;

    readonly List<SceneObject> boxes = [], answers = [];

    /// <summary>The clips that say it.</summary>
    List<string> row = [];

    /// <summary>The ways in which a row can look.</summary>
    public SceneObject Contents { get; set; } = null!;

    /// <summary>The boxes come in here.</summary>
    public SceneObject displayPanel { get; set; } = null!;
    public SceneObject Box { get; set; } = null!;

    /// <summary>The tray, with the three answers.</summary>
    public SceneObject AnsBg { get; set; } = null!;

    public Mode8_Content CurrentObj { get; private set; } = null!;

    public override void SetUp()
    {
        var ids = Activity.GetModeAlphabetAndNumberValue(Host.RandomId == 0);
        row = ids.ConvertAll(id => id.ToUpperInvariant());
        var looks = Contents.Children;
        CurrentObj = World.Random.AnyOf(looks).Need<Mode8_Content>();
        CurrentObj.Object.Active = true;
        for (int i = 0; i < ids.Count; i++) AddBox(ids[i], i);
        answers.AddRange(AnsBg.Need("Target").Children);
        List<int> missing = [1, 3, 5];
        missing.Shuffle();
        for (int i = 0; i < missing.Count; i++) FillAnswer(answers[i], ids[missing[i]]);
        foreach (int i in missing.Order()) Ask(answers[missing.IndexOf(i)], boxes[i], row[i]);
        AnsBg.AnimateOpacity(1, .5f).Delay(.3f).Ease(Ease.Linear);
        StartRoutine(BoardMotion.PopIn(boxes));
        StartRoutine(BoardMotion.PopIn(answers, BoardMotion.BeforePieces));
    }

    /// <summary>Whoever is tapped says its name.</summary>
    public void OnButtonClick(Label text) => Host.SayTapped(text.Text.ToUpperInvariant());

    public override void OnPlaced(SceneObject answer, SceneObject target) => target.PunchScale(new(.1f, -.08f), .5f, 4);

    public override void LevelCompleteAnimation(SceneObject? Obj, bool IsLevelCompleted)
    {
        if (!IsLevelCompleted) return;
        AnsBg.AnimateOpacity(0, .3f).Ease(Ease.Linear);
        foreach (var panel in new[] { Contents, displayPanel }) panel.AnimateAnchoredY(panel.AnchoredPosition.Y - ToMiddle, .6f).Delay(.8f).Ease(Ease.CubicInOut);
        StartRoutine(SayRow());
    }

    public override IEnumerator<Wait> OnDestroyAnimation() => BoardMotion.PopOut(boxes);

    /// <summary>The whole row is said from left to right, and whoever has his turn hops.</summary>
    IEnumerator<Wait> SayRow()
    {
        yield return Wait.Seconds(RowRests);
        yield return BackgroundMusicController.Instance.Silence();
        for (int i = 0; i < boxes.Count; i++)
        {
            BoardMotion.Hop(boxes[i]);
            Host.Speak(row[i]);
            yield return Wait.Seconds(MathF.Max(LeastBetween, BackgroundMusicController.Instance.GetAssetBundleSoundLenght(row[i])));
        }
        BounceAnimation();
    }

    void BounceAnimation() => Beat.Begin(boxes.Where((_, i) => i % 2 == 0), boxes.Where((_, i) => i % 2 == 1), Larger);

    void AddBox(string value, int number)
    {
        var box = Box.Copy(displayPanel);
        (box.Name, box.Active, box.Scale) = ((number + 1).ToString(), true, Vector2.Zero);
        box.AnchoredPosition = CurrentObj.Places[number];
        var look = box.Need<Picture>("Look");
        (look.Sprite, look.Object.AnchoredPosition) = (CurrentObj.Looks[number % CurrentObj.Looks.Count], CurrentObj.LookAt);
        bool isMissing = number % 2 == 1;
        box.Need("Disc").Active = !isMissing;
        box.Need("Hole").Active = isMissing;
        if (isMissing) box.Need<DropZone>().dragDropValue = value;
        else box.Need<Label>("Disc/Text").Text = value;
        boxes.Add(box);
    }

    static void FillAnswer(SceneObject answer, string value)
    {
        answer.Need<DragStart>().dragStartValue = value;
        answer.Need<Label>("Text").Text = value;
        answer.Scale = Vector2.Zero;
    }
}
