using Pemko.Game.Characters.Lent;
using Pemko.Game.Play;

namespace Pemko.Game.Tests.Characters;

public class LoadingShowTests
{
    /// <summary>He comes only when the book stays closed for long, shows all four things before one comes again, and goes home each time.</summary>
    [Fact]
    public void Pemko_shortens_a_long_time_under_the_book()
    {
        using var stage = Stage.Start();
        stage.Wait(2.5);
        var (book, host) = (Book_Animation.Instance!, MainScreen_Pemko.Instance!);
        var shown = new List<string>();
        for (int i = 0; i < 9; i++)
        {
            book.Close();
            stage.Wait(i == 0 ? 1.5 : 2.2);
            if (i > 0) shown.Add(host._PemkoMain!.Current);
            Assert.Equal(i > 0, host._PemkoMain!.Enabled);
            book.Open();
            stage.Until(() => !book.isBookAnimationCalled, 4, "the open book");
            Assert.Equal(host.Object, host._PemkoMain.Object.Parent);
        }
        Assert.Equal(4, shown.Take(4).Distinct().Count());
        Assert.Equal(4, shown.Skip(4).Distinct().Count());
    }
}
