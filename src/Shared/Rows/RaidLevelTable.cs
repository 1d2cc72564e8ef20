namespace Shared.Rows;

/// <summary>How strong a raid's boss is at one level.</summary>
public struct RaidLevelTable
{
    public int index;

    /// <summary>Nothing reads it: the key is the level.</summary>
    public int lv;

    /// <summary>How much his guild has to take from him; raidBonus.csv says what a hit does.</summary>
    public int bossHP;

    /// <summary>The first row of raidReward.csv that may come out.</summary>
    public int rewardMin;

    /// <summary>The last one.</summary>
    public int rewardMax;

    /// <summary>Seconds until he leaves, unless the season ends before.</summary>
    public long expire;

    /// <summary>Percent of won stages that call him.</summary>
    public int appearRate;
}
