namespace Shared.Rows;

/// <summary>How strong a raid's boss is at one level.</summary>
public struct RaidLevelTable
{
    public int index;
    public int lv;
    public int bossHP;
    public int rewardMin;
    public int rewardMax;
    public long expire;
    public int appearRate;
}
