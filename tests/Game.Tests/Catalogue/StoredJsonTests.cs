using System.Text;
using System.Text.Json;
using Pemko.Game.Catalogue;
using Pemko.Game.Catalogue.Files;

namespace Pemko.Game.Tests.Catalogue;

public class StoredJsonTests
{
    /// <summary>It would stop the game at every start; as a damaged file it gives way to the version before.</summary>
    [Theory]
    [InlineData("null")]
    [InlineData("""{"mode1Index": -1}""")]
    [InlineData("""{"ModeIdSequnce": "2,"}""")]
    [InlineData("""{"modedetails": null}""")]
    [InlineData("""{"modedetails": [{"ModeId": 2, "ImageidList": ["Cow", null]}]}""")]
    [InlineData("""{"modedetails": [{"ModeId": 2}, {"ModeId": 2}]}""")]
    public void A_way_that_no_child_can_have_gone_is_damaged(string way)
    {
        way = way.Contains("ModeIdSequnce") ? way : way.Replace("{\"m", "{\"ModeIdSequnce\": \"2,3\", \"m");
        Assert.ThrowsAny<JsonException>(() => JsonHelper.FromJson<Modedetails_master>(Encoding.UTF8.GetBytes($$"""{"Items": [{{way}}]}""")));
    }
}
