using System.Globalization;
using System.Numerics;

namespace Pemko.Workshop.Effects;

static class EffectCommand
{
    public const string Help = "  effects NAME[,NAME...] OUT.png [view=360x300] [on=140x140] [pictures=8] [seconds=1.6] [moves]   effects as a film strip, one a row";

    public static int Run(string[] args)
    {
        if (args.Length < 2)
        {
            Console.WriteLine(Help);
            return 1;
        }
        string Option(string name, string usual) => args.FirstOrDefault(a => a.StartsWith(name + "="))?[(name.Length + 1)..] ?? usual;
        float Number(string text) => float.Parse(text, CultureInfo.InvariantCulture);
        Vector2 Size(string text) => text.Split('x') is [var width, var height] ? new(Number(width), Number(height)) : throw new FormatException($"\"{text}\" is no size");
        new EffectStrip(Size(Option("view", "360x300")), Size(Option("on", "140x140")), (int)Number(Option("pictures", "8")), Number(Option("seconds", "1.6"))) { Moves = args.Contains("moves") }
            .Save(args[0].Split(','), args[1]);
        return 0;
    }
}
