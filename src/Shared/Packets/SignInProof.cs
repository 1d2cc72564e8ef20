using System.Security.Cryptography;
using System.Text;

namespace Shared.Packets;

/// <summary>What stands behind a user id.</summary>
public static class SignInProof
{
    private const char GAP = '.';

    /// <summary>A device's token names its user id first; the rest is the server's own affair.</summary>
    public static string UserIdOfToken(string token) => token.Split(GAP)[0];

    /// <summary>Platforms hand out a secret. The server only ever keeps what follows from it.</summary>
    public static string UserIdOfSecret(string secret) => Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes(secret)));
}
