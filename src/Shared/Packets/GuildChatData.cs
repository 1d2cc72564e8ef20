namespace Shared.Packets;

/// <summary>A line on a guild's board.</summary>
public sealed class GuildChatData
{
    // What a line can be.
    public const short SYSTEM = 0;
    public const short MESSAGE = 1;
    public const short ASKS_FOR_HEARTS = 2;
    public const short GAVE_A_HEART = 3;

    /// <summary>The text of a line that asks for hearts.</summary>
    public const string PLEA = "1021049";

    /// <summary>The text of a line that tells about a heart given.</summary>
    public const string HEART_GIVEN = "1021050";

    public long userKey;
    public string name = "";

    /// <summary>What was written; for all other kinds the number of a text.</summary>
    public string msg = "";

    /// <summary><see cref="SYSTEM"/> for what the guild itself tells, <see cref="MESSAGE"/> for what somebody wrote, or one of the others.</summary>
    public int type;

    /// <summary>Server seconds. With the writer it names a line.</summary>
    public long time;
    public short avatar;

    /// <summary>The player has given the heart that was asked for.</summary>
    public bool send;

    /// <summary>Who got the heart.</summary>
    public string sendName = "";
}
