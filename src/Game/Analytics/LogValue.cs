/*
 * Adds up the figures of one play, which LogManager holds as a single shared object and can
 * replace when an interrupted play goes on. The limits are kept apart by where they came from, and
 * GetLeftCount joins them: 20 from the stage, 5 bought, 2 added and 24 used leave 3.
 */
namespace Game.Analytics;

/// <summary>The figures of one play, as the end of a stage reports them.</summary>
public sealed class LogValue
{
    // Moves or seconds.
    public int BuyLimit;
    public int AdditionalLimit;
    public int UseLimit;
    public int StageLimit;

    public int UseSkillCount;

    /// <summary>Matches that made nothing special.</summary>
    public int ThreeMatchCount;
    public int RaidDamageCount;
    public int RaidSkillDamage;
    public int RaidTotalDamage;

    /// <summary>Moves or seconds that are left.</summary>
    public short GetLeftCount() => (short)(StageLimit + BuyLimit + AdditionalLimit - UseLimit);

    /// <summary>
    /// Clears the object in place, so whoever already holds it sees the zeros too. A new field has
    /// to be added here, or it carries over.
    /// </summary>
    public void Initialize()
    {
        BuyLimit = AdditionalLimit = UseLimit = StageLimit = 0;
        UseSkillCount = ThreeMatchCount = RaidDamageCount = RaidSkillDamage = RaidTotalDamage = 0;
    }

    public void StageLimitAdd(int count) => StageLimit += count;
    public void UseLimitAdd(int count) => UseLimit += count;

    /// <summary>By continues.</summary>
    public void BuyLimitAdd(int count) => BuyLimit += count;

    /// <summary>By skills.</summary>
    public void AdditionalLimitAdd(int count) => AdditionalLimit += count;

    public void AddThreeMatchCount(int count) => ThreeMatchCount += count;
    public void UseSkill() => UseSkillCount++;

    public void AddRaidDamageCount(int hitCount, int raidDamage)
    {
        RaidDamageCount += hitCount;
        // The damage is for one hit: 3 hits of 40 add 3 to the count and 120 to the total.
        RaidTotalDamage += hitCount * raidDamage;
    }

    public void AddRaidDamageBySkill(int raidDamage)
    {
        UseSkill();
        RaidTotalDamage += raidDamage;
    }

    public void AddRaidSkillDamage(int skillDamage)
    {
        RaidSkillDamage += skillDamage;
        RaidTotalDamage += skillDamage;
    }
}
