using System.Numerics;
using Pemko.Engine.Drawing;
using Pemko.Engine.Resources.Data;

namespace Pemko.Engine.Tests.Resources;

public sealed class DataTests
{
    enum Size { Small, Large }

    sealed record Fruit(string Name, Vector2 At, Size Size = Size.Small)
    {
        public Color Tint { get; init; } = Color.White;
        public int? Seeds { get; init; }
        public required string[] Eaters { get; init; }
    }

    [Fact]
    public void A_table_fills_the_games_own_types()
    {
        var fruits = DataFile.Read("fruits", """
            {
              // comments, and a comma too many, are allowed
              "round": [{ "name": "apple", "at": [4, -80], "size": "large", "tint": "#ff0000", "eaters": "Pemko", "seeds": 5, }],
              "long": [],
            }
            """).As<Dictionary<string, List<Fruit>>>();
        var apple = Assert.Single(fruits["round"]);
        Assert.Equal(("apple", new(4, -80), Size.Large, Color.Parse("#ff0000"), 5, "Pemko"), (apple.Name, apple.At, apple.Size, apple.Tint, apple.Seeds, Assert.Single(apple.Eaters)));
        Assert.Empty(fruits["long"]);
    }

    [Theory]
    [InlineData("""{"name": "pear", "eatres": []}""", "\"eatres\" is unknown here; did you mean Eaters?")]
    [InlineData("""{"at": [0, 0]}""", "\"Name\" is missing")]
    [InlineData("""{"name": "pear", "eaters": [], "size": "huge"}""", "\"huge\" is none of Small, Large")]
    [InlineData("""{"name": "pear", "eaters": [], "seeds": 2.5}""", "2.5 is no Int32")]
    [InlineData("""{"name": "pear", "eaters": [], "tint": "blue"}""", "blue")]
    [InlineData("""{"name": 7}""", "a text belongs here, not 7")]
    [InlineData("""{"name": "pear", "name": "plum"}""", "\"name\" stands here twice")]
    public void Whatever_is_wrong_is_told_with_its_line(string fruit, string cause)
    {
        fruit = fruit.Contains("\"at\"", StringComparison.Ordinal) ? fruit : fruit.Replace("}", ", \"at\": [0, 0]}", StringComparison.Ordinal);
        var error = Assert.Throws<DataException>(() => DataFile.Read("fruits.json", $"[\n{fruit}\n]").As<Fruit[]>());
        Assert.StartsWith("fruits.json, line 2: ", error.Message, StringComparison.Ordinal);
        Assert.Contains(cause, error.Message, StringComparison.Ordinal);
    }
}
