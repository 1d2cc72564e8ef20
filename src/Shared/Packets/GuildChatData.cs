namespace Shared.Packets;

/// <summary>A line on a guild's board.</summary>
public sealed class GuildChatData
{
    public long userKey;
    public string name = "";

    /// <summary>What was written; for all other kinds the number of a text.</summary>
    public string msg = "";

    /// <summary>0 by the guild itself, 1 written, 2 asks for hearts, 3 gave one.</summary>
    public int type;

    /// <summary>Server seconds. With the writer it names a line.</summary>
    public long time;
    public short avatar;

    /// <summary>The player has given the heart that was asked for.</summary>
    public bool send;

    /// <summary>Who got the heart.</summary>
    public string sendName = "";
}
