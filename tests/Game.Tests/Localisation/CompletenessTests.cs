using Pemko.Workshop.Localisation;

namespace Pemko.Game.Tests.Localisation;

public class CompletenessTests
{
    [Fact]
    public void No_language_lacks_a_text() => Assert.Equal("", string.Join("\n", TextCheck.Find()));

    [Fact]
    public void No_language_lacks_a_voice() => Assert.Equal("", string.Join("\n", VoiceCheck.Find()));
}
