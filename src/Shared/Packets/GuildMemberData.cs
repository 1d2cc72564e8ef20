namespace Shared.Packets;

/// <summary>A member of a guild, or somebody who wants to become one.</summary>
public sealed class GuildMemberData
{
    public long userKey;
    public string name = "";

    /// <summary>A helper.</summary>
    public short charId;
    public long departmentId;

    /// <summary>What he has done for the guild.</summary>
    public int point;

    /// <summary>The last stage won on the main road.</summary>
    public short finalStage;

    /// <summary>When he was last here, in server seconds.</summary>
    public long time;

    /// <summary>A <see cref="GuildState"/>.</summary>
    public short state;

    /// <summary>Chosen in the game's own list.</summary>
    public bool isMark;
}
