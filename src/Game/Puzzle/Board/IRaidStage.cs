namespace Game.Puzzle.Board;

/// <summary>
/// The raid that a stage is part of. Its boss brings along the life that the players have left it. A stage host that
/// plays raids says so by this interface.
/// </summary>
public interface IRaidStage
{
    /// <summary>The block of the raid's boss; 0 when no raid is played.</summary>
    int RaidBossBlockIndex { get; }

    /// <summary>What one hit takes.</summary>
    int RaidDamage { get; }
    int RaidBossInitHp { get; }
    int RaidBossMaxHp { get; }

    /// <summary>Hits by matches and special blocks, each worth the raid's damage.</summary>
    void AddRaidDamageCount(int hitCount, int raidDamage);

    /// <summary>Hits by boosters and skills.</summary>
    void AddRaidSkillDamage(int skillDamage);

    /// <summary>The helper's main skill has hit the boss itself.</summary>
    void AddRaidDamageBySkill(int raidDamage);
}
