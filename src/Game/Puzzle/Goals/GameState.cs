using System.Diagnostics.CodeAnalysis;
using Game.Puzzle.Board;
using Game.Puzzle.Levels;
using Game.Puzzle.Pieces;

namespace Game.Puzzle.Goals;

/// <summary>Score and collected blocks of one stage. Counts are kept for each phase, and only for what a goal there asks for.</summary>
public sealed class GameState
{
    public int score;
    public int consecutiveMaxCombo;
    public bool destroyedAllProliferations;

    // By phase, counted from 1.
    public Dictionary<int, Dictionary<int, int>> collectedBlockIndexs = [];
    public Dictionary<int, Dictionary<int, int>> collectedBaseIndexs = [];
    public Dictionary<int, Dictionary<int, CollectBlockGoal>> collectGoals = [];

    private PuzzleBoardScroller? puzzleBoardScroller;

    private int CurrentPhase => puzzleBoardScroller?.CurrentPhaseNum ?? 1;

    public void SetBoardScroller(PuzzleBoardScroller boardScroller) => puzzleBoardScroller = boardScroller;

    public void Reset()
    {
        score = 0;
        consecutiveMaxCombo = 0;
        ClearCollected();
    }

    public void ResetCollect(List<Goal>? goals) => ClearCollected();

    /// <summary>Registers the goals of all phases.</summary>
    public void InitLevel(PuzzleBoardScroller boardScroller)
    {
        SetBoardScroller(boardScroller);
        destroyedAllProliferations = false;
        for (int phase = 1; phase <= boardScroller.GetPhaseTotalCount(); phase++)
        {
            if (boardScroller.GetPhaseBoard(phase) is { } board)
                SetGoals(phase, board.CurrentLevel.goals);
        }
    }

    public void SetGoals(int phaseIndex, List<Goal>? goals)
    {
        if (goals is not { Count: > 0 })
            return;
        Dictionary<int, CollectBlockGoal> phaseGoals = PhaseOf(collectGoals, phaseIndex);
        foreach (Goal? goal in goals)
        {
            if (goal is not CollectBlockGoal collect || phaseGoals.ContainsKey(collect.collect)
                || GameTableManager.Instance.GetBlockData(collect.collect) is not { } row)
                continue;
            SetCollectGoals(phaseIndex, collect);
            if (collect.isBase)
                SetBlockIndexGoals(collectedBaseIndexs, phaseIndex, row.baseID);
            else
                SetBlockIndexGoals(collectedBlockIndexs, phaseIndex, collect.collect);
        }
    }

    public void SetCollectGoals(int phaseIndex, CollectBlockGoal goal) =>
        PhaseOf(collectGoals, phaseIndex).Add(goal.collect, goal);

    /// <summary>Begins to count a block. Two goals may share a count.</summary>
    public void SetBlockIndexGoals(Dictionary<int, Dictionary<int, int>> counts, int phaseIndex, int blockKey) =>
        PhaseOf(counts, phaseIndex).TryAdd(blockKey, 0);

    /// <summary>One piece was destroyed.</summary>
    public void GoalCollectCount(int blockIndex, int baseIndex)
    {
        AddBlockCount(collectedBlockIndexs, CurrentPhase, blockIndex, 1);
        AddBlockCount(collectedBaseIndexs, CurrentPhase, baseIndex, 1);
    }

    public void AddBlockCount(Dictionary<int, Dictionary<int, int>> counts, int phaseNum, int blockKey, int Count)
    {
        if (counts.TryGetValue(phaseNum, out var phase) && phase.TryGetValue(blockKey, out int before))
            phase[blockKey] = before + Count;
    }

    /// <summary>How many of the block were destroyed in this phase; with all its variants, if asked for.</summary>
    public int GetCollectBlockAmount(int blockID, bool isBaseID)
    {
        if (!isBaseID)
            return GetCollectBlockAmount(collectedBlockIndexs, CurrentPhase, blockID);
        return GameTableManager.Instance.GetBlockData(blockID) is { } row
            ? GetCollectBlockAmount(collectedBaseIndexs, CurrentPhase, row.baseID)
            : 0;
    }

    public int GetCollectBlockAmount(Dictionary<int, Dictionary<int, int>> counts, int phaseNum, int blockKey) =>
        counts.TryGetValue(phaseNum, out var phase) ? phase.GetValueOrDefault(blockKey) : 0;

    /// <summary>How many of the block a phase asks for.</summary>
    public int GetCollectGoalsPhaseMaxAmount(int currentPhaseNum, int blockID, bool isBaseID)
    {
        if (!collectGoals.TryGetValue(currentPhaseNum, out var goals))
            return 0;
        if (!isBaseID)
            return goals.GetValueOrDefault(blockID)?.amount ?? 0;
        int? baseID = GameTableManager.Instance.GetBlockData(blockID)?.baseID;
        int sum = 0;
        foreach (CollectBlockGoal goal in goals.Values)
        {
            if (baseID != null && GameTableManager.Instance.GetBlockData(goal.collect)?.baseID == baseID)
                sum += goal.amount;
        }
        return sum;
    }

    /// <summary>How many of the block the phases before this one ask for.</summary>
    public int GetPreCollectGoalsMaxAmount(int currentPhaseNum, int blockID, bool isBaseID)
    {
        int sum = 0;
        foreach (int phase in collectGoals.Keys)
        {
            if (phase < currentPhaseNum)
                sum += GetCollectGoalsPhaseMaxAmount(phase, blockID, isBaseID);
        }
        return sum;
    }

    /// <summary>
    /// The progress over the whole stage. Phases behind the player count as complete, whatever was collected there, and
    /// what the present one has more than it asks for is no use to the next.
    /// </summary>
    public int GetTotalCollectBlockAmount(int blockID, bool isBaseID)
    {
        int before = GetPreCollectGoalsMaxAmount(CurrentPhase, blockID, isBaseID);
        int wanted = GetCollectGoalsPhaseMaxAmount(CurrentPhase, blockID, isBaseID);
        return before + Math.Min(wanted, GetCollectBlockAmount(blockID, isBaseID));
    }

    /// <summary>Whether a block that spreads is gone from every board that wants to be rid of it.</summary>
    public bool IsGoneEverywhere(int blockID)
    {
        foreach (Dictionary<int, CollectBlockGoal> goals in collectGoals.Values)
        {
            if (goals.GetValueOrDefault(blockID) is DestroyAllProliferationGoal { completed: false })
                return false;
        }
        return true;
    }

    public bool TryGoalCollectable(Tile tile, [NotNullWhen(true)] out CollectBlockGoal? goal) =>
        TryGoalCollectable(tile.BaseID, tile.BlockID, out goal);

    /// <summary>Finds the goal that a destroyed piece serves. The piece that completes it still does.</summary>
    public bool TryGoalCollectable(int baseID, int tileID, [NotNullWhen(true)] out CollectBlockGoal? goal)
    {
        goal = null;
        if (!collectGoals.TryGetValue(CurrentPhase, out var goals))
            return false;
        if (!goals.TryGetValue(tileID, out goal) && !(goals.TryGetValue(baseID, out goal) && goal.isBase))
            goal = FindGoalOfFamily(goals, baseID);
        return goal != null && goal.amount >= GetCollectBlockAmount(goal.collect, goal.isBase);
    }

    /// <summary>A goal may be named after the variant that its stage begins with; the others count as well.</summary>
    private static CollectBlockGoal? FindGoalOfFamily(Dictionary<int, CollectBlockGoal> goals, int baseID)
    {
        foreach (CollectBlockGoal goal in goals.Values)
        {
            if (goal.isBase && GameTableManager.Instance.GetBlockData(goal.collect)?.baseID == baseID)
                return goal;
        }
        return null;
    }

    /// <summary>The goals of this phase, or only those still open.</summary>
    public bool TryGoalCollectBlocks([NotNullWhen(true)] out List<CollectBlockGoal>? collectBlocks, bool inComplete)
    {
        collectBlocks = null;
        if (!collectGoals.TryGetValue(CurrentPhase, out var goals))
            return false;
        collectBlocks = [];
        foreach (CollectBlockGoal goal in goals.Values)
        {
            if (!inComplete || GetCollectBlockAmount(goal.collect, goal.isBase) < goal.amount)
                collectBlocks.Add(goal);
        }
        return collectBlocks.Count > 0;
    }

    /// <summary>Whether every goal of the level is reached, the score included.</summary>
    public bool CheckCollectGoalsComplete(Level level)
    {
        foreach (Goal goal in level.goals)
        {
            if (!goal.IsComplete(this))
                return false;
        }
        return true;
    }

    public void SaveCrashGameStateData(GameState target) => CopyCounters(this, target);
    public void LoadCrashGameStateDataFromCache(GameState source) => CopyCounters(source, this);

    public void Destroy()
    {
        ClearCollected();
        puzzleBoardScroller = null;
    }

    private static void CopyCounters(GameState from, GameState to)
    {
        to.score = from.score;
        to.consecutiveMaxCombo = from.consecutiveMaxCombo;
        to.destroyedAllProliferations = from.destroyedAllProliferations;
        to.collectedBlockIndexs = from.collectedBlockIndexs;
        to.collectedBaseIndexs = from.collectedBaseIndexs;
    }

    private void ClearCollected()
    {
        destroyedAllProliferations = false;
        collectedBlockIndexs.Clear();
        collectedBaseIndexs.Clear();
        collectGoals.Clear();
    }

    private static Dictionary<int, T> PhaseOf<T>(Dictionary<int, Dictionary<int, T>> phases, int phase)
    {
        if (!phases.TryGetValue(phase, out Dictionary<int, T>? found))
            phases[phase] = found = [];
        return found;
    }
}
