using System.Security.Cryptography;
using System.Text;
using Pemko.Game.Shell;

namespace Pemko.Game.Catalogue.Files;

/// <summary>
/// Keeps stored texts from curious eyes. The same text always gives the same result, so that names of folders can be found again; every installation
/// that reads the same files has the same key in its settings.
/// </summary>
public static class DataEncryptor
{
    public static string Encrypt(string toEncrypt)
    {
        using var aes = Cipher();
        return Convert.ToBase64String(aes.EncryptEcb(Encoding.UTF8.GetBytes(toEncrypt), PaddingMode.PKCS7));
    }

    /// <summary>A text that was stored plain comes back as it is. Throws when the text is damaged or was written with another key.</summary>
    public static string Decrypt(string toDecrypt)
    {
        var bytes = new byte[toDecrypt.Length];
        if (!Convert.TryFromBase64String(toDecrypt, bytes, out int length)) return toDecrypt;
        using var aes = Cipher();
        return Encoding.UTF8.GetString(aes.DecryptEcb(bytes.AsSpan(0, length), PaddingMode.PKCS7));
    }

    /// <summary>For names of files and folders.</summary>
    public static string GetEncryptedString(string toEncrypt) => Encrypt(toEncrypt).Replace('/', '#');

    static Aes Cipher()
    {
        var aes = Aes.Create();
        aes.Key = Encoding.UTF8.GetBytes(World.Current.Service<GameSettings>().StorageKey);
        return aes;
    }
}
