using System.Numerics;
using Pemko.Desktop;
using Pemko.Engine.Drawing;
using Pemko.Engine.Scene;
using Pemko.Engine.Skeletons;
using Pemko.Engine.Sound;
using Pemko.Engine.Text;

namespace Pemko.Workshop.Skeletons;

/// <summary>Opens the game's window with one character in it.</summary>
static class WatchCommand
{
    public const string Help = """
          watch RIG [ANIMATION] [VOICE-CLIP]    a character in motion, in the game's window: left and right change the animation, page up and page
                                                down jump by ten, space plays it again, L loops it; the clip is spoken with it ("voice/MainScreenOtherCharacterIntro/Cat_Sound")
        """;

    public static int Run(string[] args)
    {
        if (args.Length is < 1 or > 3)
        {
            Console.WriteLine(Help);
            return 1;
        }
        using var game = new DesktopGame(world => Open(world, args[0], args.ElementAtOrDefault(1), args.ElementAtOrDefault(2)), new(DesktopDevice.Folder));
        game.Run();
        return 0;
    }

    static void Open(World world, string rig, string? animation, string? clip)
    {
        if (world.Skeletons.Find(rig) == null) throw new FormatException($"there is no character \"{rig}\"");
        Add<Picture>("Meadow", Vector2.Zero, new(1900, 714)).Sprite = "backgrounds/meadow";
        var skeleton = Add<Skeleton>("Character", new(0, -270), Vector2.Zero);
        (skeleton.Rig, skeleton.HasShadow) = (rig, true);
        var title = Add<Label>("Title", new(0, 285), new(1000, 50));
        (title.FontSize, title.Tint) = (28, Color.Parse("#5b3a2b"));
        var voice = clip == null ? null : skeleton.Object.Add<SoundSource>();
        if (voice != null) (voice.Clip, voice.Group, skeleton.Voice) = (SoundClip.Parse(clip!), SoundGroup.Voice, voice);
        var viewer = skeleton.Object.Add<AnimationViewer>();
        (viewer.Title, viewer.First) = (title, animation);
    }

    static T Add<T>(string name, Vector2 at, Vector2 size) where T : Component, new() =>
        new SceneObject(name) { AnchoredPosition = at, SizeDelta = size }.Add<T>();
}
