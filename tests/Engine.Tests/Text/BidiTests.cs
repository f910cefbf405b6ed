using Pemko.Engine.Text;

namespace Pemko.Engine.Tests.Text;

public class BidiTests
{
    /// <summary>The second text is what stands on the screen, letter by letter from left to right (brackets not yet mirrored).</summary>
    [Theory]
    [InlineData("Find the cat", "Find the cat")]
    [InlineData("שלום עולם", "םלוע םולש")]
    [InlineData("יש 25 חתולים", "םילותח 25 שי")]
    [InlineData("הגיבור Pemko (5) כאן", "ןאכ Pemko (5) רוביגה")]
    [InlineData("הגיבור (Pemko) כאן", "ןאכ )Pemko( רוביגה")]
    [InlineData("מחיר 3.50 או -10%", "10%- וא 3.50 ריחמ")]
    [InlineData("عدد 1,234 هنا", "انه 1,234 ددع")]
    [InlineData("عدد ٣ + ٤ = ٧", "٧ = ٤ + ٣ ددع")]
    [InlineData("سن ۵ تا ۷", "۷ ات ۵ نس")]
    [InlineData("Say שלום (hello) now", "Say םולש (hello) now")]
    [InlineData("Say שלום, חבר! now", "Say רבח ,םולש! now")]
    [InlineData("א(b)ג", "ג)b(א")]
    [InlineData("12:30", "12:30")]
    [InlineData("", "")]
    public void Puts_every_letter_where_it_is_read(string text, string screen) => Assert.Equal(screen, Reorder(text, Bidi.IsRightToLeft(text)));

    [Theory]
    [InlineData("Mia משחקת", "תקחשמ Mia")]
    [InlineData("Mia!", "Mia!")]
    public void In_Hebrew_a_sentence_may_begin_with_a_Latin_name(string text, string screen) =>
        Assert.Equal(screen, Reorder(text, Bidi.IsRightToLeft(text, inRightToLeft: true)));

    [Fact]
    public void A_forced_direction_orders_what_has_no_letters() => Assert.Equal("(2) 1", Reorder("1 )2(", rightToLeft: true));

    [Fact]
    public void Orders_each_line_by_itself() => Assert.Equal([0, 0, 0, 1, 1], Levels("a!\nאב", rightToLeft: false));

    static byte[] Levels(string text, bool rightToLeft)
    {
        var levels = new byte[text.Length];
        Bidi.FindLevels(text, rightToLeft, levels);
        return levels;
    }

    static string Reorder(string text, bool rightToLeft)
    {
        var levels = Levels(text, rightToLeft);
        var order = Enumerable.Range(0, text.Length).ToList();
        for (var level = 2; level > 0; level--)
            for (int start = 0, end; start < order.Count; start = end + 1)
            {
                for (end = start; end < order.Count && levels[order[end]] >= level; end++) { }
                order.Reverse(start, end - start);
            }
        return string.Concat(order.Select(place => text[place]));
    }
}
