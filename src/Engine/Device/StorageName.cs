using System.Text;

namespace Pemko.Engine.Device;

/// <summary>Names come from data, some of them from what a family typed: they must stay inside the game's folder on every system.</summary>
static class StorageName
{
    const string Forbidden = "\\:*?\"<>|";

    /// <summary>Folders take 255 bytes; the endings of older versions need some of them.</summary>
    const int Longest = 220;

    public static bool IsSafe(string name) =>
        name.Split('/').All(part => part.Trim(' ', '.').Length > 0 && Encoding.UTF8.GetByteCount(part) <= Longest) && !name.Any(letter => char.IsControl(letter) || Forbidden.Contains(letter));

    public static string Check(string name) => IsSafe(name) ? name : throw new ArgumentException($"\"{name}\" can't be the name of a stored file");
}
