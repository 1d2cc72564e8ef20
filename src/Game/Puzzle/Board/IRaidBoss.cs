namespace Game.Puzzle.Board;

/// <summary>A boss that the skills of characters can hit.</summary>
public interface IRaidBoss
{
    /// <summary>Whether it is the boss of the running raid.</summary>
    bool IsRaidBoss();

    void OnUseMainSkill();
}
