using System.Security.Cryptography;
using System.Text;

namespace Game.Core.Prefs;

/// <summary>Texts as Base64 of what AES makes of them.</summary>
internal static class AesText
{
    public static string Encrypt(string plain, byte[] key, byte[] iv)
    {
        using Aes aes = Aes.Create();
        aes.Key = key;
        return Convert.ToBase64String(aes.EncryptCbc(Encoding.UTF8.GetBytes(plain), iv));
    }

    /// <summary>Null for anything that these keys didn't encrypt.</summary>
    public static string? Decrypt(string encrypted, byte[] key, byte[] iv)
    {
        try
        {
            using Aes aes = Aes.Create();
            aes.Key = key;
            return Encoding.UTF8.GetString(aes.DecryptCbc(Convert.FromBase64String(encrypted), iv));
        }
        catch (Exception error) when (error is FormatException or CryptographicException)
        {
            return null;
        }
    }
}
