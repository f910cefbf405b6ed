using System.Text;
using Pemko.Engine.Device;
using Pemko.Engine.Testing;

namespace Pemko.Engine.Tests.Device;

public sealed class StorageTests : IDisposable
{
    readonly string folder = Directory.CreateTempSubdirectory("pemko-").FullName;
    readonly List<string> complaints = [];

    public void Dispose() => Directory.Delete(folder, recursive: true);

    IStorage Open(bool onDisk) => onDisk ? new FolderStorage(folder, complaints.Add) : new MemoryStorage();

    static byte[] Bytes(string text) => Encoding.UTF8.GetBytes(text);

    static string? Text(byte[]? content) => content == null ? null : Encoding.UTF8.GetString(content);

    /// <summary>Several versions that wait for the disk together count as one.</summary>
    static void Store(IStorage storage, string name, string content)
    {
        storage.Write(name, Bytes(content));
        storage.Flush();
    }

    [Theory, InlineData(true), InlineData(false)]
    public void A_damaged_version_gives_way_to_the_one_before(bool onDisk)
    {
        var storage = Open(onDisk);
        Assert.Null(storage.Read("children/Mia.xml"));
        foreach (string content in new[] { "old", "good", "damaged" }) Store(storage, "children/Mia.xml", content);
        Assert.Equal("damaged", Text(storage.Read("children/Mia.xml")));
        storage.SetAside("children/Mia.xml");
        Assert.Equal("good", Text(storage.Read("children/Mia.xml")));
        storage.SetAside("children/Mia.xml");
        Assert.Null(storage.Read("children/Mia.xml"));
        Store(storage, "children/Mia.xml", "new");
        Assert.Equal("new", Text(storage.Read("children/Mia.xml")));
        Assert.Empty(complaints);
    }

    [Theory, InlineData(true), InlineData(false)]
    public void Deleted_files_stay_away(bool onDisk)
    {
        var storage = Open(onDisk);
        foreach (string name in new[] { "b.txt", "b.txt", "a/2", "a/1", "ab/3" }) Store(storage, name, name);
        storage.SetAside("b.txt");
        Assert.Equal(["a/1", "a/2", "ab/3", "b.txt"], storage.List());
        Assert.Equal(["a/1", "a/2"], storage.List("a"));
        storage.Delete("b.txt");
        storage.Delete("never/there");
        Assert.Null(storage.Read("b.txt"));
        Assert.Equal(["a/1", "a/2", "ab/3"], storage.List());
        if (onDisk) Assert.Empty(Directory.GetFiles(folder));
    }

    [Theory]
    [InlineData("../secret"), InlineData("a/../../secret"), InlineData("/etc/passwd"), InlineData(""), InlineData("a//b"), InlineData("C:\\secret"), InlineData("a/. ./b"), InlineData("a\nb")]
    public void Names_never_lead_out_of_the_folder(string name)
    {
        foreach (var storage in new[] { Open(true), Open(false) })
        {
            Assert.Throws<ArgumentException>(() => storage.Read(name));
            Assert.Throws<ArgumentException>(() => storage.Write(name, []));
            Assert.Throws<ArgumentException>(() => storage.Delete(name));
        }
    }

    /// <summary>Whatever step fails, for a moment or for good, the next start finds everything as it was or everything as it was to be.</summary>
    [Theory, InlineData(true), InlineData(false)]
    public void What_is_written_together_comes_whole_or_not_at_all(bool forGood)
    {
        for (int step = 1; ; step++)
        {
            var disk = new FragileDisk();
            using (var storage = new FolderStorage(disk, complaints.Add))
                foreach (string name in new[] { "list", "Mia.xml", "Mia.xml" }) Store(storage, name, "old");
            var playing = new FolderStorage(disk, complaints.Add);
            disk.FailAt(step, forGood);
            using (playing.Together())
            {
                playing.Write("list", Bytes("new"));
                playing.Write("Tom.xml", Bytes("new"));
                playing.Delete("Mia.xml");
            }
            playing.Flush();
            bool failed = disk.HasFailed;
            Assert.Equal(("new", "new", null), (Text(playing.Read("list")), Text(playing.Read("Tom.xml")), Text(playing.Read("Mia.xml"))));

            disk.Heal();
            using var next = new FolderStorage(disk, complaints.Add);
            var found = (Text(next.Read("list")), Text(next.Read("Tom.xml")), Text(next.Read("Mia.xml")));
            Assert.Contains(found, new (string?, string?, string?)[] { ("old", null, "old"), ("new", "new", null) });
            Assert.Equal(found.Item1 == "old" ? ["Mia.xml", "list"] : ["Tom.xml", "list"], next.List());

            // the game that went on playing tries again
            playing.Dispose();
            Assert.Equal("new", Text(new FolderStorage(disk, complaints.Add).Read("Tom.xml")));
            if (!failed) break;
        }
        Assert.DoesNotContain(complaints, line => line.Contains("it'", StringComparison.Ordinal));
    }

    /// <summary>The disks of Windows and of a Mac take both names for one.</summary>
    [Fact]
    public void Mia_keeps_her_files_though_mia_was_deleted_just_before()
    {
        bool failed = true;
        for (int step = 1; failed; step++)
        {
            var disk = new FragileDisk(ignoresCapitals: true);
            using (var storage = new FolderStorage(disk, complaints.Add))
                foreach (string name in new[] { "list", "mia.xml" }) Store(storage, name, "old");
            var playing = new FolderStorage(disk, complaints.Add);
            disk.FailAt(step, forGood: true);
            using (playing.Together())
            {
                playing.Delete("mia.xml");
                playing.Write("Mia.xml", Bytes("new"));
                playing.Write("list", Bytes("new"));
            }
            playing.Flush();
            failed = disk.HasFailed;
            disk.Heal();
            using var next = new FolderStorage(disk, complaints.Add);
            Assert.Equal(Text(next.Read("list")), Text(next.Read("Mia.xml")));
        }
    }

    /// <summary>Nobody changes anything else, and the game may end without a word.</summary>
    [Fact]
    public void What_found_no_room_is_stored_when_there_is_some()
    {
        var (disk, alarm) = (new FragileDisk(), new Alarm());
        using var storage = new FolderStorage(disk, complaints.Add, alarm);
        disk.FailAt(1, forGood: true);
        Store(storage, "garden", "a painting");
        disk.Heal();
        alarm.Ring();
        Assert.True(SpinWait.SpinUntil(() => disk.Has("garden"), TimeSpan.FromSeconds(20)));
    }

    [Fact]
    public void A_file_that_cannot_be_read_is_never_overwritten()
    {
        var disk = new FragileDisk();
        using (var storage = new FolderStorage(disk, complaints.Add)) storage.Write("garden", Bytes("a year of paintings"));
        disk.Locked.Add("garden");
        using (var storage = new FolderStorage(disk, complaints.Add))
        {
            Assert.Null(storage.Read("garden"));
            Store(storage, "garden", "empty");
            Store(storage, "garden", "still empty");
        }
        disk.Locked.Clear();
        Assert.Contains(disk.Files(), file => Text(disk.Read(file)) == "a year of paintings");
        Assert.Single(complaints);
    }

    /// <summary>The list of a change that was interrupted; from then on nothing would be stored.</summary>
    [Fact]
    public void A_change_holds_though_its_list_cannot_be_read()
    {
        var disk = new FragileDisk();
        foreach (var (name, content) in new[] { ("list", "old"), ("list.unfinished", "new"), ("Tom.xml.unfinished", "new"), ("changes", "?") }) disk.Write(name, Bytes(content));
        disk.Locked.Add("changes");
        using (var storage = new FolderStorage(disk, complaints.Add)) storage.Write("later", Bytes("later"));
        using var next = new FolderStorage(disk, complaints.Add);
        Assert.Equal(("new", "new", "later"), (Text(next.Read("list")), Text(next.Read("Tom.xml")), Text(next.Read("later"))));
        Assert.Single(complaints);
    }

    [Fact]
    public void Nothing_is_left_of_a_change_that_never_held()
    {
        var disk = new FragileDisk();
        disk.Write("Mia.xml.unfinished", Bytes("half"));
        using var storage = new FolderStorage(disk, complaints.Add);
        Assert.Empty(disk.Files());
    }

    [Fact]
    public void A_file_that_another_program_holds_for_a_moment_is_waited_for()
    {
        string file = Path.Combine(folder, "Mia.xml");
        File.WriteAllText(file, "newest");
        File.WriteAllText(file + ".previous", "older");
        var scanner = new FileStream(file, FileMode.Open, FileAccess.Read, FileShare.None);
        new Thread(() =>            // of its own: the pool may be busy with other tests
        {
            new ManualResetEventSlim().Wait(100);
            scanner.Dispose();
        }).Start();
        Assert.Equal("newest", Text(Open(true).Read("Mia.xml")));
    }

    /// <summary>Its folder is away for a moment: so a file fails here that another program holds under Windows.</summary>
    [Fact]
    public void What_cant_be_moved_for_a_moment_is_stored_all_the_same()
    {
        File.WriteAllText(Path.Combine(folder, "Mia.xml.unfinished"), "a sticker");
        new Thread(() =>
        {
            new ManualResetEventSlim().Wait(100);
            Directory.CreateDirectory(Path.Combine(folder, "children"));
        }).Start();
        new FolderDisk(folder).Move("Mia.xml.unfinished", "children/Mia.xml");
        Assert.Equal("a sticker", File.ReadAllText(Path.Combine(folder, "children", "Mia.xml")));
    }

    [Fact]
    public void A_folder_in_the_place_of_a_file_keeps_nothing_from_being_stored()
    {
        foreach (string ending in new[] { "", ".previous", ".unfinished" }) Directory.CreateDirectory(Path.Combine(folder, "garden" + ending, "below"));
        var storage = Open(true);
        Assert.Null(storage.Read("garden"));
        foreach (string content in new[] { "first", "second" }) Store(storage, "garden", content);
        Assert.Equal("second", Text(Open(true).Read("garden")));
        Assert.Empty(complaints);
    }

    [Fact]
    public void Nothing_changes_where_a_link_leads()
    {
        string family = Path.Combine(folder, "family"), elsewhere = Path.Combine(folder, "elsewhere");
        foreach (string place in new[] { family, elsewhere })
        {
            Directory.CreateDirectory(place);
            Directory.CreateSymbolicLink(Path.Combine(family, "to " + Path.GetFileName(place)), place);
        }
        string[] others = [Path.Combine(elsewhere, "Zoe\u0308.xml"), Path.Combine(elsewhere, "film.unfinished")];
        foreach (string file in others) File.WriteAllText(file, "not the game's");
        using (var storage = new FolderStorage(family, complaints.Add))
        {
            Store(storage, "Mia.xml", "half a year");
            using var together = storage.Together();
            storage.Delete("Mia.xml");
            storage.Write("Emma.xml", Bytes("half a year"));
        }
        using var next = new FolderStorage(family, complaints.Add);
        Assert.Equal(["Emma.xml"], next.List());
        Assert.Equal(others, Directory.GetFiles(elsewhere).Order(StringComparer.Ordinal));
        Assert.Empty(complaints);
    }

    /// <summary>The folder lies on a server that is away, or it is a link, and the game starts before the disk is there.</summary>
    [Theory, InlineData(false), InlineData(true)]
    public void What_cant_be_reached_for_a_moment_is_not_taken_for_missing(bool isLink)
    {
        string family = Path.Combine(folder, "family"), disk = isLink ? Path.Combine(folder, "disk") : family, away = Path.Combine(folder, "away");
        if (isLink) Directory.CreateSymbolicLink(family, Directory.CreateDirectory(disk).FullName);
        var storage = new FolderStorage(family, complaints.Add);
        Store(storage, "Mia.xml", "half a year");
        Directory.Move(disk, away);
        if (isLink) storage = new FolderStorage(family, complaints.Add);
        foreach (string name in new[] { "Mia.xml", "Tom.xml" })
        {
            Assert.Null(storage.Read(name));
            Store(storage, name, "empty");
        }
        Assert.False(Directory.Exists(disk));
        Directory.Move(away, disk);
        foreach (string name in new[] { "Mia.xml", "Tom.xml", "Mia.xml", "Tom.xml" }) Store(storage, name, "a sticker");
        Assert.Equal(["Mia.xml", "Tom.xml"], storage.List());
        Assert.Contains(Directory.GetFiles(family), file => File.ReadAllText(file) == "half a year");
    }

    [Fact]
    public void Anything_but_a_plain_file_is_as_good_as_empty()
    {
        using var made = System.Diagnostics.Process.Start("mkfifo", Path.Combine(folder, "pipe"));
        made.WaitForExit();
        Assert.Empty(Open(true).Read("pipe")!);
    }

    [Fact]
    public void An_unreachable_folder_is_told_and_never_fails_the_game()
    {
        string file = Path.Combine(folder, "file");
        File.WriteAllText(file, "");
        using var storage = new FolderStorage(Path.Combine(file, "below"), complaints.Add);
        storage.Write("a", Bytes("a"));
        storage.Flush();
        Assert.Equal("a", Text(storage.Read("a")));
        storage.Delete("a");
        Assert.Empty(storage.List());
        Assert.DoesNotContain(folder, Assert.Single(complaints), StringComparison.Ordinal);
    }

    /// <summary>Rings when the test says so, if somebody has set it.</summary>
    sealed class Alarm : TimeProvider, ITimer
    {
        TimerCallback? wake;
        bool isSet;

        public override ITimer CreateTimer(TimerCallback callback, object? state, TimeSpan dueTime, TimeSpan period)
        {
            wake = callback;
            return this;
        }

        public bool Change(TimeSpan dueTime, TimeSpan period) => isSet = true;

        public void Ring()
        {
            if (isSet) wake?.Invoke(null);
        }

        public void Dispose() { }

        public ValueTask DisposeAsync() => default;
    }
}
