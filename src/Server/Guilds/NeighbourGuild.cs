using Server.Contents;

namespace Server.Guilds;

/// <summary>A guild that neighbours have founded before any player came.</summary>
public sealed class NeighbourGuild : IWorldRow
{
    public static string File => "guilds.csv";

    public string name = "";
    [RefersTo<GuildBadgeTable>] public int badge;

    /// <summary>How it introduces itself.</summary>
    public string memo = "";

    /// <summary>The number of the stage that a member needs to have reached.</summary>
    public int joinLv;
}
