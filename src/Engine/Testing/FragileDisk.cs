using Pemko.Engine.Device;

namespace Pemko.Engine.Testing;

/// <summary>A disk in memory on which any step can fail, once or from then on, as when the power goes in the middle of a file.</summary>
/// <param name="ignoresCapitals">As those of Windows and of a Mac do: "mia" and "Mia" are one file.</param>
public sealed class FragileDisk(bool ignoresCapitals = false) : IDisk
{
    readonly SortedDictionary<string, byte[]> files = new(ignoresCapitals ? StringComparer.OrdinalIgnoreCase : StringComparer.Ordinal);
    int stepsLeft = int.MaxValue;
    bool isDead;

    /// <summary>Another disk that holds the same.</summary>
    public FragileDisk Copy()
    {
        var copy = new FragileDisk(ignoresCapitals);
        lock (files)
            foreach (var (name, content) in files) copy.files[name] = content;
        return copy;
    }

    /// <summary>Which step from now on fails, 1 for the next; and whether all that follow fail too.</summary>
    public void FailAt(int step, bool forGood) => (stepsLeft, isDead, StaysDead) = (step, false, forGood);

    public void Heal() => (stepsLeft, isDead) = (int.MaxValue, false);

    bool StaysDead { get; set; }

    /// <summary>Whether the failure has come.</summary>
    public bool HasFailed => stepsLeft <= 0;

    /// <summary>Files that are there but can't be opened.</summary>
    public HashSet<string> Locked { get; } = [];

    public bool Has(string file)
    {
        lock (files) return files.ContainsKey(file);
    }

    public byte[] Read(string file)
    {
        lock (files) return Locked.Contains(file) ? throw new UnauthorizedAccessException("Access to the path 'it' is denied") : files[file];
    }

    public void Write(string file, byte[] content) => Step(() => files[file] = content, () => files[file] = content[..(content.Length / 2)]);

    public void Move(string file, string to) => Step(() =>
    {
        files[to] = files[file];
        files.Remove(file);
        if (Locked.Remove(file)) Locked.Add(to);
    });

    public void Delete(string file) => Step(() => files.Remove(file));

    public IEnumerable<string> Files()
    {
        lock (files) return [.. files.Keys];
    }

    void Step(Action work, Action? half = null)
    {
        lock (files)
        {
            if (!isDead && --stepsLeft != 0)
            {
                work();
                return;
            }
            if (!isDead) half?.Invoke();
            isDead = StaysDead;
            throw new IOException("No space left on device : 'it'");
        }
    }
}
