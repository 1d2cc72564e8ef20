namespace Shared.Packets;

/// <summary>A guild.</summary>
public sealed class GuildData
{
    public long id;
    public string name = "";
    public short memberCnt;
    public int point;

    /// <summary>Its crest.</summary>
    public int badge;

    /// <summary>The leader's user key.</summary>
    public long leader;
    public string leaderName = "";

    /// <summary>How it introduces itself.</summary>
    public string memo = "";

    /// <summary>Stands above the chat.</summary>
    public string notice = "";

    /// <summary>The number of the stage that a player needs to have reached.</summary>
    public int joinLv;

    /// <summary>Above 0 the leader has to agree.</summary>
    public short joinType;
    public short language;
}
