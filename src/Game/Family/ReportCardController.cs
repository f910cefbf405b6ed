using Pemko.Game.Catalogue.Files;
using Pemko.Game.Shell;

namespace Pemko.Game.Family;

/// <summary>Counts the questions and answers of the present child, mode by mode, unless the parents want no report.</summary>
public sealed class ReportCardController : Singleton<ReportCardController>
{
    /// <summary>In the order in which the modes were first played.</summary>
    public List<ReportCardData> _ReportCardDataList { get; set; } = [];

    bool IsOff => !FamilySwitch.ReportCard.IsOn;

    /// <summary>Stored with the next answer.</summary>
    public void UpdateTotalQuestionCount()
    {
        if (!IsOff) Current().TotalQuestionCount++;
    }

    public void UpdateTotalCorrectCount()
    {
        if (IsOff) return;
        Current().TotalAnswerCount++;
        UpdatePerCentageCount();
        SaveJson();
    }

    public void UpdateTotalWrongCount()
    {
        if (IsOff) return;
        Current().TotalWrongCount++;
        UpdatePerCentageCount();
        SaveJson();
    }

    /// <summary>A round of balloons takes the place of the one before.</summary>
    public void UpdateTotalCorrectCount_balloonPop(int questions, int right, int wrong)
    {
        if (IsOff) return;
        var record = Current();
        bool isGood = wrong < right;
        (record.TotalQuestionCount, record.TotalAnswerCount, record.TotalWrongCount) = (questions, isGood ? right - wrong : right, wrong);
        SetPercentage(record, isGood && questions != 0 ? record.TotalAnswerCount * 100 / questions : 0);
        SaveJson();
    }

    public void UpdatePerCentageCount()
    {
        if (!IsOff && Find() is { } record) SetPercentage(record, record.TotalAnswerCount * 100 / Math.Max(record.TotalQuestionCount, 1));
    }

    public void SaveJson()
    {
        if (IsOff || _ReportCardDataList.Count == 0) return;
        World.Storage.Write(File, JsonHelper.ToJson(_ReportCardDataList));
    }

    /// <summary>The present child's report begins anew.</summary>
    public void Delete()
    {
        _ReportCardDataList.Clear();
        World.Storage.Delete(File);
        MultiUserController.Instance.OnDeleteReportData();
    }

    /// <summary>More right answers than questions say nothing: the percentage stays.</summary>
    static void SetPercentage(ReportCardData record, int percentage)
    {
        if (percentage <= 100) record.TotalPercentage = percentage;
    }

    static string File => ChildFiles.ReportCardOf(MultiUserController.Instance.CurrentActiveChildName);

    static int Mode => GameUIController.Instance.modeId;

    ReportCardData? Find() => _ReportCardDataList.Find(record => record.ModeId == Mode);

    ReportCardData Current()
    {
        if (Find() is { } known) return known;
        _ReportCardDataList.Add(new() { ModeId = Mode });
        return _ReportCardDataList[^1];
    }
}
