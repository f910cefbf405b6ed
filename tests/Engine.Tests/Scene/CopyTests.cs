using System.Numerics;
using Pemko.Engine.Controls;
using Pemko.Engine.Drawing;
using Pemko.Engine.Motion;
using Pemko.Engine.Scene;
using Pemko.Engine.Time;

namespace Pemko.Engine.Tests.Scene;

public sealed class CopyTests : IDisposable
{
    readonly World world = new();

    public void Dispose() => world.Dispose();

    void Play(double seconds)
    {
        for (int i = 0; i < seconds * 60; i++) world.Step();
    }

    [Fact]
    public void A_copy_has_the_present_values_and_points_into_itself()
    {
        var outside = new SceneObject("outside").Add<Card>();
        var card = new SceneObject("card") { Tag = "Answer", Rotation = 30, Scale = new(-1, 2) }.Add<Card>();
        var picture = new SceneObject("picture", card.Object, active: false).Add<Card>();
        (card.Key, card.Enabled, card.Computed) = ("lion", false, 3);
        card.Others.AddRange([picture, outside]);
        card.Places["first"] = picture.Object;
        card.Seen.Add(picture);
        card.Pair = [picture, outside];
        card.Numbered.Add((picture, 7));
        card.Pile.Push(picture);
        card.Pile.Push(outside);
        card.Rows = [picture.Object, outside.Object];
        card.Home = new() { Place = picture.Object, Visits = 5 };
        card.Homes.Add(card.Home);

        var copy = card.Object.Copy(outside.Object).Need<Card>();
        var copied = copy.Object.Need<Card>("picture");
        Assert.Equal(("card", "Answer", 30, outside.Object), (copy.Object.Name, copy.Object.Tag, copy.Object.Rotation, copy.Object.Parent));
        Assert.Equal((card.Object.Scale, "lion", false, 3, false), (copy.Object.Scale, copy.Key, copy.Enabled, copy.Computed, copied.Object.Active));
        Assert.Equal([copied, outside], copy.Others);
        Assert.Same(copied.Object, copy.Places["first"]);
        Assert.Equal([copied], copy.Seen);
        Assert.Equal([copied, outside], copy.Pair);
        Assert.Equal([(copied, 7)], copy.Numbered);
        Assert.Equal([outside, copied], copy.Pile);
        Assert.Equal([copied.Object, outside.Object], copy.Rows);
        Assert.Equal((copied.Object, 5), (copy.Home.Place, copy.Home.Visits));
        Assert.Same(copy.Home, copy.Homes[0]);

        copy.Others.Clear();
        copy.Home.Visits++;
        copy.Object.Destroy();
        world.Step();
        Assert.Equal((2, 5, true), (card.Others.Count, card.Home.Visits, picture.Exists()));
    }

    [Fact]
    public void What_code_wired_and_started_stays_with_the_original()
    {
        var star = new SceneObject("star") { SizeDelta = new(50) }.Add<Star>();
        star.Get<Button>()!.Clicked += () => star.Object.Name = "pressed";
        world.Effects.Spawn("none", star.Object);
        Play(.35);
        var copy = star.Object.Copy().Need<Star>();
        var (blinks, scale) = (star.Blinks, star.Object.Scale);
        Play(.35);
        Assert.True(star.Blinks > blinks);
        Assert.Equal(3, copy.Blinks);
        Assert.NotEqual(scale, star.Object.Scale);
        copy.Get<Button>()!.Submit();
        Assert.Equal((1, 0, "star"), (copy.Clicks, star.Clicks, star.Object.Name));
        Assert.Empty(copy.Object.Children);
    }

    [Fact]
    public void The_look_of_a_piece_appears_over_it_and_does_nothing()
    {
        var board = new SceneObject("board") { SizeDelta = new(400), Scale = new(.5f), AnchoredPosition = new(30, 0) };
        var piece = new SceneObject("piece", board) { AnchorMin = Vector2.Zero, AnchorMax = new(.5f, 1), Rotation = 20 };
        piece.Add<Star>();
        piece.Add<Shape>().Tint = Color.Black;
        piece.Add<SubCanvas>().Order = 3;
        piece.Add<TouchReceiver>();
        new SceneObject("front", piece) { SizeDelta = new(200) }.Add<Shape>();
        world.Step();
        piece.KillAnimations();

        var layer = new SceneObject("layer") { Scale = new(2) };
        var look = piece.CopyLook(layer);
        world.Step();
        Assert.Equal(piece.Size, look.Size);
        Assert.True(Vector2.Distance(piece.CanvasMiddle, look.CanvasMiddle) < .01f);
        Assert.Equal(piece.ToCanvas.M12, look.ToCanvas.M12, .001);
        Assert.Equal((Color.Black, null, null), (look.Need<Shape>().Tint, look.Get<Star>(), look.Get<Button>()));

        var seen = world.Service<DisplayList>();
        var hits = new List<Graphic>();
        seen.Hit(piece.CanvasMiddle, hits);
        Assert.Equal(["front", "piece"], hits.Select(g => g.Object.Name));
        Assert.True(hits[0].Object.IsBelow(piece));
        Assert.Empty(layer.Copy().Children);
    }

    sealed class Home
    {
        public SceneObject? Place { get; set; }
        public int Visits { get; set; }
    }

    sealed class Card : Component
    {
        int kept;

        public string? Key { get; set; }
        public int Computed { get => kept - 1; set => kept = value + 1; }
        public List<Card> Others { get; set; } = [];
        public Dictionary<string, SceneObject> Places { get; set; } = [];
        public HashSet<Card> Seen { get; set; } = [];
        public Stack<Card> Pile { get; set; } = [];
        public IReadOnlyList<Card> Pair { get; set; } = [];
        public List<(Card Card, int Number)> Numbered { get; set; } = [];
        public SceneObject[] Rows = [];
        public Home Home { get; set; } = new();
        public List<Home> Homes { get; set; } = [];
    }

    /// <summary>Wires its button and runs things, as many pieces do.</summary>
    sealed class Star : Component
    {
        public Routine? Blinking;
        public Animation? Pulse;

        public int Blinks { get; private set; }
        public int Clicks { get; private set; }

        protected override void OnEnabled()
        {
            Object.GetOrAdd<Button>().Clicked += Click;
            StopRoutine(Blinking);
            Blinking = StartRoutine(Blink());
            Pulse?.Kill();
            Pulse = Object.AnimateScale(2, .5f).PingPong();
        }

        protected override void OnDisabled() => Get<Button>()!.Clicked -= Click;

        void Click() => Clicks++;

        IEnumerator<Wait> Blink()
        {
            for (;;)
            {
                yield return Wait.Seconds(.1);
                Blinks++;
            }
        }
    }
}
