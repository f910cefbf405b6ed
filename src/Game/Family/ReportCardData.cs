namespace Pemko.Game.Family;

/// <summary>How a child did in one mode. The names stand in the stored file.</summary>
public sealed class ReportCardData
{
    public int ModeId { get; set; }
    public int TotalQuestionCount { get; set; }
    public int TotalAnswerCount { get; set; }
    public int TotalWrongCount { get; set; }

    /// <summary>Right answers in percent of the questions.</summary>
    public float TotalPercentage { get; set; }
}
