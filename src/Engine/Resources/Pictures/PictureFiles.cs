using System.Collections.Concurrent;
using SkiaSharp;

namespace Pemko.Engine.Resources.Pictures;

/// <summary>Finds the files of pictures and reads them. Any thread may ask.</summary>
sealed class PictureFiles
{
    readonly Func<string, Stream?> builtIn;
    readonly ConcurrentDictionary<string, Func<string, Stream?>> elsewhere = [];
    readonly BorderTable borders;

    /// <param name="builtIn">Opens a file by its path below the pictures' folder ("ui/button-play.svg"); none when there is no such file.</param>
    public PictureFiles(Func<string, Stream?> builtIn) => (this.builtIn, borders) = (builtIn, new(Open));

    public void AddFolder(string folder, Func<string, Stream?> open) => elsewhere[folder] = open;

    /// <summary>Whether the picture lies in a folder that was added.</summary>
    public bool IsElsewhere(string name) => elsewhere.ContainsKey(name.Split('/')[0]);

    public Borders BordersOf(string name) => borders.Of(name);

    /// <summary>None when there is no such picture.</summary>
    public PictureSource? Read(string name)
    {
        using (var vector = Open(name + ".svg"))
            if (vector is not null) return new VectorSource(SvgReader.Read(vector, out var joint), joint, borders.Of(name).IsNone ? 0 : 1);
        using var pixels = OpenPixels(name);
        return pixels is null ? null : new BitmapSource(SKData.Create(pixels));
    }

    public Stream? OpenPixels(string name) => Open(name + ".png") ?? Open(name + ".jpg");

    Stream? Open(string file)
    {
        var slash = file.IndexOf('/');
        return slash > 0 && elsewhere.TryGetValue(file[..slash], out var open) && open(file[(slash + 1)..]) is { } found ? found : builtIn(file);
    }
}
