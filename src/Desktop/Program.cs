using Pemko.Desktop;

try
{
    using var game = new DesktopGame();
    game.Run();
    return 0;
}
catch (NoWindowException missing)
{
    Console.Error.WriteLine(missing.Message);
    return 1;
}
