using System.Text;
using Pemko.Engine.Device;
using Pemko.Engine.Scene;

namespace Pemko.Engine.Tests.Device;

public class PreferencesTests
{
    readonly MemoryStorage storage = new();
    readonly List<string> log = [];

    World Start()
    {
        var world = new World(log: log.Add);
        world.Provide<IStorage>(storage);
        return world;
    }

    [Fact]
    public void Values_outlast_the_game()
    {
        using (var world = Start())
        {
            var preferences = world.Preferences;
            Assert.Equal((5, "EN", false), (preferences.GetInt("launches", 5), preferences.GetText("language", "EN"), preferences.Has("launches")));
            preferences.SetInt("launches", 1);
            preferences.SetText("child", "Zoë \"Z\" 莉");
            preferences.SetText("gone", "");
            preferences.Delete("gone");
        }
        using var next = Start();
        var kept = next.Preferences;
        Assert.Equal((1, "Zoë \"Z\" 莉", false), (kept.GetInt("launches"), kept.GetText("child"), kept.Has("gone")));
        Assert.Equal(("", 0), (kept.GetText("launches"), kept.GetInt("child")));
    }

    [Fact]
    public void Changes_are_saved_soon_without_being_asked_and_only_once()
    {
        using var world = Start();
        world.Clock.Scale = 0;
        var preferences = world.Preferences;
        preferences.SetInt("shots", 1);
        for (int frame = 0; frame < 30; frame++) world.Step();
        Assert.Empty(storage.List());
        for (int frame = 0; frame < 31; frame++) world.Step();
        var saved = storage.Read("preferences.json");
        Assert.NotNull(saved);
        for (int frame = 0; frame < 100; frame++) world.Step();
        preferences.SaveNow();
        Assert.Same(saved, storage.Read("preferences.json"));
    }

    [Fact]
    public void What_a_newer_version_stored_in_another_way_costs_nothing_else()
    {
        storage.Write("preferences.json", """{"language": "DE", "new": 1.5, "newer": true, "newest": null, "launches": 7}"""u8.ToArray());
        using var world = Start();
        Assert.Equal(("DE", 7, false), (world.Preferences.GetText("language"), world.Preferences.GetInt("launches"), world.Preferences.Has("new")));
    }

    [Fact]
    public void Damaged_files_are_set_aside_and_the_game_starts()
    {
        storage.Write("preferences.json", Encoding.UTF8.GetBytes("{\"launches\": 7}"));
        storage.Write("preferences.json", Encoding.UTF8.GetBytes("{\"launches\": 8, \"chi"));
        using (var world = Start()) Assert.Equal(7, world.Preferences.GetInt("launches"));
        storage.Write("preferences.json", new byte[40]);
        storage.SetAside("preferences.json");
        storage.Write("preferences.json", Encoding.UTF8.GetBytes("[]"));
        storage.Write("preferences.json", new byte[40]);
        using (var world = Start()) Assert.Equal(3, world.Preferences.GetInt("launches", 3));
        Assert.Equal(3, log.Count(line => line.Contains("preferences.json is damaged", StringComparison.Ordinal)));
    }
}
