using System.Security.Cryptography;
using System.Text;

namespace Game.Core.Prefs;

/// <summary>Digests, and encryption with a key made from any text.</summary>
public static class EncryptUtil
{
    public static readonly string iv = MD5Hash(BuildSettings.Get("EncryptSeed"));

    public static string MD5Hash(string text) => Convert.ToHexStringLower(MD5.HashData(Encoding.ASCII.GetBytes(text)));

    public static int GetHexVal(char hex) => Convert.ToInt32(hex.ToString(), 16);

    public static byte[] GetBytesFromHexString(string hex) => hex.Length % 2 == 0
        ? Convert.FromHexString(hex)
        : throw new ArgumentException("The binary key cannot have an odd number of digits");

    /// <summary>The text in Base64, or why it failed.</summary>
    public static string AES128Encrypt(string input, string passKey)
    {
        try
        {
            return AesText.Encrypt(input, Key(passKey), GetBytesFromHexString(iv));
        }
        catch (Exception error) when (error is ArgumentException or CryptographicException)
        {
            return error.Message;
        }
    }

    /// <summary>Empty when the text can't be decrypted with that key.</summary>
    public static string AES128Decrypt(string input, string passKey) =>
        AesText.Decrypt(input, Key(passKey), GetBytesFromHexString(iv)) ?? "";

    private static byte[] Key(string passKey) => GetBytesFromHexString(MD5Hash(passKey));
}
