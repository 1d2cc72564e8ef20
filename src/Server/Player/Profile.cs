using Server.Store;

namespace Server.Player;

/// <summary>How a player shows himself, and what he has learnt.</summary>
[Section("profile")]
public sealed class Profile
{
    /// <summary>Far more than there are. Whoever meets a player reads all that is known of him.</summary>
    private const int MOST_LESSONS = 1000;

    public short buddy = GameTables.FIRST_HELPER;
    public short avatar = GameTables.FIRST_HELPER;
    public int nameChanges;
    public string memo = "";

    /// <summary>Lessons taken.</summary>
    public List<int> tutorials = [];

    public string timeZone = "";
    public long timeZoneChanged;

    /// <summary>Seconds from the server's time to the player's.</summary>
    public long timeGap;

    internal void NoteLessons(int[] taken) => tutorials = [.. tutorials.Union(taken).Take(MOST_LESSONS)];
}
