using Pemko.Engine.Resources.Data;
using Pemko.Workshop.Places;
using static Pemko.Workshop.Places.TemplateText;

namespace Pemko.Workshop.Film;

/// <summary>A picture, shape or character of a shot as an object, with what moves it.</summary>
sealed class FilmThing(ShotItem item, FilmPictures pictures)
{
    static readonly (string Track, string Property, Func<float, float>? Convert)[] kinds =
        [("x", "X", FilmCurve.Across), ("y", "Y", FilmCurve.Up), ("r", "Turn", turn => -turn), ("s", "Scale", null), ("o", "Opacity", null)];

    public void Write(TemplateText text)
    {
        if (item.Mask is not [var left, var top, var width, var height, ..])
        {
            Write(text, 1, "", item.X - 568, item.Y - 320);
            return;
        }
        text.Line(1, $"View{At(left + width / 2 - 568, top - 320)} pivot=0.5,1 size={Number(width)}x{Number(height)}");
        text.Line(2, "+ Mask");
        text.Line(2, $"+ FilmTrack Height={FilmCurve.Write(item.Tracks!.Need("mask"))}");
        Write(text, 2, " anchor=top", item.X - left - width / 2, item.Y - top);
    }

    void Write(TemplateText text, int depth, string anchor, float x, float y)
    {
        var turn = item.R == 0 ? "" : $" turn={Number(-item.R)}";
        var scale = item.S == 1 ? "" : $" scale={Number(item.S)}";
        if (item.T == ShotKind.Rig)
        {
            text.Line(depth, $"{item.Dir}{anchor}{At(x, y)}{scale}");
            text.Line(depth + 1, $"+ Skeleton Rig={item.Dir} TakesTouches=no");
            text.Line(depth + 1, $"+ FilmActor Clips=[{string.Join(' ', (item.Play?.Items ?? []).Select(Cue).DefaultIfEmpty("\"0 idle loop\""))}]");
        }
        else
        {
            var (name, pivot, size, cut) = Drawn();
            text.Line(depth, $"{Quoted(Path.GetFileName(name))}{anchor}{At(x + cut, y)}{(pivot == "0.5,0.5" ? "" : $" pivot={pivot}")}{size}{scale}{turn}");
            text.Line(depth + 1, $"+ Picture Sprite={name}{(item.Fit == null ? "" : " KeepProportions=yes")} TakesTouches=no");
        }
        WriteTracks(text, depth + 1);
    }

    (string Name, string Pivot, string Size, float Cut) Drawn()
    {
        if (item.T == ShotKind.Path)
        {
            var (shape, area) = pictures.Draw(item);
            return (shape, $"{Number(-area.Left / area.Width)},{Number(1 + area.Top / area.Height)}", "", 0);
        }
        var (name, cut) = pictures.Take(item);
        var size = item.Fit ?? new(item.W, item.H);
        return (name, $"{Number(item.Ax)},{Number(1 - item.Ay)}", size == default ? "" : Size(size), cut);
    }

    void WriteTracks(TemplateText text, int depth)
    {
        if (item.Tracks is not { } tracks) return;
        var curves = from kind in kinds
                     where tracks.Has(kind.Track, out _)
                     select $" {kind.Property}={FilmCurve.Write(tracks.Need(kind.Track), kind.Convert)}";
        var repeat = tracks.Has("repeat", out var seconds) ? $" Repeat={Number(seconds.Number)}" : "";
        if (string.Concat(curves) is { Length: > 0 } all) text.Line(depth, $"+ FilmTrack{all}{repeat}");
    }

    static string Cue(DataNode cue) => $"\"{Number(cue.Items[0].Number)} {cue.Items[1].Text}{(Loops(cue.Items[1].Text) ? " loop" : "")}\"";

    static bool Loops(string clip)
    {
        var file = Path.Combine(Project.Resources, "Skeletons/clips", clip + ".json");
        return DataFile.Read(file, File.ReadAllText(file))["loop"] is { YesNo: true };
    }
}
