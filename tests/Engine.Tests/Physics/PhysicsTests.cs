using System.Numerics;
using Pemko.Engine.Physics;
using Pemko.Engine.Scene;

namespace Pemko.Engine.Tests.Physics;

public sealed class PhysicsTests : IDisposable
{
    readonly World world = new();
    readonly List<string> told = [];

    public void Dispose() => world.Dispose();

    static Box Put(string name, float x, float y, float width, float height, bool solid = false)
    {
        var o = new SceneObject(name) { SizeDelta = new Vector2(width, height) * 64, Position = new(x, y) };
        var box = o.Add<Box>();
        box.IsSolid = solid;
        return box;
    }

    void Run(double seconds)
    {
        for (int i = 0; i < seconds * 60; i++) world.Step();
    }

    [Fact]
    public void A_box_hears_who_comes_stays_and_goes_even_if_by_vanishing()
    {
        var child = Put("child", 0, 0, 1, 1);
        Box swing = Put("swing", 3, 0, 2, 2), bench = Put("bench", 0, 5, 1, 1);
        child.Entered += other => told.Add($"{other.Object.Name} entered");
        child.Stays += other => told.Add($"{other.Object.Name} stays");
        child.Left += other => told.Add($"{other.Object.Name} left");
        Run(.1);
        child.Object.Position = new(2, 0);
        Run(2 / 60.0);
        Assert.Equal(["swing entered", "swing stays"], told);
        child.Object.Position = new(0, 5);
        world.Step();
        bench.Object.Destroy();
        world.Step();
        Assert.Equal(["swing entered", "swing stays", "swing left", "bench entered", "bench left"], told);
        Assert.Empty(child.Touching);
        told.Clear();
        child.Object.Position = new(3, 0);
        world.Step();
        child.Enabled = false;
        Run(.1);
        child.Enabled = true;
        world.Step();
        Assert.Equal(["swing entered", "swing entered"], told);
    }

    [Fact]
    public void One_who_fails_does_not_keep_it_from_the_others()
    {
        Box clumsy = Put("clumsy", 0, 0, 1, 1), careful = Put("careful", 0, 0, 1, 1);
        clumsy.Entered += _ => throw new InvalidOperationException("oops");
        careful.Entered += other => told.Add(other.Object.Name);
        world.Step();
        Assert.Equal(["clumsy"], told);
    }

    [Fact]
    public void Points_and_rays_find_boxes()
    {
        Box grass = Put("grass", 0, -4, 20, 1, solid: true), bench = Put("bench", 0, -3, 2, 1), child = Put("child", 0, 1, 1, 3);
        var boxes = world.Boxes;
        Assert.Equal([child], boxes.At(new(.4f, 2.4f)));
        Assert.Equal((child, bench, grass), (boxes.Below(new(0, 4)), boxes.Below(new(0, 4), but: child.Object), boxes.Below(new(5, 4))));
        Assert.Null(boxes.Below(new(0, -5)));
        child.Object.Rotation = 90;
        Assert.Equal([child], boxes.At(new(1.4f, 1)));
    }

    [Theory]
    [InlineData(true, "line", -1.5f)]
    [InlineData(false, "grass", -3)]
    public void A_thrown_child_lands_on_the_first_solid_ground_and_stays_within_the_walls(bool lineIsSolid, string ground, float height)
    {
        Put("grass", 0, -4, 20, 1, solid: true);
        Put("line", 0, -2, 20, .02f, lineIsSolid);
        Put("wall", 5, 0, 1, 20, solid: true);
        var child = Put("child", 0, 2, 1, 1, solid: true).Object.Add<Body>();
        child.Landed += box => told.Add(box.Object.Name);
        (child.Velocity, child.GravityScale) = (new(7, 6), 1.5f);
        Run(4);
        Assert.Equal([ground], told);
        Assert.Equal(new Vector2(4, height), child.Object.Position, Near);
    }

    [Fact]
    public void What_becomes_solid_around_a_child_lets_it_out()
    {
        Put("line", 0, 0, 20, 1, solid: true);
        Put("grass", 0, -4, 20, 1, solid: true);
        var child = Put("child", 0, 0, 1, 1, solid: true).Object.Add<Body>();
        child.Landed += box => told.Add(box.Object.Name);
        Run(3);
        Assert.Equal(["grass"], told);
    }

    [Theory]
    [InlineData(-3.2f)]     // feet a little in the grass
    [InlineData(-4.2f)]     // deep in it, and nothing below
    public void Nobody_falls_out_of_the_world(float height)
    {
        Put("grass", 0, -4, 40, 1, solid: true);
        var child = Put("child", 0, height, 1, 1, solid: true).Object.Add<Body>();
        child.Landed += box => told.Add(box.Object.Name);
        Run(2);
        Assert.Equal(new Vector2(0, -3), child.Object.Position, Near);
        Assert.Equal(["grass"], told);
    }

    [Fact]
    public void Each_throw_lands_anew_on_the_same_grass()
    {
        Put("grass", 0, -4, 40, 1, solid: true);
        var child = Put("child", 0, 0, 1, 1, solid: true).Object.Add<Body>();
        child.Landed += box =>
        {
            told.Add(box.Object.Name);
            (child.GravityScale, child.Velocity) = (0, Vector2.Zero);
        };
        Run(2);
        (child.GravityScale, child.Velocity) = (1.5f, new(4, -1));      // flat along the grass
        Run(1);
        Assert.Equal(2, told.Count);
        Run(1);
        child.GravityScale = 1.5f;                                      // picked up and put down where it was
        Run(1);
        Assert.Equal((3, Vector2.Zero), (told.Count, child.Velocity));
    }

    static bool Near(Vector2 a, Vector2 b) => Vector2.Distance(a, b) < .03f;
}
