using System.Numerics;
using Pemko.Game.Catalogue.Jsondata;
using Pemko.Game.DragDrop;
using Pemko.Game.Family;
using Pemko.Game.ModeHost;
using Pemko.Game.Packs;
using Pemko.Game.Shell;
using Layer = Pemko.Game.Catalogue.Jsondata.Layer;

namespace Pemko.Game.Modes.Puzzle;

/// <summary>Two pictures, one of which has four things that the other lacks. The child finds them on either side.</summary>
public sealed class Mode36 : Mode
{
    const string Pack = AssetBundleManager.modeBundleName;
    const int Pictures = 13;

    /// <summary>A finger needn't hit a small thing exactly.</summary>
    const float Reach = 16;

    /// <summary>The ring is this much larger than what it shows.</summary>
    const float RingAround = 46;
    const float FlySeconds = .5f;

    /// <summary>A touch is remembered for this long: three others may have their turn before it.</summary>
    const float Soon = 1.6f;

    /// <summary>Both pictures and their rings.</summary>
    public SceneObject Pair { get; set; } = null!;

    public SceneObject LeftPanel { get; set; } = null!;
    public SceneObject RightPanel { get; set; } = null!;

    /// <summary>What holds the rings of either picture. They lie above both: at an edge a ring reaches over to the other one.</summary>
    public List<SceneObject> Rings { get; set; } = [];

    /// <summary>One thing, copied for each difference.</summary>
    public SceneObject clone_Part { get; set; } = null!;

    /// <summary>The ring around what was found.</summary>
    public SceneObject CorrectAttempt { get; set; } = null!;

    /// <summary>Shows where nothing was.</summary>
    public SceneObject wrongAttemptObj { get; set; } = null!;

    /// <summary>The frames of the pictures.</summary>
    SceneObject[] Frames => [LeftPanel.Parent!.Parent!, RightPanel.Parent!.Parent!];

    public string currentImageName { get; private set; } = "";

    public override void SetUp()
    {
        currentImageName = new UsedObjects(Row.Id).Take(Enumerable.Range(1, Pictures).Select(picture => picture.ToString()), 1)[0];
        if (World.Resources.Json<RootObject>($"DataFiles/{Pack}/{currentImageName}_layout") is not { } layout) return;
        foreach (var panel in new[] { LeftPanel, RightPanel }) panel.Need<Picture>().Sprite = $"{Pack}/{currentImageName}_bg";
        var layers = layout.layers.Where(layer => layer.duplicateId != "").ToList();
        layers.Shuffle();
        foreach (var part in layers.GroupBy(layer => layer.PartId).Take(Row.Ticks)) Ask(AddPart(part.First(), layout.documentSize));
        foreach (var frame in Frames) frame.Scale = Vector2.Zero;
        StartRoutine(BoardMotion.PopIn(Frames));
    }

    /// <summary>Now nothing is looked for any more: the pictures only give way.</summary>
    public override void LevelCompleteAnimation(SceneObject? Obj, bool IsLevelCompleted)
    {
        if (!IsLevelCompleted) return;
        foreach (var panel in new[] { LeftPanel, RightPanel }) panel.Need<ComparedPicture>().Destroy();
        Pair.Add<Bystander>();
    }

    public override IEnumerator<Wait> OnDestroyAnimation() => BoardMotion.PopOut([.. Frames, .. Rings]);

    /// <summary>A finger touched one of the pictures.</summary>
    internal void OnPointerClick(SceneObject panel, Vector2 place)
    {
        var found = Host.helpObjectDetailsList.Select(question => question.StartObject!).Where(part => IsAt(part, place))
            .MinBy(part => (part.AnchoredPosition - place).Length());
        if (!Host.AcceptsTouch)
        {
            if (found != null) StartRoutine(FindSoon(panel, found));
            return;
        }
        Host.DisableHelp();
        if (found != null) StartRoutine(Find(panel, found));
        else if (RightPanel.Children.FirstOrDefault(part => IsAt(part, place)) is { } known) Nod(known);
        else Miss(panel, place);
        if (found != null) Host.ArmHint();
        else Host.ArmHintAfterTry(panel);
    }

    static bool IsAt(SceneObject part, Vector2 place)
    {
        var apart = Vector2.Abs(part.AnchoredPosition - place) - part.Size / 2;
        return apart.X < Reach && apart.Y < Reach;
    }

    SceneObject AddPart(Layer layer, DocumentSize drawing)
    {
        var part = clone_Part.Copy(RightPanel);
        (part.Name, part.Active, part.AnchoredPosition) = (Path.GetFileNameWithoutExtension(layer.name), true, layer.CentreIn(drawing));
        part.Need<Picture>().Sprite = $"{Pack}/{part.Name}";
        part.Need<Picture>().NativeSize();
        return part;
    }

    /// <summary>The board still rests: who is quick needn't touch it twice.</summary>
    IEnumerator<Wait> FindSoon(SceneObject panel, SceneObject part)
    {
        double until = World.Clock.Now + Soon;
        yield return Wait.Until(() => Host.AcceptsTouch || World.Clock.Now > until);
        if (Host.AcceptsTouch && Host.FindQuestion(part) != null) StartRoutine(Find(panel, part));
    }

    /// <summary>Both pictures get a ring, and a spark flies to the check mark.</summary>
    IEnumerator<Wait> Find(SceneObject panel, SceneObject part)
    {
        using var rest = Host.Rest();
        foreach (var rings in Rings) Surround(rings, part);
        part.PunchScale(new(.22f), .6f, 4);
        Host.Play(Activity.correctClip);
        var spark = new SceneObject("Trail", Host.DragLayer) { CanvasPosition = Vector2.Transform(part.AnchoredPosition, panel.ToCanvas) };
        var trail = World.Effects.Spawn("correct_trail_green", spark);
        var mark = Host.CheckMarks.Object.Need($"Content_{Host.CorrectDoneCount + 1}").CanvasMiddle;
        spark.AnimateCanvasPosition(mark, FlySeconds).Ease(Ease.CubicInOut);
        yield return Wait.Seconds(FlySeconds);
        trail.StayOn(Host.DragLayer);
        spark.Destroy();
        if (Missed is { } missed && Host.FindQuestion(part) is { } found) (missed.StartObject, found.StartObject) = (part, missed.StartObject);
        Host.Solve(part);
    }

    /// <summary>It was found before.</summary>
    static void Nod(SceneObject part)
    {
        part.PunchScale(new(.15f), .4f, 4);
        Host.Play(Activity.pickUpClip);
    }

    void Surround(SceneObject rings, SceneObject part)
    {
        var ring = CorrectAttempt.Copy(rings);
        (ring.Active, ring.AnchoredPosition, ring.Scale) = (true, part.AnchoredPosition, new(.3f));
        ring.Size = new(Math.Max(part.Size.X, part.Size.Y) + RingAround);
        ring.AnimateScale(1, .45f).Ease(Ease.BackOut);
        World.Effects.Spawn("DragDrop_ribbon", ring);
    }

    /// <summary>What the child was looking for when it tapped beside: whatever it finds next.</summary>
    static HelpObjectDetails? Missed => Host.helpObjectDetailsList.Find(question => question.IsWrongClick);

    /// <summary>It counts once for each difference, however long the child looks.</summary>
    void Miss(SceneObject panel, Vector2 place)
    {
        InputController.Instance.DisableInputForDelay(.5f);
        var question = Missed ?? Host.helpObjectDetailsList[0];
        question.CountTouch();
        question.CountWrong();
        wrongAttemptObj.KillAnimations();
        (wrongAttemptObj.CanvasPosition, wrongAttemptObj.Scale, wrongAttemptObj.Active) = (Vector2.Transform(place, panel.ToCanvas), new(.4f), true);
        wrongAttemptObj.Need<Group>().Opacity = 1;
        wrongAttemptObj.AnimateScale(1, .5f).Ease(Ease.CubicOut);
        wrongAttemptObj.AnimateOpacity(0, .5f).Delay(.2f);
        Host.Play(Activity.wrongClip);
        Host.ShakeHead();
    }
}
