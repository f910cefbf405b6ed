using Pemko.Desktop;
using Pemko.Engine.Scene;
using Pemko.Game;

if (!OnlyOne.WaitForSeat(DesktopDevice.Folder, out var seat))
{
    Console.Error.WriteLine("Pemko is running already.");
    return 0;
}

NativeMemory.GiveBackLargeBlocks();
try
{
    using var game = new DesktopGame(Open);
    game.Run();
    return 0;
}
catch (NoWindowException missing)
{
    Console.Error.WriteLine(missing.Message);
    return 1;
}
finally
{
    seat?.Dispose();
}

static void Open(World world)
{
    GameStart.Boot(world);
    if (Environment.GetEnvironmentVariable("PEMKO_LANGUAGES") == "on") world.Templates.Create("Prefabs/Shell/LanguageChangeHandler");
}
