using System.Text;
using Pemko.Game.Catalogue;
using Pemko.Game.Catalogue.Files;
using Pemko.Game.Tests.Shell;

namespace Pemko.Game.Tests.Catalogue;

public sealed class StoredXmlTests : EmptyWorld
{
    [Fact]
    public void Packs_are_remembered_once_and_those_of_older_versions_are_fetched_anew()
    {
        var packs = new List<DownloadData>();
        string Read()
        {
            XmlDataReader.Instance.ReadDownloadDataXml(packs);
            return string.Join(", ", packs.Select(pack => $"{pack.AssetbundleId} {pack.BundleUpdateVersionCode}"));
        }
        world.Storage.Write("DownloadData.xml", Encoding.UTF8.GetBytes("""<Old><AssetBundleData AssetBundleId="ImageBundle1" BundleUpdateVersionCode="4" RegisterDateTime="1" /></Old>"""));
        Assert.Equal("ImageBundle1 0", Read());
        XmlDataWriter.Instance.AddDownLoadImageBundleDetailsInXml(" imagebundle1 ", "2");
        XmlDataWriter.Instance.AddDownLoadImageBundleDetailsInXml("imagebundle2", "1");
        Assert.Equal("ImageBundle1 2, imagebundle2 1", Read());
        Assert.DoesNotContain("imagebundle", Encoding.UTF8.GetString(world.Storage.Read("DownloadData.xml")!), StringComparison.OrdinalIgnoreCase);
    }

    [Fact]
    public void What_a_new_family_fetched_is_still_there_at_its_second_start()
    {
        for (int start = 1; start <= 2; start++)
        {
            var packs = new List<DownloadData>();
            XmlDataReader.Instance.ReadDownloadDataXml(packs);
            Assert.Equal(start == 1 ? [] : [3], packs.Select(pack => pack.BundleUpdateVersionCode));
            XmlDataWriter.Instance.AddDownLoadImageBundleDetailsInXml("imagebundle1", "3");
        }
    }

    /// <summary>Fixed lengths, since other installations read the same files.</summary>
    [Theory, InlineData("", 24), InlineData("fifteen letters", 24), InlineData("sixteen letters!", 44), InlineData("<Zoë />", 24)]
    public void What_is_enciphered_comes_back(string text, int length)
    {
        var secret = DataEncryptor.Encrypt(text);
        Assert.Equal((length, text, secret), (secret.Length, DataEncryptor.Decrypt(secret), DataEncryptor.Encrypt(text)));
        Assert.DoesNotContain('/', DataEncryptor.GetEncryptedString(text));
    }
}
