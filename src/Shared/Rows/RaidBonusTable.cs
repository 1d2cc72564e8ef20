namespace Shared.Rows;

/// <summary>How hard a helper of one level hits the boss of a raid.</summary>
public struct RaidBonusTable
{
    public int index;

    /// <summary>What a hit takes from him.</summary>
    public int bonusLv;

    /// <summary>With the attribute that the boss minds.</summary>
    public int bonusAtt;
}
