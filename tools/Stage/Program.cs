using Pemko.Engine.Testing;
using Pemko.Game;

if (args.Length != 1)
{
    Console.Error.WriteLine("Plays the game without a window. Name a script, or - for standard input; README.md tells the commands.");
    return 2;
}
if (args[0] != "-" && !File.Exists(args[0]))
{
    Console.Error.WriteLine($"There is no file {args[0]}");
    return 2;
}
using var script = args[0] == "-" ? Console.In : File.OpenText(args[0]);
using var stage = new StageScript(GameStart.Open, Console.Out.WriteLine, Console.Error.WriteLine, GameStart.Boot);
return stage.Run(args[0], script) ? 0 : 1;
