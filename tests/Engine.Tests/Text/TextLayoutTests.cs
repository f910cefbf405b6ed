using Pemko.Engine.Drawing;
using Pemko.Engine.Layout;
using Pemko.Engine.Text;
using SkiaSharp;

namespace Pemko.Engine.Tests.Text;

public class TextLayoutTests(GameFonts fonts) : IClassFixture<GameFonts>
{
    static readonly TextStyle Ribbon = new() { Size = 34, BestFit = true, MinSize = 24, KeepOneLine = true };

    [Theory]
    [InlineData("EN", "Put the well-known cat (here) on 10 - 3!", "Put |the |well-|known |cat |(here) |on |10 |- |3!")]
    [InlineData("FR", "«\u00a0Où est le chat\u00a0?\u00a0» Ici !", "«\u00a0Où |est |le |chat\u00a0?\u00a0» |Ici !")]
    [InlineData("AF", "Kies ’n prent", "Kies |’n |prent")]
    [InlineData("KO", "그림을 맞춰 봐요!", "그림을 |맞춰 |봐요!")]
    [InlineData("ZHsi", "把“小猫”放好，好吗？", "把|“小|猫”|放|好，|好|吗？")]
    [InlineData("JA", "動物を影に置こう！", "動物を|影に|置こう！")]
    [InlineData("JA", "ぼくじょうへ いこう", "ぼくじょうへ |いこう")]
    [InlineData("TH", "อันไหนใหญ่กว่า", "อัน|ไหน|ใหญ่|กว่า")]
    [InlineData("TH", "เพมโก้หัวเราะ", "เพมโก้|หัวเราะ")]
    [InlineData("EN", "one\ntwo", "one\n|two")]
    public void Finds_where_lines_may_end(string language, string text, string parts)
    {
        fonts.Library.Language = language;
        var breaks = new ShapedText(fonts.Library, text, new TextStyle()).Breaks;
        Assert.Equal(parts, string.Concat(text.Select((letter, place) => (place > 0 && breaks[place] >= LineBreak.Good ? "|" : "") + letter)));
    }

    [Theory]
    [InlineData("Who is my baby?", 34, 1)]
    [InlineData("Put all the animals on their shadows, then close the box!", 24, 1)]
    [InlineData("Put all the animals on their shadows, then close the box and carry it home with you!", 24, 2)]
    public void A_ribbon_shrinks_its_text_before_it_takes_a_second_line(string text, float smallest, int lines)
    {
        using var layout = fonts.Lay(text, Ribbon, 660, 70);
        Assert.Equal(lines, layout.Lines.Count);
        Assert.InRange(layout.FontSize, smallest, 34);
        Assert.InRange(layout.Size.Width, 1, 660);
    }

    [Theory]
    [InlineData("EN", "Put the animals on their shadows, then close the box!")]
    [InlineData("AR", "هيا نضع 12 حيوانًا على ظلالها ثم نغلق الصندوق!")]
    [InlineData("TH", "อันไหนไม่เหมือนเพื่อนเอ่ยลองหาดูนะจ๊ะเด็กๆ")]
    [InlineData("ZHtr", "把所有的小動物放到牠們的影子上，然後關上盒子！")]
    public void Best_fit_fills_the_box_and_stays_inside(string language, string text)
    {
        using var layout = fonts.Lay(text, new TextStyle { BestFit = true, MinSize = 10, MaxSize = 80 }, 300, 150, language);
        Assert.True(layout.Size.Width <= 300.1f && layout.Size.Height <= 150.1f, $"{layout.Size}");
        Assert.InRange(layout.Size.Height, 100, 150.1f);
        Assert.True(layout.Lines.Count > 1);
    }

    [Fact]
    public void Cuts_a_word_only_when_it_is_wider_than_the_line()
    {
        using var layout = fonts.Lay("a Donaudampfschiff", new TextStyle { Size = 30, Alignment = Alignment.UpperLeft }, 120);
        Assert.Equal(0, layout.Lines[0].Start);
        Assert.Equal(2, layout.Lines[1].Start);
        Assert.True(layout.Lines.Count > 2);
        Assert.Equal(layout.Text.Length - 1, layout.Lines.Sum(line => line.Length));
        Assert.All(layout.Lines, line => Assert.True(line.Width * 30 <= 120.1f));
    }

    [Theory]
    [InlineData("a <color=#ff0000>red</color> cat", "a red cat")]
    [InlineData("<color=#ff0000>open", "open")]
    [InlineData("1 < 2 </color> <color=red>", "1 < 2 </color> <color=red>")]
    public void Takes_only_real_tags_out_of_the_text(string text, string shown)
    {
        using var layout = fonts.Lay(text, new TextStyle());
        Assert.Equal(shown, layout.Text);
    }

    [Fact]
    public void Draws_every_script_with_the_font_that_has_it()
    {
        fonts.Library.Language = "EN";
        var text = new ShapedText(fonts.Library, "Pemko Привет Γειά שלום سلام नमस्ते สวัสดี 中文 日本のどうぶつ 한국어 Ế…", new TextStyle());
        Assert.All(text.Runs.SelectMany((_, run) => text.GlyphsOf(run).ToArray()), glyph => Assert.NotEqual(0, glyph.Id));
        Assert.Equal("M PLUS Rounded 1c", text.Runs.Single(run => run.Start <= text.Text.IndexOf('日') && run.End > text.Text.IndexOf('日')).Font.Name);
    }

    [Theory]
    [InlineData("TR", "giriş ısı", "GİRİŞ ISI")]
    [InlineData("IN", "ini", "INI")]
    [InlineData("EN", "Διαλέξτε τη γλώσσα, Ρούλο", "ΔΙΑΛΕΞΤΕ ΤΗ ΓΛΩΣΣΑ, ΡΟΥΛΟ")]
    public void Capitals_are_those_of_the_language(string language, string text, string capitals)
    {
        fonts.Library.Language = language;
        Assert.Equal(capitals, new ShapedText(fonts.Library, text, new TextStyle { Capitals = true }).Text);
    }

    /// <summary>The Thai font has a 3 of its own, the Chinese one cornered numbers.</summary>
    [Theory]
    [InlineData("TH", "แตะเลข 3!")]
    [InlineData("ZHSI", "10:30")]
    public void Numbers_look_alike_in_every_language(string language, string text)
    {
        fonts.Library.Language = language;
        var digit = text.IndexOfAny(['3', '1']);
        Assert.Equal("Baloo 2", new ShapedText(fonts.Library, text, new TextStyle()).Runs.Single(run => run.Start <= digit && run.End > digit).Font.Name);
    }

    /// <summary>Letters that become one sign: a wrong script or language for the font leaves them side by side.</summary>
    [Theory]
    [InlineData("HI", "क्ष", 1)]
    [InlineData("ML", "ക്ഷ", 1)]
    [InlineData("AR", "لا", 1)]
    [InlineData("TA", "ஸ்ரீ", 1)]
    public void Joins_letters_as_their_readers_do(string language, string text, int signs)
    {
        fonts.Library.Language = language;
        Assert.Equal(signs, new ShapedText(fonts.Library, text, new TextStyle()).GlyphsOf(0).Length);
    }

    [Theory]
    [InlineData(Alignment.UpperLeft, 0, 0)]
    [InlineData(Alignment.MiddleCenter, 1, 1)]
    [InlineData(Alignment.LowerRight, 2, 2)]
    public void Puts_the_text_where_its_alignment_says(Alignment alignment, int column, int row)
    {
        using var layout = fonts.Lay("Hi", new TextStyle { Size = 30, Alignment = alignment }, 150, 150);
        using var bitmap = new SKBitmap(150, 150);
        using var canvas = new SKCanvas(bitmap);
        layout.Draw(canvas, 0, 0, new TextLook(Color.Black));
        var ink = from x in Enumerable.Range(0, 150) from y in Enumerable.Range(0, 150) where bitmap.GetPixel(x, y).Alpha > 128 select (x / 50, y / 50);
        Assert.Equal([(column, row)], ink.Distinct());
    }

    [Fact]
    public void The_caret_stands_where_the_next_letter_will_appear()
    {
        var style = new TextStyle { Size = 30, Alignment = Alignment.UpperLeft };
        using var english = fonts.Lay("ab ", style, 400, 40);
        using var hebrew = fonts.Lay("אב", style with { Alignment = Alignment.UpperRight }, 400, 40);
        Assert.Equal(0, english.CaretAt(0).X);
        Assert.True(english.CaretAt(1).X < english.CaretAt(2).X && english.CaretAt(2).X < english.CaretAt(3).X);
        Assert.Equal(400, hebrew.CaretAt(0).X, 0.01);
        Assert.Equal(400 - hebrew.Size.Width, hebrew.CaretAt(2).X, 0.01);
    }
}
