using System.Numerics;
using Pemko.Engine.Drawing;
using Pemko.Engine.Scene;

namespace Pemko.Workshop.Effects;

static class EffectCommand
{
    public const string Help = "  effects NAME[,NAME...] OUT.png [view=360x300] [on=140x140] [pictures=8] [seconds=1.6] [moves]   effects as a film strip, one a row";

    static readonly Color sky = Color.Parse("#a6def8"), milk = Color.Parse("#fffdf8"), meadow = Color.Parse("#8fce66");

    public static int Run(string[] args)
    {
        if (args.Length < 2)
        {
            Console.WriteLine(Help);
            return 1;
        }
        string Option(string name, string usual) => args.FirstOrDefault(a => a.StartsWith(name + "="))?[(name.Length + 1)..] ?? usual;
        Vector2 Size(string text) => text.Split('x') is [var width, var height] ? new(float.Parse(width), float.Parse(height)) : throw new FormatException($"\"{text}\" is no size");
        var (effects, view, card) = (args[0].Split(','), Size(Option("view", "360x300")), Size(Option("on", "140x140")));
        var (pictures, seconds, moves) = (int.Parse(Option("pictures", "8")), float.Parse(Option("seconds", "1.6")), args.Contains("moves"));
        new Strip(view, 1, pictures).Save(args[1], effects.Length, (world, row) =>
        {
            Patch("ground", world.Root, new(view.X, view.Y / 4), new(0, view.Y * -.375f), meadow, 0);
            var target = Patch("card", world.Root, card, Vector2.Zero, milk, 26);
            world.Effects.Spawn(effects[row], target);
            // An object that is moved shows what its trail looks like.
            Action<int> move = frame => target.AnchoredPosition = new Vector2(MathF.Cos(frame * .06f), MathF.Sin(frame * .06f)) * view / 3.2f;
            return new(sky, i => (int)(seconds * 60 * (i + .3f) / pictures) + 1, moves ? move : null);
        });
        return 0;
    }

    static SceneObject Patch(string name, SceneObject parent, Vector2 size, Vector2 place, Color color, float corner)
    {
        var patch = new SceneObject(name, parent) { SizeDelta = size, AnchoredPosition = place };
        var shape = patch.Add<Shape>();
        (shape.Tint, shape.Corner) = (color, corner);
        return patch;
    }
}
