using Pemko.Game.DragDrop;

namespace Pemko.Game.ModeHost;

/// <summary>
/// An activity: the component at the top of its board's template.
///
/// The host fetches the pictures and makes the board; then it calls <see cref="SetUp"/>, which fills the board and asks its questions with <see cref="Ask"/>.
/// The pieces tell the host of right answers by themselves (<see cref="DragStart"/>, <see cref="DragStart_Line"/>), a mode with other pieces calls
/// <see cref="ActivityView.Solve"/>. After each tick comes <see cref="LevelCompleteAnimation"/>, and when the child goes on
/// <see cref="OnDestroyAnimation"/>. Everything else, ticks, hints, voices, the report card and the confetti, is the host's.
/// </summary>
public abstract class Mode : Component
{
    /// <summary>What the table says of the mode. One template may serve several.</summary>
    public ModeRow Row { get; internal set; } = ModeTable.Of(0);

    protected static ActivityView Host => ActivityView.Instance!;

    /// <summary>The pictures and the layout of this activity.</summary>
    protected static ActivityModel Activity => ActivityModel.Instance!;

    /// <summary>Fills the board. It is seen from the next frame on.</summary>
    public abstract void SetUp();

    /// <summary>Says what to do, for modes that have <see cref="ModeTraits.SpeaksItself"/>.</summary>
    public virtual void PlayInstructionSound() { }

    /// <summary>In an activity of several steps: the one that goes on. Each is shown soon by the hint hand until the child knows it.</summary>
    public virtual string? HelpStep => null;

    /// <summary>The hint hand of a board that has one of its own.</summary>
    public Demonstration? Demonstration { get; protected set; }

    /// <summary>After every check mark.</summary>
    /// <param name="Obj">The piece that was answered.</param>
    /// <param name="IsLevelCompleted">It was the last one.</param>
    public virtual void LevelCompleteAnimation(SceneObject? Obj, bool IsLevelCompleted) { }

    /// <summary>The child goes on to the next activity. The board is removed when this is over.</summary>
    public virtual IEnumerator<Wait> OnDestroyAnimation() { yield break; }

    /// <summary>A piece was dragged to its place and the mode shows by itself what happens then; the board rests until that is over.</summary>
    /// <returns>none: the piece slides into its place</returns>
    public virtual IEnumerator<Wait>? OnResultSuccessfully(SceneObject answer, SceneObject target) => null;

    /// <summary>A piece has slid into its place.</summary>
    public virtual void OnPlaced(SceneObject answer, SceneObject target) { }

    /// <summary>A piece was let go on the place of another one. It is back where it was.</summary>
    public virtual void WrongAnimationCall(SceneObject answer, SceneObject target) => Host.ShakeHead();

    /// <summary>A line has joined two blocks that belong together.</summary>
    public virtual void OnMatched(SceneObject from, SceneObject to) { }

    /// <summary>The hint hand begins to show a question; the mode may add to it.</summary>
    public virtual void OnHintShown(HelpObjectDetails question) { }

    public virtual void OnHintHidden() { }

    /// <summary>Opens a question. The hint hand shows them in this order.</summary>
    /// <param name="end">Where the piece belongs; none when it only needs a tap.</param>
    protected static HelpObjectDetails Ask(SceneObject start, SceneObject? end = null, string? word = null)
    {
        var question = new HelpObjectDetails { StartObject = start, EndObject = end, Word = word, isTapHelp = end == null };
        Host.helpObjectDetailsList.Add(question);
        return question;
    }
}
