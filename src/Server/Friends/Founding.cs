using Server.Requests;
using Server.Store;

namespace Server.Friends;

/// <summary>The town's first day. Neighbours grow from there, so that a new player always finds some of his own stage.</summary>
internal static class Founding
{
    private const string FOUNDED = "founded";

    extension(Call call)
    {
        public long Founded => call.Town.QueryFirst<long>(
            """
            INSERT INTO world (name, value) VALUES (@FOUNDED, @Now) ON CONFLICT DO NOTHING;
            SELECT value FROM world WHERE name = @FOUNDED
            """, new { FOUNDED, call.Now });
    }
}
