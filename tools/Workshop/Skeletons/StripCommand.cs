using System.Globalization;

namespace Pemko.Workshop.Skeletons;

static class StripCommand
{
    public const string Help = "  strip RIG ANIMATION[,ANIMATION...] OUT.png [pictures] [scale]   an animation as a film strip, one a row";

    public static int Run(string[] args)
    {
        if (args.Length < 3)
        {
            Console.WriteLine(Help);
            return 1;
        }
        int pictures = args.Length > 3 ? int.Parse(args[3], CultureInfo.InvariantCulture) : 12;
        float scale = args.Length > 4 ? float.Parse(args[4], CultureInfo.InvariantCulture) : .46f;
        new FilmStrip(args[0], pictures, scale).Save(args[1].Split(','), args[2]);
        return 0;
    }
}
