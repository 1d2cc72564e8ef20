using System.Reflection;
using System.Security.Cryptography;
using System.Text;

namespace Shared.Packets;

/// <summary>Proves that a request wasn't altered on its way.</summary>
public static class Signature
{
    /// <summary>The key that game and server were built with.</summary>
    public static string Key { get; } = typeof(Signature).Assembly.GetCustomAttributes<AssemblyMetadataAttribute>()
        .First(it => it.Key == "SigningKey").Value!;

    public static string Of(string text, string key) =>
        Convert.ToBase64String(HMACSHA256.HashData(Encoding.UTF8.GetBytes(key), Encoding.UTF8.GetBytes(text)));

    public static bool IsRight(string signature, string text, string key) => CryptographicOperations.FixedTimeEquals(
        Encoding.UTF8.GetBytes(signature), Encoding.UTF8.GetBytes(Of(text, key)));
}
