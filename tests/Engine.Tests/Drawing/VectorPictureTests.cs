using System.Text;
using Pemko.Engine.Resources.Pictures;

namespace Pemko.Engine.Tests.Drawing;

public sealed class VectorPictureTests
{
    /// <summary>Each picture is red where it is drawn and white elsewhere; the last two numbers are a place where it must stay white.</summary>
    [Theory]
    [InlineData("""<path fill="red" d="M10-.5h20.5.5l9 80z"/>""", 20, 10, 80, 50)]
    [InlineData("""<path fill="#f00" fill-rule="evenodd" d="M0 0H100V100H0ZM30 30H70V70H30Z"/>""", 10, 10, 50, 50)]
    [InlineData("""<g transform="translate(50 50)rotate(90)scale(2 1)"><rect fill="#ff0000" width="20" height="10"/></g>""", 45, 85, 85, 55)]
    [InlineData("""<g fill="red" stroke="none"><ellipse cx="50" cy="50" rx="40" ry="10"/></g>""", 15, 50, 50, 65)]
    [InlineData("""<rect x="10" y="10" width="80" height="80" rx="40" fill="red"/>""", 50, 12, 14, 14)]
    [InlineData("""<clipPath id="c"><use href="#s"/></clipPath><defs><circle id="s" cx="50" cy="50" r="20"/></defs><rect fill="red" width="100" height="100" clip-path="url(#c)"/>""", 50, 35, 50, 25)]
    [InlineData("""<mask id="m"><rect fill="white" width="100" height="100"/><circle cx="50" cy="50" r="20"/></mask><rect fill="red" width="100" height="100" mask="url(#m)"/>""", 10, 10, 50, 50)]
    [InlineData("""<linearGradient id="g"><stop offset=".5" stop-color="red"/><stop offset=".5" stop-color="#fff"/></linearGradient><rect fill="url(#g)" width="100" height="100"/>""", 40, 50, 60, 50)]
    [InlineData("""<radialGradient id="g" cx="20" cy="20" r="10" gradientUnits="userSpaceOnUse"><stop stop-color="red"/><stop offset="1" stop-color="red"/><stop offset="1" stop-color="red" stop-opacity="0"/></radialGradient><rect fill="url(#g)" width="100" height="100"/>""", 14, 20, 40, 20)]
    [InlineData("""<path stroke="red" stroke-width="10" stroke-dasharray="20" d="M0 50H100"/>""", 10, 50, 30, 50)]
    [InlineData("""<metadata/><p:view xmlns:p="program"><p:grid/></p:view><g style="display:none"><rect width="100" height="100"/></g><rect fill="blue" style="fill:#ff0000;stroke:none" width="50" height="100"/>""", 10, 10, 80, 50)]
    public void Draws_what_the_art_uses(string content, int redX, int redY, int whiteX, int whiteY)
    {
        using var drawn = new DrawnWorld();
        drawn.AddSvg("picture", content.Replace("\"red\"", "\"#ff0000\""));
        drawn.Show("picture");
        drawn.Frame();
        Assert.Empty(drawn.Log);
        Assert.Equal(("#ff0000", "#ffffff"), (drawn.At(redX, redY), drawn.At(whiteX, whiteY)));
    }

    [Fact]
    public void A_fading_group_fades_as_one()
    {
        using var drawn = new DrawnWorld();
        drawn.AddSvg("picture", """<g opacity=".5"><rect width="100" height="100" fill="#0000ff"/><rect width="100" height="100" fill="#ff0000"/></g>""");
        drawn.Show("picture");
        drawn.Frame();
        Assert.Equal("#ff7f7f", drawn.At(50, 50));
    }

    [Theory]
    [InlineData("""<mask id="m"><rect width="9" height="9" mask="url(#m)"/></mask><rect width="9" height="9" mask="url(#m)"/>""")]
    [InlineData("""<g id="a"><use href="#b"/><use href="#b"/></g><g id="b"><use href="#a"/></g>""")]
    [InlineData("""
        <g id="a"><rect/><rect/></g><g id="b"><use href="#a"/><use href="#a"/><use href="#a"/><use href="#a"/></g><g id="c"><use href="#b"/><use href="#b"/><use href="#b"/><use href="#b"/></g>
        <g id="d"><use href="#c"/><use href="#c"/><use href="#c"/><use href="#c"/></g><g id="e"><use href="#d"/><use href="#d"/><use href="#d"/><use href="#d"/></g><use href="#e"/><use href="#e"/>
        """)]
    public void A_picture_that_draws_itself_again_and_again_is_damaged(string content)
    {
        using var file = new MemoryStream(Encoding.UTF8.GetBytes($"""<svg viewBox="0 0 100 100">{content}</svg>"""));
        Assert.Throws<FormatException>(() => SvgReader.Read(file));
    }

    [Fact]
    public void All_vector_pictures_of_the_game_can_be_drawn()
    {
        var folder = AppContext.BaseDirectory;
        while (!File.Exists(Path.Combine(folder, "Pemko.slnx"))) folder = Path.GetDirectoryName(folder)!;
        var files = Directory.GetFiles(Path.Combine(folder, "content"), "*.svg", SearchOption.AllDirectories);
        Assert.NotEmpty(files);
        Assert.Empty(files.AsParallel().Select(Fault).Where(fault => fault is not null));
    }

    static string? Fault(string path)
    {
        try
        {
            using var file = File.OpenRead(path);
            using var picture = SvgReader.Read(file);
            return null;
        }
        catch (Exception e) { return $"{path}: {e.Message}"; }
    }
}
