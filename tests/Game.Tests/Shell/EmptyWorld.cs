using Pemko.Engine.Device;
using Pemko.Engine.Scene;
using Pemko.Engine.Sound;

namespace Pemko.Game.Tests.Shell;

/// <summary>A world without the game's screens, for tests that bring their own.</summary>
public abstract class EmptyWorld : IDisposable
{
    protected readonly World world = new(seed: 1);

    protected EmptyWorld()
    {
        world.Provide<IStorage>(new MemoryStorage());
        world.Provide<ISoundOutput>(new SilentOutput());
    }

    public void Dispose() => world.Dispose();

    protected void Play(double seconds)
    {
        for (double frames = Math.Round(seconds * 60); frames > 0; frames--) world.Step();
    }
}
