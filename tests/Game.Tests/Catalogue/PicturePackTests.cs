using System.Security.Cryptography;
using System.Text;
using System.Text.Json;
using Pemko.Engine.Resources;
using Pemko.Game.Catalogue.Tables;

namespace Pemko.Game.Tests.Catalogue;

public class PicturePackTests
{
    /// <summary>Or families who have played before would keep the old pictures for ever. tools/Workshop/catalogue/make.py gives it one.</summary>
    [Fact]
    public void A_pack_in_which_something_is_new_has_a_new_version()
    {
        var versions = JsonSerializer.Deserialize<Dictionary<string, PackVersion>>(File.ReadAllText(Path.Combine(ContentFolder.Find("Resources/DataFiles")!, "PackVersions.json")))!;
        Assert.NotEmpty(versions);
        Assert.All(versions, pack => Assert.Equal((pack.Key, pack.Value.content), (pack.Key, ContentOf(ContentFolder.Find("Packs/" + pack.Key)!))));
    }

    static string ContentOf(string pack)
    {
        using var sum = IncrementalHash.CreateHash(HashAlgorithmName.SHA256);
        foreach (var file in Directory.GetFiles(pack, "*", SearchOption.AllDirectories).OrderBy(file => file.Replace('\\', '/'), StringComparer.Ordinal))
        {
            sum.AppendData(Encoding.UTF8.GetBytes(Path.GetFileName(file)));
            sum.AppendData(File.ReadAllBytes(file));
        }
        return Convert.ToHexStringLower(sum.GetHashAndReset())[..16];
    }
}
