using Pemko.Engine.Input;
using Pemko.Engine.Scene;
using Pemko.Engine.Skeletons;
using Pemko.Engine.Sound;
using Pemko.Engine.Text;

namespace Pemko.Workshop.Skeletons;

/// <summary>Plays the animations of the character on its object by keys.</summary>
sealed class AnimationViewer : Component
{
    string[] names = [];
    int shown;
    bool loops;

    public Label? Title { get; set; }

    /// <summary>The animation to begin with, by the game's name or the clip's.</summary>
    public string? First { get; set; }

    Skeleton Skeleton => Object.Need<Skeleton>();

    protected override void OnStarted()
    {
        string first = First ?? "Idle";
        names = [.. Skeleton.Names.Append(first).Where(Skeleton.Has).Distinct().Order(StringComparer.Ordinal)];
        shown = Math.Max(0, Array.IndexOf(names, first));
        Play();
    }

    protected override void OnFrame()
    {
        var keys = World.Keyboard;
        if (keys.WasPressed(Key.Right)) Step(1);
        if (keys.WasPressed(Key.Left)) Step(-1);
        if (keys.WasPressed(Key.PageDown)) Step(10);
        if (keys.WasPressed(Key.PageUp)) Step(-10);
        if (keys.WasPressed(Key.Space)) Play();
        if (!keys.WasPressed(Key.L)) return;
        loops = !loops;
        Play();
    }

    void Step(int by)
    {
        shown = (shown + by % names.Length + names.Length) % names.Length;
        Play();
    }

    void Play()
    {
        if (names.Length == 0) return;
        Skeleton.Play(names[shown], loops);
        Get<SoundSource>()?.Play();
        if (Title != null) Title.Text = $"{names[shown]}   {Skeleton.CurrentLength:0.0} s{(loops ? ", again and again" : "")}";
    }
}
