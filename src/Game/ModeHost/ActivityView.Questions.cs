using Pemko.Game.DragDrop;

namespace Pemko.Game.ModeHost;

/// <summary>The open questions.</summary>
public sealed partial class ActivityView
{
    /// <summary>In the order in which the hand shows them. A right answer takes its question out.</summary>
    public List<HelpObjectDetails> helpObjectDetailsList { get; } = [];

    /// <summary>Pieces that belong nowhere. Who tries one has tried an open question.</summary>
    public List<SceneObject> OtherObjectListForReportCard { get; } = [];

    /// <summary>The question to which a piece belongs, as what is moved or as where it goes.</summary>
    public HelpObjectDetails? FindQuestion(SceneObject piece) => helpObjectDetailsList.Find(q => q.StartObject == piece || q.EndObject == piece);

    /// <summary>There is one thing to do now: nothing of it can be wrong, and it is soon shown to a child who is new here.</summary>
    public void AskOnly(SceneObject start, SceneObject? end = null)
    {
        helpObjectDetailsList.Clear();
        helpObjectDetailsList.Add(new() { StartObject = start, EndObject = end, isTapHelp = end == null, IsCounted = false });
        ArmHint(first: true);
    }

    /// <summary>The question that a child tries to answer with a piece, right or wrong.</summary>
    internal HelpObjectDetails? FindTriedQuestion(SceneObject piece) =>
        FindQuestion(piece) ?? (OtherObjectListForReportCard.Contains(piece) ? helpObjectDetailsList.Find(question => !question.IsWrongClick) : null);

    /// <summary>A piece that belongs nowhere counts once, however often it is tried.</summary>
    internal void CountWrong(SceneObject piece)
    {
        FindTriedQuestion(piece)?.CountWrong();
        OtherObjectListForReportCard.Remove(piece);
    }
}
