namespace Pemko.Engine.Device;

/// <summary>Names come from data, some of them from what a family typed: they must stay inside the game's folder on every system.</summary>
static class StorageName
{
    static readonly char[] Forbidden = ['\\', ':', '*', '?', '"', '<', '>', '|', '\0'];

    public static string Check(string name)
    {
        var parts = name.Split('/');
        if (name.IndexOfAny(Forbidden) < 0 && parts.All(p => p.Length > 0 && p.Trim(' ', '.').Length > 0)) return name;
        throw new ArgumentException($"\"{name}\" can't be the name of a stored file");
    }
}
