/*
 * Follows the report card from counted answers to stored files, and checks that it stays with its
 * child. Answer feeds the three counters of ReportCardController, and Record turns the resulting
 * list into one line to compare. Both work on the instances of the running game, which EmptyWorld
 * sets up beforehand. The last test adds the progress in the catalogue and takes both through
 * adding, renaming, switching and deleting children.
 */
using Pemko.Game.Catalogue;
using Pemko.Game.Family;
using Pemko.Game.Shell;
using Pemko.Game.Tests.Shell;

namespace Pemko.Game.Tests.Family;

public sealed class ReportCardTests : EmptyWorld
{
    /// <summary>
    /// Answers are counted for the mode that is current, so the lines below begin with "12".
    /// </summary>
    public ReportCardTests() => GameUIController.Instance.modeId = 12;

    static MultiUserController Children => MultiUserController.Instance;
    static ReportCardController Report => ReportCardController.Instance;

    /// <summary>
    /// Gives mode, questions, right answers, wrong answers and percent, or an empty text when
    /// nothing is recorded.
    /// </summary>
    static string Record() => string.Join(", ", Report._ReportCardDataList.Select(r => $"{r.ModeId}: {r.TotalQuestionCount} {r.TotalAnswerCount} {r.TotalWrongCount} {r.TotalPercentage}"));

    static void Answer(int questions, int right, int wrong)
    {
        for (int i = 0; i < questions; i++) Report.UpdateTotalQuestionCount();
        for (int i = 0; i < right; i++) Report.UpdateTotalCorrectCount();
        for (int i = 0; i < wrong; i++) Report.UpdateTotalWrongCount();
    }

    /// <summary>
    /// Percent are cut, not rounded: 3 of 7 is 42.86 and gives 42. Without questions, or with more
    /// answers than questions, it is 100.
    /// </summary>
    [Theory]
    [InlineData(0, 1, 0, "12: 0 1 0 100")]
    [InlineData(7, 3, 2, "12: 7 3 2 42")]
    [InlineData(5, 8, 0, "12: 5 8 0 100")]         // more answers than questions say nothing
    [InlineData(3, 0, 0, "12: 3 0 0 0")]
    public void Right_answers_count_in_percent_of_the_questions(int questions, int right, int wrong, string expected)
    {
        Answer(questions, right, wrong);
        Assert.Equal(expected, Record());
    }

    /// <summary>
    /// Wrong ones are taken off the right ones: 6 - 2 = 4 of 10 is 40 percent. With more wrong than
    /// right, the 3 stays and the percentage is 0, as it is without questions.
    /// </summary>
    [Theory]
    [InlineData(10, 6, 2, "12: 10 4 2 40")]
    [InlineData(10, 3, 5, "12: 10 3 5 0")]
    [InlineData(0, 1, 0, "12: 0 1 0 0")]
    public void A_round_of_balloons_takes_the_place_of_the_one_before(int questions, int right, int wrong, string expected)
    {
        // This perfect round must leave no trace in the next one's numbers.
        Report.UpdateTotalCorrectCount_balloonPop(20, 20, 0);
        Report.UpdateTotalCorrectCount_balloonPop(questions, right, wrong);
        Assert.Equal(expected, Record());
    }

    [Fact]
    public void Parents_who_want_no_report_get_none()
    {
        world.Preferences.SetInt("IsGenrateReportCard", 0);
        Answer(1, 1, 1);
        Report.UpdateTotalCorrectCount_balloonPop(1, 1, 0);
        // Neither the list in memory nor the storage may hold a report.
        Assert.Equal(("", false), (Record(), world.Storage.List().Any(file => file.Contains("Report"))));
    }

    [Fact]
    public void A_report_can_be_thrown_away()
    {
        Answer(1, 1, 1);
        Report.Delete();
        Assert.Equal(("", false), (Record(), world.Storage.List().Any(file => file.Contains("Report"))));
    }

    [Fact]
    public void Report_and_way_belong_to_the_child_and_go_with_its_name()
    {
        var catalogue = CSVDataReader.Instance;
        // The doubled Giraffe comes back once, behind Cow.
        catalogue.allModeDetailsList = [new() { ModeIdSequnce = "2", mode1Index = 3, modedetails = [new(1, 0, ["Giraffe", "Cow", "Giraffe"])] }];
        catalogue.SaveProgress();
        Answer(1, 1, 0);
        Children.OnAddNewUser("Mia", true);
        Assert.Equal(("", 3), (Record(), catalogue.allModeDetailsList[0].mode1Index));         // goes on where the last child is
        Assert.Equal(["Cow", "Giraffe"], catalogue.allModeDetailsList[0].modedetails[0].ImageidList);
        // From here on the two children differ: Mia is at 7 with 1 of 2, Child 1 at 3 with 1 of 1.
        catalogue.allModeDetailsList[0].mode1Index = 7;
        catalogue.SaveProgress();
        Answer(2, 1, 0);
        Children.OnEditUserDetails("Ida", "Mia");
        Assert.Equal("12: 2 1 0 50", Record());
        Children.SetCurrentActiveChild("Child 1", true);
        Assert.Equal(("12: 1 1 0 100", 3), (Record(), catalogue.allModeDetailsList[0].mode1Index));
        // Renames a child that isn't playing, which must not touch the record of the one who is.
        Children.OnEditUserDetails("Mia", "Ida");
        Assert.Equal("12: 1 1 0 100", Record());
        Children.SetCurrentActiveChild("Mia", true);
        Assert.Equal(("12: 2 1 0 50", 7), (Record(), catalogue.allModeDetailsList[0].mode1Index));
        Children.OnDeleteXml("Mia");
        // A new child by the same name must not inherit the report of the deleted one.
        Children.OnAddNewUser("Mia", true);
        Assert.Equal("", Record());
        Assert.DoesNotContain(world.Storage.List(), file => file.Contains("Ida"));
    }
}
