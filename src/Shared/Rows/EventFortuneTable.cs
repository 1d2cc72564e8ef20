namespace Shared.Rows;

/// <summary>A fortune cookie. The key is 1000 and the number of the cookie.</summary>
public struct EventFortuneTable
{
    public int index;

    /// <summary>What lies in the cookie.</summary>
    [GachaGroup] public int gachaType;

    /// <summary>What the slip may say.</summary>
    [TextId] public int[]? rewardId;
}
