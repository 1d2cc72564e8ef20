using Server.Contents;

namespace Server.Guilds;

/// <summary>A guild that neighbours have founded before any player came.</summary>
public sealed class NeighbourGuild : IWorldRow
{
    public static string File => "guilds.csv";

    public int index;
    public string name = "";

    /// <summary>Its crest.</summary>
    [RefersTo<GuildBadgeTable>] public int badge;

    /// <summary>How it introduces itself.</summary>
    public string memo = "";

    /// <summary>What its board says at the top.</summary>
    public string notice = "";

    /// <summary>The number of the stage that a member needs to have reached.</summary>
    public int joinLv;

    /// <summary>Above 0 where the leader is asked first.</summary>
    public short joinType;

    /// <summary>The place of its language among the buttons for it.</summary>
    public short language;

    /// <summary>Two letters; its flag in the ranking.</summary>
    public string country = "";
}
