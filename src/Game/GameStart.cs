namespace Pemko.Game;

/// <summary>The one way into the game, for the program, the stage and the tests.</summary>
public static class GameStart
{
    /// <summary>Opens the game in a world that has its services: device, storage and sound output.</summary>
    public static void Open(World world)
    {
        world.Templates.Register(typeof(GameStart).Assembly);
        if (ContentFolder.Find("Packs/sound_en") is { } voices) world.Resources.Add(voices);        // the language that is always there
        world.Templates.Create("Prefabs/MainScene");
    }
}
