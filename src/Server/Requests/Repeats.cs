using Microsoft.Data.Sqlite;
using Server.Store;

namespace Server.Requests;

/// <summary>
/// When a reply is lost on its way, the game asks once more. Each player's last request that changed something is kept
/// with its reply, and gets that instead of changing things twice.
/// </summary>
internal sealed class Repeats(SqliteConnection town)
{
    /// <param name="isUnique">Whether a request that says the same is the same, even when it was put anew.</param>
    public byte[]? Find(PacketBase envelope, byte[] print, bool isUnique) => town.QueryFirst<byte[]>(
        "SELECT reply FROM answer WHERE player = @userKey AND print = @print AND (@isUnique OR no = @no)",
        new { envelope.userKey, envelope.no, print, isUnique });

    public void Keep(PacketBase envelope, byte[] print, byte[] reply) => town.Execute(
        "INSERT OR REPLACE INTO answer (player, print, no, reply) VALUES (@userKey, @print, @no, @reply)",
        new { envelope.userKey, envelope.no, print, reply });

    /// <summary>All changes ever made over this connection.</summary>
    public int CountChanges() => town.QueryFirst<int>("SELECT total_changes()");
}
