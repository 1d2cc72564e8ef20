using Game.Puzzle.Board;
using Game.Puzzle.Goals;

namespace Game.Stage;

// The boss that a guild fights. Every play takes something from its life.
public sealed partial class PuzzleStageManager : IRaidStage
{
    /// <summary>Which of the guild's raids it is.</summary>
    public long RaidBossKey { get; private set; }
    public int RaidBossBlockIndex { get; private set; }
    public int RaidBossLevel { get; private set; }
    public int RaidBossMaxHp { get; private set; }
    public int RaidBossInitHp { get; private set; }
    public int RaidDamage { get; private set; } = 1;

    /// <summary>Takes over the boss for the next stage. Any other mode, or a boss that nobody knows, leaves none.</summary>
    /// <param name="characterIndex">The helper that takes part, 0 for none.</param>
    public void SetRaidInfo(
        StageModeType mode, int raidBossId, int raidBossLevel, int initHp, int characterIndex, int characterLevel, long bossKey)
    {
        RaidBossKey = 0;
        RaidBossBlockIndex = RaidBossLevel = RaidBossMaxHp = RaidBossInitHp = RaidDamage = 0;
        GameTableManager tables = GameTableManager.Instance;
        if (mode != StageModeType.Raid || tables.GetRaidBossTableByBossId(raidBossId) == null)
            return;
        RaidBossBlockIndex = raidBossId;
        if (GameTableManager.GetNullableData<RaidLevelTable>(raidBossLevel) is not { } level)
            return;
        RaidBossLevel = raidBossLevel;
        RaidBossMaxHp = level.bossHP;
        RaidBossInitHp = Math.Min(level.bossHP, initHp);
        RaidDamage = tables.GetRaidDamage(
            characterIndex, characterLevel, raidBossId, useSkill: characterIndex > 0 && characterLevel > 0, out _);
        RaidBossKey = bossKey;
    }

    /// <summary>On a board with the boss of a raid, nothing but him is asked for.</summary>
    private void KeepToBoss(PuzzleBoard board)
    {
        List<Goal> goals = board.CurrentLevel.goals;
        if (goals.Exists(IsBoss))
            goals.RemoveAll(goal => !IsBoss(goal));

        bool IsBoss(Goal goal) => goal is CollectBlockGoal { collect: var block } && block == RaidBossBlockIndex;
    }

    void IRaidStage.AddRaidDamageCount(int hitCount, int raidDamage) => Figures.AddRaidDamageCount(hitCount, raidDamage);
    void IRaidStage.AddRaidSkillDamage(int skillDamage) => Figures.AddRaidSkillDamage(skillDamage);
    void IRaidStage.AddRaidDamageBySkill(int raidDamage) => Figures.AddRaidDamageBySkill(raidDamage);
}
