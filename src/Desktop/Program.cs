using Pemko.Desktop;

using var game = new DesktopGame();
game.Run();
