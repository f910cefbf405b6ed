using Pemko.Engine.Device;
using Pemko.Engine.Scene;
using Pemko.Engine.Sound;
using Pemko.Engine.Testing;
using Pemko.Game.Family;

namespace Pemko.Game.Tests.Family;

/// <summary>The children's part of the game, from its start to its end, on a disk that a test can break.</summary>
sealed class StoredFamily : IDisposable
{
    readonly World world;

    public StoredFamily(FragileDisk disk, List<string>? log = null)
    {
        world = new(seed: 1, log: line => log?.Add(line));
        world.Provide<IStorage>(new FolderStorage(disk, world.Log.Error));
        world.Provide<ISoundOutput>(new SilentOutput());
        Children = new SceneObject("Children").Add<MultiUserController>();
    }

    public MultiUserController Children { get; }

    public Preferences Stored => world.Preferences;

    /// <summary>Who is there, who plays, and how many stickers each has.</summary>
    public string Describe()
    {
        var playing = Children.CurrentActiveChildName;
        var names = Children.LoadCreatedUserDataFromAddUser();
        var all = names.Select(name =>
        {
            Children.SetCurrentActiveChild(name, false);
            return $"{name}{(name == playing ? "*" : "")} {Children.Won("Sticker").Count()} {Children.GetCurrentChildValueString("isMode7")}";
        }).ToList();
        Children.SetCurrentActiveChild(playing, false);
        return string.Join(", ", all);
    }

    public void Flush() => world.Storage.Flush();

    public void Dispose() => world.Dispose();
}
