namespace Pemko.Game;

/// <summary>The ways into the game, in a world that has its services: device, storage and sound output.</summary>
public static class GameStart
{
    /// <summary>As a family starts it: the friends say hello while everything else is made ready.</summary>
    public static void Boot(World world) => Open(world, "Prefabs/Boot/BootScene");

    /// <summary>Straight to the home screen, where scripts and tests begin: the family has chosen its language already.</summary>
    public static void Open(World world)
    {
        world.Preferences.SetInt("IsSystemLanguageDetectFlowShow", 1);
        Open(world, "Prefabs/MainScene");
    }

    static void Open(World world, string scene)
    {
        world.Templates.Register(typeof(GameStart).Assembly);
        if (ContentFolder.Find("Packs/sound_en") is { } voices) world.Resources.Add(voices);        // the language that is always there
        world.Templates.Create(scene);
    }
}
