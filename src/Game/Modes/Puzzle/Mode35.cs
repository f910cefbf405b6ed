using System.Numerics;
using Pemko.Game.DragDrop;
using Pemko.Game.Family;
using Pemko.Game.Localisation;
using Pemko.Game.ModeHost;
using Pemko.Game.Shell;

namespace Pemko.Game.Modes.Puzzle;

/// <summary>A worker lacks three of his tools. Wherever the child gives him one, he takes it into the right place.</summary>
public sealed class Mode35 : Mode
{
    const float SlideSeconds = .25f;

    static readonly string[] lstModeObjects = ["carpenter", "farmer", "firefighter", "gardener", "plumber"];

    static readonly Color shadow = Color.Parse("#bd925a");

    readonly Dictionary<SceneObject, SceneObject> places = [];

    public SceneObject QuestionPanel { get; set; } = null!;

    /// <summary>The tray, and what lies behind it.</summary>
    public SceneObject AnswersPanel { get; set; } = null!;
    public SceneObject BottomPanel { get; set; } = null!;

    /// <summary>One tool in its cell.</summary>
    public SceneObject clone_Ans { get; set; } = null!;

    public string currentChar { get; private set; } = "";

    public SceneObject currentCharObject { get; private set; } = null!;

    public override void SetUp()
    {
        currentChar = new UsedObjects(Row.Id).Take(lstModeObjects, 1)[0];
        currentCharObject = World.Templates.Create($"Prefabs/Workers/{currentChar}", QuestionPanel);
        currentCharObject.Need<DropZone>().dragDropValue = currentChar;
        var tools = currentCharObject.Children.Where(part => part.Name.StartsWith("Tool_", StringComparison.Ordinal)).ToList();
        tools.Shuffle();
        foreach (var tool in tools.Take(Row.Ticks)) AddTool(tool);
        BottomPanel.AnimateOpacity(1, .5f).Delay(.3f).Ease(Ease.Linear);
        StartRoutine(BoardMotion.PopIn([.. AnswersPanel.Children]));
    }

    public override IEnumerator<Wait>? OnResultSuccessfully(SceneObject answer, SceneObject target) => TakeTool(answer, places[answer]);

    public override void LevelCompleteAnimation(SceneObject? Obj, bool IsLevelCompleted)
    {
        if (IsLevelCompleted) StartRoutine(StepForward());
    }

    public override IEnumerator<Wait> OnDestroyAnimation() { yield break; }

    void AddTool(SceneObject place)
    {
        var picture = place.Need<Picture>();
        picture.Silhouette = shadow;
        var cell = clone_Ans.Copy(AnswersPanel);
        (cell.Active, cell.Scale) = (true, Vector2.Zero);
        var tool = cell.Need("Tool");
        tool.Name = "Ans" + place.Name["Tool".Length..];
        (tool.Need<Picture>().Sprite, tool.Need<DragStart>().dragStartValue) = (picture.Sprite, currentChar);
        tool.Need<Picture>().NativeSize();
        places[tool] = place;
        Ask(tool, place);
    }

    IEnumerator<Wait> TakeTool(SceneObject tool, SceneObject place)
    {
        tool.AnimatePosition(place.Position, SlideSeconds).Ease(Ease.QuadInOut);
        tool.AnimateScale(QuestionPanel.Scale.X, SlideSeconds);
        tool.AnimateRotation(0, SlideSeconds);
        yield return Wait.Seconds(SlideSeconds);
        tool.Destroy();
        place.Need<Picture>().Silhouette = Color.Clear;
        place.PunchScale(new(.15f), .5f, 4);
        currentCharObject.PunchPosition(new(0, 10), .5f, 3);
        World.Effects.Spawn("DragDrop_ribbon", place);
        Host.Play(Activity.dragDropClip);
    }

    /// <summary>The tray goes, and he shows himself with all his tools.</summary>
    IEnumerator<Wait> StepForward()
    {
        yield return Wait.Seconds(.8);
        BottomPanel.AnimateOpacity(0, .3f);
        QuestionPanel.AnimateAnchoredY(0, .7f).Ease(Ease.CubicInOut);
        QuestionPanel.AnimateScale(1.1f, .7f).Ease(Ease.BackOut);
        if (LocaleManager.InEnglish) Host.Speak(currentChar);
    }
}
