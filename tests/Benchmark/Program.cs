using System.Diagnostics;
using Pemko.Benchmark;

Dictionary<string, Func<double>> alone = new()
{
    ["home"] = FirstSights.Home,
    ["popup"] = FirstSights.Popup,
    ["languages"] = FirstSights.Languages,
    ["screen"] = FirstSights.FullScreen,
    ["changes"] = FirstSights.Changes,
    ["garden"] = FirstSights.Garden,
    ["rooms"] = FirstSights.Rooms,
    ["fireworks"] = FunCosts.Fireworks,
    ["frames"] = WindowCosts.FramesPerSecond,
    ["scroll"] = BoardCosts.Scrolling,
    ["paint"] = BoardCosts.Painting,
    ["film"] = BoardCosts.Film,
    ["boards"] = BoardCosts.Mean,
    ["start"] = WindowCosts.FirstPicture,
    ["memory"] = WindowCosts.Memory,
};
if (args.Length == 1 && alone.TryGetValue(args[0], out var measure))
{
    Console.WriteLine(measure());
    return;
}

Console.WriteLine($"{"1280 x 800, 150 pictures, 200 animations",-44}{"reached",14}{"goal",14}");
var busy = SceneCosts.Update(2000);
Row("update with layout", busy.Milliseconds, "ms", "< 2");
Row("allocated a frame", SceneCosts.UpdateAndList(2000, 0).Bytes, "bytes", "< 1000");
Row("1,000 more idle objects", SceneCosts.Idle(1000), "ms", "< 0.2");
var (first, next) = SceneCosts.Template();
Row("template of 200 objects, first time", first, "ms", "");
Row("the same once more", next, "ms", "");
var (pose, draw) = CharacterCosts.Frame(600);
Row("pose of a dancing character", pose, "ms", "< 0.1");
Row("drawing it without graphics card", draw, "ms", "< 0.5");
Row("loading another character", CharacterCosts.Load(), "ms", "< 60");
var child = FamilyCosts.Measure();
Row("change to a child with a full profile", child.First, "ms", "< 50");
Row("the same later", child.Next, "ms", "");
Row("saving everything within a frame", child.Save, "ms", "< 5");
Row("an hour of the first screen", SceneCosts.QuietHour(), "s", "< 20");
Row("frames a second on a plain surface", SceneCosts.PlainFramesPerSecond(200), "", "");
Row("longest frame of home from its first picture", InOwnProcess("home"), "ms", "< 50");
Row("longest frame when a popup opens", InOwnProcess("popup"), "ms", "< 50");
Row("the same for the list of languages", InOwnProcess("languages"), "ms", "< 50");
Row("the same for a screen of 40 pictures", InOwnProcess("screen"), "ms", "< 50");
Row("longest frame of changes in play", InOwnProcess("changes"), "ms", "< 50");
Row("the same when the garden opens and scrolls", InOwnProcess("garden"), "ms", "< 50");
Row("the same when Pemko shows his rooms", InOwnProcess("rooms"), "ms", "< 50");
Row("drawing an activity, mean of all", InOwnProcess("boards"), "ms", "< 2");
Row("drawing the garden while it scrolls", InOwnProcess("scroll"), "ms", "< 8");
Row("the same while a child wipes the board", InOwnProcess("paint"), "ms", "< 8");
Row("drawing the film \"Our story\"", InOwnProcess("film"), "ms", "< 5");
Row("fireworks under ten fingers", InOwnProcess("fireworks"), "ms", "< 33");
if (WindowCosts.CanOpen)
{
    Row("frames a second in the window", InOwnProcess("frames"), "", "> 60");
    Row("first picture after the start", InOwnProcess("start"), "s", "< 1");
    Row("most memory, empty scene", InOwnProcess("memory"), "MB", "< 150");
}
else Console.WriteLine("There is no screen for the rest; under Linux, xvfb-run makes one.");

static void Row(string what, double reached, string unit, string goal) => Console.WriteLine($"{what,-44}{reached,8:0.##} {unit,-5}{goal,14}");

static double InOwnProcess(string name)
{
    var program = Environment.ProcessPath!;
    string[] arguments = Path.GetFileNameWithoutExtension(program) == "dotnet" ? [typeof(WindowCosts).Assembly.Location, name] : [name];
    using var process = Process.Start(new ProcessStartInfo(program, arguments) { RedirectStandardOutput = true })!;
    var line = process.StandardOutput.ReadToEnd().Trim().Split('\n')[^1];
    return double.TryParse(line, out double value) ? value : double.NaN;
}
