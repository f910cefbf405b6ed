namespace Pemko.Workshop.Packs;

/// <summary>Lays files into a folder, never over others that lie there already.</summary>
static class NewFiles
{
    public static void Write(string folder, IReadOnlyDictionary<string, byte[]> files)
    {
        foreach (var (name, content) in files)
        {
            var file = Path.Combine(folder, name);
            if (Directory.Exists(file) || File.Exists(file) && !File.ReadAllBytes(file).AsSpan().SequenceEqual(content)) throw new IOException($"{file} is there already: choose another folder");
        }
        Directory.CreateDirectory(folder);
        foreach (var (name, content) in files) File.WriteAllBytes(Path.Combine(folder, name), content);
    }
}
