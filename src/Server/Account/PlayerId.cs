using System.Security.Cryptography;

namespace Server.Account;

/// <summary>The id that players see, write down and type.</summary>
internal static class PlayerId
{
    private const int LENGTH = 8;

    /// <summary>Without letters and digits that look alike.</summary>
    private const string LETTERS = "ABCDEFGHJKLMNPQRSTUVWXYZ23456789";

    public static string Make() => RandomNumberGenerator.GetString(LETTERS, LENGTH);

    /// <summary>As it was given out, however it was typed.</summary>
    public static string Read(string typed) => typed.Trim().ToUpperInvariant();
}
