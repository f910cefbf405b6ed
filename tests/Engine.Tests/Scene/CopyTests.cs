using Pemko.Engine.Scene;

namespace Pemko.Engine.Tests.Scene;

public sealed class CopyTests : IDisposable
{
    readonly World world = new();

    public void Dispose() => world.Dispose();

    [Fact]
    public void A_copy_has_the_present_state_and_points_into_itself()
    {
        var outside = new SceneObject("outside").Add<Card>();
        var card = new SceneObject("card") { Tag = "Answer", Rotation = 30, Scale = new(-1, 2) }.Add<Card>();
        var picture = new SceneObject("picture", card.Object, active: false).Add<Card>();
        (card.Key, card.Enabled) = ("lion", false);
        card.Others.AddRange([picture, outside]);
        card.Places["first"] = picture.Object;
        card.Seen.Add(picture);
        card.Pair = [picture, outside];
        card.Numbered.Add((picture, 7));
        card.Pile.Push(picture);
        card.Pile.Push(outside);
        card.Rows = [picture.Object, outside.Object];
        card.Turned += picture.Turn;
        card.Turned += outside.Turn;
        card.Turned += () => outside.Key = "listens to the original alone";
        card.Cache.Add("mine");
        card.Helper.Count = 5;

        var copy = card.Object.Copy(outside.Object).Need<Card>();
        var copied = copy.Object.Find("picture")!.Need<Card>();
        Assert.Equal(("card", "Answer", 30, outside.Object), (copy.Object.Name, copy.Object.Tag, copy.Object.Rotation, copy.Object.Parent));
        Assert.Equal((card.Object.Scale, "lion", false, false), (copy.Object.Scale, copy.Key, copy.Enabled, copied.Object.Active));
        Assert.Equal([copied, outside], copy.Others);
        Assert.Same(copied.Object, copy.Places["first"]);
        Assert.Equal([copied], copy.Seen);
        Assert.Equal([copied, outside], copy.Pair);
        Assert.Equal([(copied, 7)], copy.Numbered);
        Assert.Equal([outside, copied], copy.Pile);
        Assert.Equal([copied.Object, outside.Object], copy.Rows);
        Assert.Empty(copy.Cache);
        Assert.Equal((0, 5), (copy.Helper.Count, card.Helper.Count));
        copy.TurnAll();
        Assert.Equal((0, 1, 1, null), (picture.Turns, copied.Turns, outside.Turns, outside.Key));

        copy.Others.Clear();
        copy.Object.Destroy();
        world.Step();
        Assert.Equal(2, card.Others.Count);
        Assert.True(card.Exists() && picture.Exists());
    }

    sealed class Counter
    {
        public int Count { get; set; }
    }

    sealed class Card : Component
    {
        public string? Key { get; set; }
        public int Turns { get; private set; }
        public List<Card> Others { get; } = [];
        public Dictionary<string, SceneObject> Places { get; } = [];
        public HashSet<Card> Seen { get; } = [];
        public Stack<Card> Pile { get; } = [];
        public IReadOnlyList<Card> Pair { get; set; } = [];
        public List<(Card Card, int Number)> Numbered { get; } = [];
        public SceneObject[] Rows { get; set; } = [];
        [NotCopied] public List<string> Cache { get; } = [];
        public readonly Counter Helper = new();

        public event Action? Turned;

        public void Turn() => Turns++;

        public void TurnAll() => Turned?.Invoke();
    }
}
