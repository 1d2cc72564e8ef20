using System.Security.Cryptography;
using System.Text;
using Microsoft.Data.Sqlite;
using Server.Store;

namespace Server.Account;

/// <summary>One way in which a player signs in.</summary>
internal sealed record Login(long Kind, string Uid, long Player);

/// <summary>Who signs in with what, and on which devices. Devices are only known by their print.</summary>
internal sealed class LoginBook(SqliteConnection town)
{
    private const int UID_LENGTH = 28;

    /// <summary>What stands for a device among user ids.</summary>
    public static string UidOf(string device) => Convert.ToHexStringLower(PrintOf(device))[..UID_LENGTH];

    public Login? Find(LoginType kind, string uid) => town.QueryFirst<Login>(
        "SELECT kind, uid, player FROM login WHERE kind = @kind AND uid = @uid", new { kind = (long)kind, uid });

    /// <summary>How whoever played on the device last signed in there.</summary>
    public Login? FindLast(string device) => town.QueryFirst<Login>(
        "SELECT kind, uid, player FROM device WHERE print = @print ORDER BY seen DESC", new { print = PrintOf(device) });

    public IEnumerable<Login> Of(long player) =>
        town.Query<Login>("SELECT kind, uid, player FROM login WHERE player = @player ORDER BY kind", new { player });

    public bool HasPlayed(long player, string device) => town.QueryFirst<bool>(
        "SELECT EXISTS (SELECT 1 FROM device WHERE print = @print AND player = @player)", new { print = PrintOf(device), player });

    public void Add(Login login) => town.Execute("INSERT INTO login (kind, uid, player) VALUES (@Kind, @Uid, @Player)", login);

    public void NoteDevice(string device, Login login, long now) => town.Execute(
        "INSERT OR REPLACE INTO device (print, player, kind, uid, seen) VALUES (@print, @Player, @Kind, @Uid, @now)",
        new { print = PrintOf(device), login.Player, login.Kind, login.Uid, now });

    private static byte[] PrintOf(string device) => SHA256.HashData(Encoding.UTF8.GetBytes(device));
}
