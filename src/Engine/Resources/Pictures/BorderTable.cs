using System.Collections.Concurrent;
using System.Text.Json;

namespace Pemko.Engine.Resources.Pictures;

/// <summary>The borders of stretchable pictures. Each folder of pictures may hold a "borders.json": name to left, top, right, bottom.</summary>
sealed class BorderTable(Func<string, Stream?> open)
{
    readonly ConcurrentDictionary<string, Dictionary<string, float[]>> folders = [];

    public Borders Of(string picture)
    {
        var slash = picture.LastIndexOf('/') + 1;
        var folder = picture[..slash];
        var table = folders.GetOrAdd(folder, static (name, self) => self.Read(name + "borders.json"), this);
        return table.TryGetValue(picture[slash..], out var b) && b is [var left, var top, var right, var bottom] ? new(left, top, right, bottom) : default;
    }

    Dictionary<string, float[]> Read(string path)
    {
        using var file = open(path);
        try { return file is null ? [] : JsonSerializer.Deserialize<Dictionary<string, float[]>>(file) ?? []; }
        catch (JsonException error) { throw new FormatException($"{path}: {error.Message}"); }
    }
}
