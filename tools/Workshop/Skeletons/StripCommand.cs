using Pemko.Engine.Drawing;
using Pemko.Engine.Scene;
using Pemko.Engine.Skeletons;

namespace Pemko.Workshop.Skeletons;

static class StripCommand
{
    public const string Help = "  strip RIG ANIMATION[,ANIMATION...] OUT.png [pictures] [scale]   an animation as a film strip, one a row";

    const float Width = 440, Height = 600, Ground = 500;      // of one picture, in units of the character
    static readonly Color sky = Color.Parse("#d9f2fb"), band = Color.Parse("#c8e9f5");

    public static int Run(string[] args)
    {
        if (args.Length < 3)
        {
            Console.WriteLine(Help);
            return 1;
        }
        var animations = args[1].Split(',');
        int pictures = args.Length > 3 ? int.Parse(args[3]) : 12;
        float scale = args.Length > 4 ? float.Parse(args[4]) : .46f;
        new Strip(new(Width, Height), scale, pictures).Save(args[2], animations.Length, (_, row) =>
        {
            Console.WriteLine($"{row + 1,3}  {animations[row]}");
            var actor = new SceneObject(args[0]) { AnchoredPosition = new(0, Height / 2 - Ground) }.Add<Skeleton>();
            (actor.Rig, actor.HasShadow) = (args[0], true);
            actor.Play(animations[row]);
            return new(row % 2 == 0 ? sky : band, i => (int)(actor.CurrentLength * 60 * i / (pictures - 1)));
        });
        return 0;
    }
}
