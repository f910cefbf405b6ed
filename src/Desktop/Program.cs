using Pemko.Desktop;
using Pemko.Engine.Resources;
using Pemko.Engine.Scene;
using Pemko.Game;
using NativeLibrary = System.Runtime.InteropServices.NativeLibrary;

if (!HasItsFiles()) return Refusal.Say("Pemko needs the files that came with it. Please unpack the whole folder, then start Pemko there.", Console.Error.WriteLine);
if (!OnlyOne.WaitForSeat(DesktopDevice.Folder, out var seat))
{
    Console.Error.WriteLine("Pemko is running already.");
    return 0;
}

NativeMemory.GiveBackLargeBlocks();
var log = new LogFile(DesktopDevice.Folder);
try
{
    using var game = new DesktopGame(Open, log);
    game.Run();
    return 0;
}
catch (NoWindowException missing)
{
    return Refusal.Say(missing.Message, log.Write);
}
finally
{
    seat?.Dispose();
}

static bool HasItsFiles() =>
    NativeLibrary.TryLoad("SDL3", typeof(SDL.SDL3).Assembly, null, out _)
    && ContentFolder.Find("Resources") is { } place && FileSet.At(place, new(Console.Error.WriteLine)).Names.Contains("Settings.json");

static void Open(World world)
{
    GameStart.Boot(world);
    if (Environment.GetEnvironmentVariable("PEMKO_LANGUAGES") == "on") world.Templates.Create("Prefabs/Shell/LanguageChangeHandler");
}
