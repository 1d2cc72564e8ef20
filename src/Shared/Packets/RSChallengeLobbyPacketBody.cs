namespace Shared.Packets;

/// <summary>How the challenge of the season stands.</summary>
public sealed class RSChallengeLobbyPacketBody : PacketBody
{
    /// <summary>The stages of the season.</summary>
    public short challengeIdx;

    /// <summary>Steps that the player has won.</summary>
    public short finalStep;
    public int trophy;
    public int rank;

    // Last season. Above 0 the rank's prize went to the mailbox.
    public int lastScore;
    public int lastRank;
    public long season;
    public List<RankData> top100 = [];
}

/// <summary>A player in the challenge's ranking.</summary>
public struct RankData
{
    public int rank;
    public int trophy;
    public int avatar;
    public string? name;
}
