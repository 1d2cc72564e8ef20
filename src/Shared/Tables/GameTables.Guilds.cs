namespace Shared.Tables;

// The bosses that guilds fight.
public partial class GameTables
{
    private const int DAMAGE_ALONE = 1;
    private const int DAMAGE_UNKNOWN_LEVEL = 4;

    public RaidBossTable? GetRaidBossTableByBossId(int raidBossId)
    {
        foreach (RaidBossTable row in Rows<RaidBossTable>())
        {
            if (row.bossId == raidBossId)
                return row;
        }
        return null;
    }

    /// <summary>Whether the boss minds one of the helper's attributes.</summary>
    public bool IsApplyAttributeBonus(int bossId, int characterIndex) =>
        GetRaidBossTableByBossId(bossId) is { attribution: > 0 and var weakness }
        && FindNullableData<CharacterTable>(characterIndex)?.attribute?.Contains(weakness) == true;

    /// <summary>What one hit of a play takes from the boss.</summary>
    /// <param name="useSkill">Whether a helper takes part.</param>
    public int GetRaidDamage(int characterIndex, int characterLevel, int raidBossId, bool useSkill, out bool applyedBonus)
    {
        applyedBonus = useSkill && IsApplyAttributeBonus(raidBossId, characterIndex);
        return GetRaidDamage(characterLevel, useSkill && GetRaidBossTableByBossId(raidBossId) != null, applyedBonus);
    }

    public int GetRaidDamage(int characterLevel, bool useableCharacter, bool attributeBonus)
    {
        if (!useableCharacter)
            return DAMAGE_ALONE;
        if (FindNullableData<RaidBonusTable>(characterLevel) is not { } row)
            return DAMAGE_UNKNOWN_LEVEL;
        return attributeBonus ? row.bonusAtt : row.bonusLv;
    }
}
