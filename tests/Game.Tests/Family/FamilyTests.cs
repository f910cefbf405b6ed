/*
 * Tries to lose or mix up children's data by broken disks, odd names and damaged files. Most tests
 * let Play fill a FragileDisk, do something to the family or the disk, and compare the line that
 * Reopen returns. Reopen starts a new family on the same disk, so what it tells was really stored.
 * The field disk is shared by these helpers, and tests swap it for copies to begin again from the
 * same state.
 */
using Pemko.Engine.Testing;
using Pemko.Game.Family;

namespace Pemko.Game.Tests.Family;

public sealed class FamilyTests
{
    /// <summary>
    /// The theory is given the keys, because xUnit can show and serialise strings but not
    /// delegates. The actions expect the state that Play leaves, with Mia playing.
    /// </summary>
    static readonly Dictionary<string, Action<MultiUserController>> changes = new()
    {
        ["add"] = family => family.OnAddNewUser("Ida", true),
        ["rename"] = family => family.OnEditUserDetails("Emma", "Mia"),
        ["delete"] = family => family.OnDeleteXml("Mia"),
        ["switch"] = family => family.SetCurrentActiveChild("Tom", true),
        ["show a mode to all"] = family => family.SetCurrentChildModeValue("isMode7", "0", true, false, true),
    };

    FragileDisk disk = new();

    public static TheoryData<string> Changes => [.. changes.Keys];

    /// <summary>Mia, who plays, and Tom have a sticker each and don't see mode 7.</summary>
    void Play()
    {
        using var family = new StoredFamily(disk);
        family.Children.OnEditUserDetails("Tom", "Child 1");
        // Tom is the renamed first child and plays already, so Mia alone has to be added. Adding
        // her makes her the one who plays.
        foreach (string child in (string[])["Tom", "Mia"])
        {
            if (child == "Mia") family.Children.OnAddNewUser(child, true);
            family.Children.SetCurrentChildValue("isMode7", "1", true, false);
            // Storing the mode before the sticker leaves an earlier version of the file with the
            // mode but without the sticker. The damage test counts on it when it expects "Mia* 0
            // 1".
            family.Flush();
            family.Children.OnWriteStickersData("3", "Block1");
            family.Flush();
        }
    }

    /// <summary>
    /// Gives name, a star for who plays, the number of stickers and the value of isMode7, so "Mia*
    /// 1 1" is Mia playing with one sticker and mode 7 at "1".
    /// </summary>
    string Reopen()
    {
        using var family = new StoredFamily(disk);
        return family.Describe();
    }

    /// <summary>Any step may fail, for a moment or for good.</summary>
    [Theory, MemberData(nameof(Changes))]
    public void A_change_that_is_interrupted_leaves_the_family_as_it_was_or_as_it_was_to_be(string change)
    {
        Play();
        string before = Reopen();
        Assert.Equal("Tom 1 1, Mia* 1 1", before);
        var start = disk;
        disk = start.Copy();
        // Makes the change once without any fault, to learn how the family should look afterwards.
        using (var family = new StoredFamily(disk)) changes[change](family.Children);
        string after = Reopen();
        Assert.NotEqual(before, after);
        // The step that fails moves on by one until the change finishes before reaching it, so the
        // number of disk steps needn't be known here.
        foreach (bool forGood in (bool[])[true, false])
            for (int step = 1; Fails(change, start, step, forGood); step++)
                Assert.Contains(Reopen(), (string[])[before, after]);
        // The last run of the loop met no failure, so the change must be there completely.
        Assert.Equal(after, Reopen());
    }

    /// <summary>
    /// Repeats the change on a fresh copy with a fault at the given step, and tells whether the
    /// fault was reached. It leaves the healed disk in the field for Reopen.
    /// </summary>
    bool Fails(string change, FragileDisk start, int step, bool forGood)
    {
        disk = start.Copy();
        var family = new StoredFamily(disk);
        // What opening the family may still have to write is done first, so that steps are counted
        // from the change on.
        family.Flush();
        disk.FailAt(step, forGood);
        changes[change](family.Children);
        // Writes that are still waiting have to meet the fault, too, before the disk is healed.
        family.Flush();
        bool failed = disk.HasFailed;
        disk.Heal();
        return failed;
    }

    /// <summary>
    /// Among these are names of the game's own files, device names of Windows, ways out of the
    /// folder and "%55serData", which is "UserData" once percent signs are decoded.
    /// </summary>
    [Theory]
    [InlineData("UserData"), InlineData("downloaddata"), InlineData("CON"), InlineData("nul.x"), InlineData("../Tom"), InlineData("..\\Tom"), InlineData("Tom.xml")]
    [InlineData("/etc/passwd"), InlineData("%55serData"), InlineData("Zoë 🦁 ნინო"), InlineData("نور"), InlineData("\"A<B>&'"), InlineData("Tom.xml.previous"), InlineData(".")]
    public void A_child_may_have_any_name_without_harm_to_others(string name)
    {
        Play();
        using (var family = new StoredFamily(disk))
        {
            family.Children.OnAddNewUser(name, true);
            family.Children.OnWriteStickersData("1", "Block1");
            family.Children.OnWriteStickersData("2", "Block2");
        }
        // The new child has its two stickers and mode 7 still at "0", while Tom and Mia keep
        // theirs.
        Assert.Equal($"Tom 1 1, Mia 1 1, {name}* 2 0", Reopen());
        using (var family = new StoredFamily(disk)) family.Children.OnDeleteXml(name);
        // With the playing child gone, the first in the list plays.
        Assert.Equal("Tom* 1 1, Mia 1 1", Reopen());
    }

    /// <summary>
    /// Signs that can be joined are expected joined, so "e" and U+0308 become "ë", while "q" with
    /// its two marks has no joined form and stays. Wide and double spaces become single plain ones.
    /// </summary>
    [Theory]
    [InlineData("Zoë", "Zoë"), InlineData(" Jean-Luc  O’Neil 2 ", "Jean-Luc O’Neil 2"), InlineData("山田\u3000𠮷子", "山田 𠮷子")]
    [InlineData("علی\u200cرضا", "علی\u200cرضا"), InlineData("अनन्या", "अनन्या"), InlineData("น้ำฝน", "น้ำฝน"), InlineData("Nguyễn Thị Ánh", "Nguyễn Thị Ánh")]
    [InlineData("Zoe\u0308", "Zoë"), InlineData("A\u0302\u0323nh a\u0323\u0302", "\u1eacnh \u1ead"), InlineData("\u1112\u1161\u11ab", "한"), InlineData("q\u0323\u0307", "q\u0323\u0307")]
    [InlineData("../..\\Tom\u202e<b>:\n", "Tomb"), InlineData("--'\u200d ", "")]
    public void Names_are_written_as_families_write_them(string typed, string name)
    {
        // Filters by rune and not by char, since "𠮷" takes two chars that must stay together.
        Assert.Equal(name, ChildName.Clean(string.Concat(typed.EnumerateRunes().Where(ChildName.Accepts))));
        Play();
        // Nothing was left of the typed signs, so there is no name to give to Mia.
        if (name == "") return;
        using (var family = new StoredFamily(disk)) family.Children.OnEditUserDetails(name, "Mia");
        Assert.Equal($"Tom 1 1, {name}* 1 1", Reopen());
    }

    /// <summary>A Mac's archive writes "ë" as two signs into the names of files. The move may be interrupted, or another program holds a file, and the list may know the child by that name, too.</summary>
    [Theory, InlineData("Zoë", "Zoe\u0308", false), InlineData("Zoë", "Zoe\u0308", true), InlineData("한", "\u1112\u1161\u11ab", false)]
    public void A_child_that_comes_from_a_Mac_is_there_once_with_all_it_has(string name, string split, bool isListedSo)
    {
        Play();
        using (var family = new StoredFamily(disk)) family.Children.OnEditUserDetails(isListedSo ? split : name, "Mia");
        PackOnMac(name, split);
        var start = disk;
        foreach (bool forGood in (bool[])[true, false])
            for (int step = 1; step < 5; step++)
            {
                disk = start.Copy();
                // The fault is set before the family opens, so it can hit the renaming of the
                // files at the start.
                disk.FailAt(step, forGood);
                using (var family = new StoredFamily(disk))
                {
                    family.Children.OnWriteStickersData("4", "Block2");
                    family.Flush();
                }
                disk.Heal();
                // A lasting fault keeps the new sticker from being stored, so one remains; after a
                // short one there are two.
                Assert.Equal($"Tom 1 1, {name}* {(forGood ? 1 : 2)} 1", Reopen());
                // Reopen has just started the family on a healed disk, and by then no file may be
                // left under the split name.
                Assert.DoesNotContain(disk.Files(), file => file.StartsWith(split, StringComparison.Ordinal));
            }
    }

    [Fact]
    public void A_name_that_was_half_stored_when_a_Mac_packed_the_folder_loses_no_child()
    {
        Play();
        var start = disk;
        for (int step = 1; step < 16; step++)
        {
            disk = start.Copy();
            using (var family = new StoredFamily(disk))
            {
                // Here the family is open already, so the fault hits the change of name itself.
                // The files are packed in whatever state that left them.
                disk.FailAt(step, forGood: true);
                family.Children.OnEditUserDetails("Zoë", "Mia");
            }
            disk.Heal();
            PackOnMac("Zoë", "Zoe\u0308");
            // Either name will do, but Mia must be there once, with her sticker.
            Assert.Contains(Reopen(), (string[])["Tom 1 1, Mia* 1 1", "Tom 1 1, Zoë* 1 1"]);
        }
    }

    void PackOnMac(string name, string split)
    {
        // The list is made before the first move, because moving changes the files being listed.
        // Contains compares ordinally and so finds the joined spelling alone.
        foreach (string file in disk.Files().Where(file => file.Contains(name)).ToList()) disk.Move(file, file.Replace(name, split));
    }

    [Fact]
    public void Two_children_whose_names_look_the_same_both_keep_what_they_have()
    {
        Play();
        using (var family = new StoredFamily(disk)) family.Children.OnEditUserDetails("Zoe\u0308", "Mia");
        // This file has no entry in the list of children, yet its child shows up at the end of it.
        disk.Write("Zoë.xml", disk.Read("Tom.xml"));
        Assert.Equal("Tom 1 1, Zoe\u0308* 1 1, Zoë 1 1", Reopen());
        using (var family = new StoredFamily(disk)) family.Children.OnDeleteXml("Zoë");
        // Once the joined spelling is free, the child with the split one takes it and keeps what
        // it has.
        Assert.Equal("Tom 1 1, Zoë* 1 1", Reopen());
    }

    [Fact]
    public void A_name_that_cannot_be_stored_or_is_taken_is_refused()
    {
        Play();
        using (var family = new StoredFamily(disk))
        {
            // Empty, blank, with a NUL, half a surrogate pair, too long, and "tom", which differs
            // from Tom in case alone.
            foreach (string name in (string[])["", "  ", "a\0b", "\ud800", new string('x', 300), "tom"])
            {
                family.Children.OnAddNewUser(name, true);
                family.Children.OnEditUserDetails(name, "Mia");
            }
            // A child may change the case of its own name, as it collides with nobody else.
            family.Children.OnEditUserDetails("TOM", "Tom");
        }
        Assert.Equal("TOM 1 1, Mia* 1 1", Reopen());
    }

    /// <summary>However a file is damaged, the game starts, and with the version before nearly nothing is lost.</summary>
    [Theory]
    [InlineData("UserData.xml", "Tom 1 1, Mia* 1 1", "Mia* 1 1, Tom 1 1")]
    [InlineData("Mia.xml", "Tom 1 1, Mia* 0 1", "Tom* 1 1, Mia 0 0")]
    [InlineData("preferences.json", "Tom* 1 1, Mia 1 1", "Tom 1 1, Mia* 1 1")]
    public void A_damaged_file_takes_nothing_else_with_it(string file, string withOneBefore, string withNone)
    {
        Play();
        var start = disk;
        var whole = start.Read(file);
        foreach (byte[] damage in (byte[][])[[], whole[..(whole.Length / 2)], [.. "<Other />"u8], [.. "AAAAAAAAAAAAAAAAAAAAAA=="u8], [.. "<!DOCTYPE a [<!ENTITY b SYSTEM 'file:///etc/passwd'>]><a>&b;</a>"u8]])
        {
            disk = start.Copy();
            disk.Write(file, damage);
            Assert.Equal(withOneBefore, Reopen());
            // The damaged bytes are set aside unchanged under a name of their own.
            Assert.Contains(disk.Files(), name => name.StartsWith(file + ".damaged-", StringComparison.Ordinal) && disk.Read(name).SequenceEqual(damage));
            disk = start.Copy();
            disk.Write(file, damage);
            disk.Write(file + ".previous", damage);
            Assert.Equal(withNone, Reopen());
        }
    }

    [Fact]
    public void Neither_names_nor_the_key_reach_the_log()
    {
        Play();
        // A broken and a locked file make the game complain about children by name, which fills
        // the log with lines worth checking.
        disk.Write("Mia.xml", [1, 2, 3]);
        disk.Locked.Add("Tom.xml");
        var log = new List<string>();
        using (var family = new StoredFamily(disk, log))
        {
            family.Children.SetCurrentActiveChild("Tom", true);
            Assert.NotEmpty(log);
            family.Children.OnEditUserDetails("E", "Mia");
            family.Children.World.Log.Error("Rows/Mia/Edit: \"Tom\" and E can't be shown");
        }
        // "Mia" is still hidden after she was renamed, and the name "E" is hidden as a word of its
        // own, so "Edit" stays readable.
        Assert.Contains("error: Rows/.../Edit: \"...\" and ... can't be shown", log);
        Assert.DoesNotContain(log, line => line.Contains("Mia") || line.Contains("Tom") || line.Contains("604173"));
    }
}
