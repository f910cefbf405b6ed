using Pemko.Desktop;
using Pemko.Game;

try
{
    using var game = new DesktopGame(GameStart.Open);
    game.Run();
    return 0;
}
catch (NoWindowException missing)
{
    Console.Error.WriteLine(missing.Message);
    return 1;
}
