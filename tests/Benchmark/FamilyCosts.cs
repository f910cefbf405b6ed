using System.Diagnostics;
using Pemko.Engine.Testing;
using Pemko.Game.Catalogue;
using Pemko.Game.Family;
using Pemko.Game.Shell;

namespace Pemko.Benchmark;

/// <summary>What a child who has played for months costs: fifty of everything, and a report for all modes.</summary>
static class FamilyCosts
{
    /// <summary>Milliseconds for changing to such a child, for the first time and later, and for saving within a frame.</summary>
    internal static (double First, double Next, double Save) Measure()
    {
        var folder = Directory.CreateTempSubdirectory("benchmark");
        try
        {
            using (var stage = Open(folder.FullName)) Fill(stage);
            using var again = Open(folder.FullName);
            var children = MultiUserController.Instance;
            double first = Time(() => children.SetCurrentActiveChild("Mia", true));
            double next = FrameCost.Of(() => children.SetCurrentActiveChild(children.CurrentActiveChildName == "Mia" ? "Tom" : "Mia", true), 20).Milliseconds;
            return (first, next, FrameCost.Of(() => Save(1), 50).Milliseconds);
        }
        finally { folder.Delete(true); }
    }

    static StagePlayer Open(string folder)
    {
        var stage = new StagePlayer(Game.GameStart.Open, new() { Data = folder });
        stage.Wait(1);
        return stage;
    }

    static void Fill(StagePlayer stage)
    {
        foreach (string name in (string[])["Mia", "Tom"])
        {
            MultiUserController.Instance.OnAddNewUser(name, true);
            for (int i = 0; i < 50; i++)
            {
                GameUIController.Instance.modeId = i;
                Save(i);
            }
        }
        stage.Wait(1);
    }

    /// <summary>More than any moment of the game saves at once.</summary>
    static void Save(int number)
    {
        var children = MultiUserController.Instance;
        children.OnWriteStickersData($"{number}", "Block1");
        children.OnWriteStampData($"{number}", "Block1");
        children.OnWriteGiftData($"{number}");
        children.OnWriteReportData("1", "Balloons", 0);
        ReportCardController.Instance.UpdateTotalQuestionCount();
        ReportCardController.Instance.UpdateTotalCorrectCount();
        CSVDataReader.Instance?.SaveProgress();
    }

    static double Time(Action work)
    {
        long start = Stopwatch.GetTimestamp();
        work();
        return Stopwatch.GetElapsedTime(start).TotalMilliseconds;
    }
}
