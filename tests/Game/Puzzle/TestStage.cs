/*
 * Stands behind a puzzle board as the host of a stage and of a raid, so that a test can see which
 * calls the board made. The calls raise counters or store what they were given, or do nothing at
 * all; no board is reshuffled and no popup opens in answer. A test steers it through the settable
 * members, lets the board run and then reads the rest.
 */
using Game.Puzzle.Board;
using Game.Puzzle.Goals;

namespace Tests.Game.Puzzle;

/// <summary>A host that only remembers what its board told it.</summary>
public sealed class TestStage : IPuzzleStage, IRaidStage
{
    public int EndChecks { get; private set; }
    public int Reshuffles { get; private set; }
    public int Hints { get; private set; }
    public int Praises { get; private set; }
    public bool IsLost { get; private set; }
    /// <summary>
    /// Null until OpenResultPopup is called, so that no result can be told from a result of 0.
    /// </summary>
    public short? Result { get; private set; }

    /// <summary>Set it to end the stage.</summary>
    public bool IsEnded { get; set; }

    public int CurrentLimit { get; private set; } = 20;
    public int ContinueRegenCount { get; private set; }
    public GameState CurrentScore { get; } = new();
    public StageTableBase CurrentStage { get; } = new NormalStageTable { limitType = LimitType.Moves, index = 1 };
    public StageMapTable CurrentMap { get; set; } = new() { mapId = [1] };
    public PuzzleBoardScroller? CurrentScroller { get; set; }
    public IPuzzleScreen? CurrentScreen { get; set; }

    // The raid, which begins when its boss is set and the level loaded again.
    public int RaidBossBlockIndex { get; set; }
    public int RaidDamage => 5;
    public int RaidBossInitHp => 60;
    public int RaidBossMaxHp => 100;
    public int RaidHits { get; private set; }
    public int RaidTotalDamage { get; private set; }

    /// <summary>
    /// Two hits of 5 raise RaidHits by 2 and RaidTotalDamage by 10. The skill methods below add to
    /// the same total but leave RaidHits alone.
    /// </summary>
    public void AddRaidDamageCount(int hitCount, int raidDamage)
    {
        RaidHits += hitCount;
        RaidTotalDamage += hitCount * raidDamage;
    }

    public void AddRaidSkillDamage(int skillDamage) => RaidTotalDamage += skillDamage;
    public void AddRaidDamageBySkill(int raidDamage) => RaidTotalDamage += raidDamage;

    public bool IsEndGame() => IsEnded;
    public bool IsGoalsComplete() => false;
    /// <summary>
    /// Losing ends the stage at once, whatever the delay, so IsEndGame answers true from here on.
    /// </summary>
    public void LoseGame(float delay) => IsLost = IsEnded = true;
    public void CheckEndGame() => EndChecks++;
    public void StopCheckEndGame() { }
    /// <summary>
    /// A limit below zero is stored as 0.
    /// </summary>
    public void SetLimit(int limit) => CurrentLimit = Math.Max(0, limit);
    public void UpdateScore(int score) => CurrentScore.score += score;
    public void StartRegenLevel() => Reshuffles++;
    public void SuggestedMatch() => Hints++;
    public int UpdateBonusScore(int turnCount) => 0;
    public void ShowCompliment() => Praises++;
    public void UpdateCompliment(int consecutiveCount) => CurrentScore.consecutiveMaxCombo = consecutiveCount;
    public void OpenResultPopup(short result, Action? callback) => Result = result;
}
