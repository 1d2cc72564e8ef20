using System.Buffers.Text;
using System.Security.Cryptography;
using System.Text;
using Microsoft.Data.Sqlite;

namespace Server.Store;

/// <summary>Marks what only this town can have written. Its secret was made when the town was founded.</summary>
public sealed class Seal
{
    private const string NAME = "seal";
    private const int LENGTH = 32;

    private readonly byte[] secret;

    public Seal(SqliteConnection town)
    {
        town.Execute(
            "INSERT INTO world (name, value) VALUES (@NAME, @made) ON CONFLICT DO NOTHING",
            new { NAME, made = RandomNumberGenerator.GetBytes(LENGTH) });
        secret = town.QueryFirst<byte[]>("SELECT value FROM world WHERE name = @NAME", new { NAME })!;
    }

    public string On(string text) => Base64Url.EncodeToString(HMACSHA256.HashData(secret, Encoding.UTF8.GetBytes(text)));

    public bool IsOn(string text, string seal) =>
        CryptographicOperations.FixedTimeEquals(Encoding.UTF8.GetBytes(On(text)), Encoding.UTF8.GetBytes(seal));

    /// <summary>Chance that nobody can foresee, and that is the same again when the same is asked again.</summary>
    public Dice Dice(long player, long changes) =>
        new(BitConverter.ToUInt64(HMACSHA256.HashData(secret, Encoding.UTF8.GetBytes($"dice.{player}.{changes}"))));
}
