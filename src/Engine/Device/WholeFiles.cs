using System.Collections.Concurrent;
using System.Text;
using System.Text.RegularExpressions;
using Pemko.Engine.Text;

namespace Pemko.Engine.Device;

/// <summary>
/// Changes any number of files together: whatever moment the power fails at, all of them are old, or all are new. New contents are first written
/// beside the files. Then a list of them is moved into its place: from that moment on the change holds, and whoever finds the list finishes the work.
/// Each file keeps its previous version.
/// </summary>
sealed partial class WholeFiles(IDisk disk, TimeProvider wall, Action<string> complain)
{
    const string Unfinished = ".unfinished", Previous = ".previous", ChangeList = "changes";
    const char Written = '+', Removed = '-';

    /// <summary>The game reads while another thread writes.</summary>
    readonly ConcurrentDictionary<string, bool> unreadable = [];

    /// <summary>The newest version that can be read. Only a missing file is missing: what can't be read is kept when something takes its place.</summary>
    public byte[]? Read(string name)
    {
        foreach (string version in (string[])[name, name + Previous])
        {
            try
            {
                if (!disk.Has(version)) continue;
                var content = disk.Read(version);
                unreadable.TryRemove(version, out _);
                return content;
            }
            catch (Exception error) when (error is IOException or UnauthorizedAccessException)
            {
                unreadable[version] = true;
                complain($"a file can't be read: {Reason(error)}");
            }
        }
        return null;
    }

    /// <param name="changes">New contents by name, and null for what shall go.</param>
    public void Change(IReadOnlyDictionary<string, byte[]?> changes)
    {
        FinishChange();
        foreach (var (name, content) in changes)
            if (content != null) disk.Write(name + Unfinished, content);
        if (changes.Count > 1)
        {
            disk.Write(ChangeList + Unfinished, Encoding.UTF8.GetBytes(ListOf(changes)));
            disk.Move(ChangeList + Unfinished, ChangeList);
            FinishChange();
        }
        else foreach (var (name, content) in changes) Apply(name, content == null);
    }

    /// <summary>Goes on where a change was interrupted after it began to hold; what was written for any other goes.</summary>
    public void CleanUp()
    {
        JoinAccents();          // the list of changes knows only joined names
        FinishChange();
        foreach (string name in Prepared()) disk.Delete(name + Unfinished);
    }

    /// <summary>
    /// Files that were on a Mac may have an "é" of two signs in their names: elsewhere nobody finds them, and a child with all that it has is a stranger. When
    /// another has taken the joined name meanwhile, both stay as they are.
    /// </summary>
    void JoinAccents()
    {
        foreach (var child in disk.Files().Where(file => Accents.Join(file) != file).GroupBy(file => file.Split('.', '_')[0]))
            if (!child.Any(file => disk.Has(Accents.Join(file)))) JoinAccents([.. child]);
    }

    /// <summary>While another program holds one of them, all keep their names: a child whose files have two would soon be two children.</summary>
    void JoinAccents(string[] files)
    {
        int moved = 0;
        try
        {
            for (; moved < files.Length; moved++) disk.Move(files[moved], Accents.Join(files[moved]));
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            complain($"a file keeps its name until the next start: {Reason(error)}");
            while (--moved >= 0) disk.Move(Accents.Join(files[moved]), files[moved]);
        }
    }

    void FinishChange()
    {
        if (!disk.Has(ChangeList)) return;
        if (Read(ChangeList) is { } list)
        {
            var lines = Encoding.UTF8.GetString(list).Split('\n').Where(line => line != "" && StorageName.IsSafe(line[1..])).ToList();
            bool isAllRemoved = lines.Any(line => line[0] == Written && !disk.Has(line[1..] + Unfinished));      // the first new file has come
            foreach (string line in lines)
                if (line[0] == Written || !isAllRemoved) Apply(line[1..], line[0] == Removed);
            disk.Delete(ChangeList);
        }
        else
        {
            foreach (string name in Prepared()) Replace(name);      // the list was there, so all that it names had been written
            Keep(ChangeList, ChangeList);
        }
    }

    List<string> Prepared() => [.. from file in disk.Files() where file.EndsWith(Unfinished, StringComparison.Ordinal) select file[..^Unfinished.Length]];

    /// <summary>Puts the newest version out of the way.</summary>
    public void SetAside(string name)
    {
        if (disk.Has(name)) Keep(name, name);
        else if (disk.Has(name + Previous)) Keep(name + Previous, name);
    }

    public IEnumerable<string> Names()
    {
        var all = disk.Files().ToHashSet();
        return from file in all
               where file != ChangeList && !file.EndsWith(Unfinished, StringComparison.Ordinal) && !Damaged().IsMatch(file)
               let joined = Accents.Join(file)
               let name = !all.Contains(joined) && disk.Has(joined) ? joined : file        // a Mac finds a file by either name
               select name.EndsWith(Previous, StringComparison.Ordinal) ? name[..^Previous.Length] : name;
    }

    /// <summary>Without the path that follows: it may hold the name of a child.</summary>
    public static string Reason(Exception error) => error.Message.Split('\'')[0].TrimEnd(' ', ':');

    /// <summary>Where upper and lower case are one, "mia" goes before "Mia" comes, and never after it.</summary>
    static string ListOf(IReadOnlyDictionary<string, byte[]?> changes) =>
        string.Join('\n', changes.OrderBy(change => change.Value != null).Select(change => (change.Value == null ? Removed : Written) + change.Key));

    void Apply(string name, bool isRemoved)
    {
        if (isRemoved) Remove(name);
        else if (disk.Has(name + Unfinished)) Replace(name);
    }

    void Replace(string name)
    {
        foreach (string version in (string[])[name, name + Previous])
        {
            if (unreadable.ContainsKey(version) && disk.Has(version)) Keep(version, name);      // while the disk is away, nobody knows whether there is one
            unreadable.TryRemove(version, out _);
        }
        if (disk.Has(name)) disk.Move(name, name + Previous);
        disk.Move(name + Unfinished, name);
    }

    /// <summary>The previous version goes first, or it would come back when the power fails in between.</summary>
    void Remove(string name)
    {
        disk.Delete(name + Previous);
        disk.Delete(name);
        foreach (string file in disk.Files().ToList())
            if (Damaged().Match(file) is { Success: true } mark && file[..mark.Index] == name) disk.Delete(file);
    }

    void Keep(string version, string name)
    {
        string aside = $"{name}.damaged-{wall.GetLocalNow():yyyyMMdd-HHmmss}", free = aside;
        for (int number = 2; disk.Has(free); number++) free = $"{aside}-{number}";
        disk.Move(version, free);
    }

    [GeneratedRegex(@"\.damaged-\d{8}-\d{6}(-\d+)?$")]
    private static partial Regex Damaged();
}
