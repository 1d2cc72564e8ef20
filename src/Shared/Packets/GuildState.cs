namespace Shared.Packets;

/// <summary>What somebody is to a guild.</summary>
public enum GuildState : short
{
    None = 1,
    Joined = 2,
    Waiting = 3,
    SentAway = 4,
    Dissolved = 5,
}
