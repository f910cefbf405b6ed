/*
 * Checks what is kept for a single child: values by key, stickers, its face, the order of notices
 * and the upgrade of old files. Most tests work on the family opened in the constructor, whose
 * first child is called "Child 1". The upgrade test writes plain files onto a disk of its own and
 * opens a second family there, which brings them up to date while it starts.
 */
using System.Text;
using Pemko.Engine.Testing;
using Pemko.Game.Family;

namespace Pemko.Game.Tests.Family;

public sealed class ProfileTests : IDisposable
{
    readonly FragileDisk disk = new();
    readonly StoredFamily family;
    readonly MultiUserController child;

    public ProfileTests()
    {
        family = new(disk);
        child = family.Children;
    }

    public void Dispose() => family.Dispose();

    [Fact]
    public void Missing_keys_read_as_defaults_and_are_added_only_on_request()
    {
        // The same missing key reads as 0 for a number and as "1" for a text, so IsValueNotFound
        // is the way to tell that it is missing.
        Assert.Equal((0, "1", true), (child.GetCurrentChildValueInt("isMode99"), child.GetCurrentChildValueString("isMode99"), child.IsValueNotFound("isMode99")));
        child.SetCurrentChildValue("isMode99", "0", true, addifnot: false);
        Assert.True(child.IsValueNotFound("isMode99"));
        child.SetCurrentChildValue("isMode99", "0", true, addifnot: true);
        // Adding the key gives it "1" and not the "0" passed in. ModeHelp_99 has come along with
        // it, for a missing key would read "1" here.
        Assert.Equal(("1", "0"), (child.GetCurrentChildValueString("isMode99"), child.GetCurrentChildValueString("ModeHelp_99")));
        // A key that exists is overwritten without addifnot. Text that is no number then reads as
        // 0.
        child.SetCurrentChildValue("isMode99", "many", true, addifnot: false);
        Assert.Equal((0, "many"), (child.GetCurrentChildValueInt("isMode99"), child.GetCurrentChildValueString("isMode99")));
    }

    /// <summary>A child that wins the first three once more has them last.</summary>
    [Fact]
    public void No_sticker_is_ever_lost()
    {
        foreach (int i in Enumerable.Range(1, 60).Concat([1, 2, 3])) child.OnWriteStickersData($"{i}", "Block1");
        // Won tells the newest first: 3, 2, 1, then 60 down to 4. The 63 writes leave 60 stickers,
        // since one won again moves instead of doubling.
        Assert.Equal(Enumerable.Range(4, 57).Concat([1, 2, 3]).Reverse(), child.Won("Sticker").Select(sticker => sticker.Number));
    }

    /// <summary>Children know themselves by it before they can read.</summary>
    [Fact]
    public void A_child_keeps_its_face_when_others_go_and_when_its_name_changes()
    {
        foreach (string name in (string[])["小明", "Anna-Lena", "Ben"]) child.OnAddNewUser(name, true);
        // The face is noted while the child is second of three added. Afterwards one before it
        // goes and its name changes, so neither place nor name may decide the face.
        int face = child.FaceOf("Anna-Lena", 5);
        child.OnDeleteXml("小明");
        child.OnEditUserDetails("Lena", "Anna-Lena");
        Assert.Equal(face, child.FaceOf("Lena", 5));
    }

    [Fact]
    public void Those_who_follow_the_child_are_told_in_order()
    {
        var told = new List<string>();
        // The name is read at the moment of the notice, which shows whether the switch has
        // happened yet.
        MultiUserController.onLoadChildData.Hear(() => told.Add($"load {child.CurrentActiveChildName}"));
        MultiUserController.onCurrentChildChange.Hear(() => told.Add($"child {child.CurrentActiveChildName}"));
        MultiUserController.onVisibleModeChange.Hear(() => told.Add("modes"));
        child.OnAddNewUser("Mia", true);
        child.OnDeleteXml("Mia");
        // "load" comes while the old child is still current, "child" and "modes" once the new one
        // is. When Mia is deleted, the child that takes over is announced twice.
        Assert.Equal(["load Child 1", "child Mia", "modes", "load Mia", "child Child 1", "modes", "child Child 1"], told);
    }

    /// <summary>A family that last played version 20, and one that never said its version, with plain files as they once were.</summary>
    [Theory]
    [InlineData(20, 0, "Block7", "isMode45 isMode46 isMode47 isMode48 isMode50")]
    [InlineData(8, 0, "Block7", "isMode43 isMode44 isMode45 isMode46 isMode47 isMode48 isMode50")]
    [InlineData(0, 5, "Block", "isMode43 isMode44 isMode45 isMode46 isMode47 isMode48 isMode50")]
    public void Families_of_older_versions_keep_all_they_have(int version, int countNumbers, string slot, string newModes)
    {
        // Both children get this profile. Its three values of "1" must survive, also isMode46,
        // which the upgrade would otherwise add itself.
        const string Profile = """
            <Root><Prefference><isMode7 Value="1" /><isShowHint Value="1" /><isMode46 Value="1" /></Prefference>
            <StickersData><Sticker StickerName="5" StickerParentName="Block7" /></StickersData><StampsData /><GiftsData /></Root>
            """;
        var old = new FragileDisk();
        old.Write("UserData.xml", Encoding.UTF8.GetBytes("""<Users><StudentName Name="Mia" IsActive="true" /><StudentName Name="Tom" IsActive="false" /></Users>"""));
        foreach (string name in (string[])["Mia", "Tom"]) old.Write($"{name}.xml", Encoding.UTF8.GetBytes(Profile));
        old.Write("preferences.json", Encoding.UTF8.GetBytes($$"""{"CurrentActiveChild": "Mia", "LastVersionForUpdateXML": {{version}}, "IsShowCountNumber": 5, "ModeSequnceList": "1,2", "OtherLanguageName": "germansound"}"""));
        using var upgraded = new StoredFamily(old);
        foreach (string name in (string[])["Mia", "Tom"])
        {
            // Values are read from the child that plays, so each child has to be made current
            // before its checks.
            upgraded.Children.SetCurrentActiveChild(name, false);
            Assert.Equal((1, 1, 1), (upgraded.Children.GetCurrentChildValueInt("isMode7"), upgraded.Children.GetCurrentChildValueInt("isShowHint"), upgraded.Children.GetCurrentChildValueInt("isMode46")));
            // The old setting was shared in the preferences. The family without a version hands
            // its 5 on to both children, the others leave theirs at 0.
            Assert.Equal(countNumbers, upgraded.Children.GetCurrentChildValueInt("isShowCountNumberPref"));
            Assert.StartsWith(slot, Assert.Single(upgraded.Children.Won("Sticker")).Place, StringComparison.Ordinal);
            // Lists which of isMode40 to isMode50 exist now. A family from version 8 also gains 43
            // and 44, one from version 20 does not.
            Assert.Equal(newModes, string.Join(' ', Enumerable.Range(40, 11).Select(id => $"isMode{id}").Where(key => !upgraded.Children.IsValueNotFound(key))));
        }
        Assert.Equal(version < 6 ? "sound_de" : "germansound", upgraded.Stored.GetText("OtherLanguageName"));
        // Whatever version it began with, the family ends at 33. Mode 37 joins the list of modes
        // for the one without a version.
        Assert.Equal((33, version < 7 ? "1,2,37" : "1,2"), (upgraded.Stored.GetInt("LastVersionForUpdateXML"), upgraded.Stored.GetText("ModeSequnceList")));
    }
}
