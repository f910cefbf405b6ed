using Pemko.Game.Family;
using Pemko.Game.ModeHost;
using Pemko.Game.Shell;

namespace Pemko.Game.Modes;

/// <summary>Groups of pictures that a child counts by tapping: each picture says the next number of its group and keeps it.</summary>
public sealed class CountAloud : Component
{
    const int Most = 10;

    /// <summary>The rest of its room keeps a picture apart from the next one, so that they can be counted.</summary>
    const float Filled = .92f;

    int clipCount;

    /// <summary>One of the pictures.</summary>
    public SceneObject TempLate { get; set; } = null!;

    /// <summary>They sound along in turn.</summary>
    public List<SoundClip> count_clip { get; set; } = [];

    static ActivityView Host => ActivityView.Instance!;

    /// <summary>Different numbers for a board, as texts.</summary>
    public static List<string> ChooseCounts(int groups)
    {
        var counts = Enumerable.Range(1, Most).Select(count => count.ToString()).ToList();
        counts.Shuffle();
        return counts[..groups];
    }

    /// <summary>Puts this many copies of a picture into a grid, as large as they can be.</summary>
    public void Fill(GridLayout group, string? picture, int count)
    {
        group.Object.Active = true;
        int Lines(int columns) => (count + columns - 1) / columns;
        float Zoom(int columns) => Math.Min(group.Object.Size.X / columns / CataloguePicture.Size.X, group.Object.Size.Y / Lines(columns) / CataloguePicture.Size.Y);
        group.Columns = Enumerable.Range(1, count).MaxBy(Zoom);
        var cell = CataloguePicture.Size * Zoom(group.Columns);
        (group.CellSize, group.Spacing) = (cell * Filled, cell * (1 - Filled));
        for (int i = 1; i <= count; i++)
        {
            var copy = TempLate.Copy(group.Object);
            (copy.Name, copy.Active, copy.Size) = ($"Image_{i}", true, group.CellSize);
            if (picture != null) copy.Need<Picture>().Sprite = picture;
            copy.Need("Number").Scale = new(group.CellSize.Y / TempLate.Size.Y);
        }
    }

    public void OnButtonClick(SceneObject PressedButton)
    {
        if (FamilySwitch.Counting.IsOn && PressedButton.Need<Label>("Number") is { Object.Active: false } number) Count(PressedButton, number);
        Host.callMotivationSoundifidle();
    }

    /// <summary>The group is answered: its numbers go, and it isn't counted any more.</summary>
    public static void End(SceneObject group)
    {
        foreach (var picture in group.Children) picture.Need("Number").Active = false;
        group.Add<Group>().TakesTouches = false;
    }

    void Count(SceneObject picture, Label number)
    {
        var next = $"{picture.Parent!.Children.Count(other => other.Need("Number").Active) + 1}";
        if (!Host.SayTapped(next)) return;
        number.Text = next;
        number.Object.Active = true;
        number.Object.PunchScale(number.Object.Scale * .5f, .4f, 3);
        picture.PunchScale(new(.12f, -.1f), .45f, 5);
        if (count_clip.Count > 0) Host.Play(count_clip[clipCount++ % count_clip.Count]);
        Host.DisableHelp();
        Host.ArmHintAfterCount();
    }
}
