/*
 * Gathers the statistics of one stage's plays: the Current fields describe a single play, the
 * others mostly sums and extremes over the plays. Initialize binds the task and resets the
 * counters. Each play then runs through OnStageStart, OnStartAwardSpecial if it is won with an
 * award phase, and OnGameResult. The last lets CountWon or CountLost fill the Current fields and
 * only then adds them to the totals. Averages are worked out from the totals on request.
 */
using System.Text.Json.Serialization;

namespace Game.Simulation;

/// <summary>What came out of the plays of one stage.</summary>
public sealed class PuzzleSimulateAnalytics
{
    public int mTotalPerformMove;
    public int mTotalPerformBomb;
    public ulong mTotalSuccUsedTurns;
    public int mTotalStageLoopCount;
    public int mTotalSuccCount;
    public int mTotalFailedCount;
    public int mTotalRegenCount;
    public ulong mTotalSuccBaseScore;
    public ulong mTotalFailedScore;
    public ulong mTotalSuccBonusScore;
    public float mTotalElapsedTime;
    public int mTotalSuccRemainTurns;
    public int mMaxPerformMove;
    public int mMinPerformMove;
    public int mAvgPerformMove;
    public int mMaxPerformBomb;
    public int mMinPerformBomb;
    public int mMaxPerformTurn;
    public int mMinPerformTurn;
    public int mMaxSuccUsedTurns;
    public int mMinSuccUsedTurns;
    public float mMaxElapsedTime;
    public float mMinElapsedTime;
    public int mMaxRegenCount;
    public int mMinRegenCount;
    public int mMaxSuccTotalScore;
    public int mMinSuccTotalScore;

    /// <summary>Of the last play, as <see cref="StageEndData.result"/>.</summary>
    public int mCurrentStageResult;

    /// <summary>Reshuffles in a row, when the last play was lost by them.</summary>
    public int mCurrentStageLimitedRegen;

    public int CurrentPerformMove;
    public int CurrentPerformBomb;
    public float CurrentElapsedTime;
    public uint CurrentSuccBaseScore;
    public uint CurrentFailedBaseScore;
    public uint CurrentSuccBonusScore;
    public int CurrentSuccRemainTurns;
    public int CurrentRegenCount;
    public int CurrentUsedSkillCount;

    /// <summary>Matches of the current play by their rule.</summary>
    public Dictionary<int, int> CurrentMatchedCounts = [];
    public Dictionary<BlockColor, ushort> CurrentRandomColorCounts = [];

    /// <summary>Lost plays by the level on which they ended.</summary>
    public Dictionary<int, int> mTotalFailedPhases = [];
    public bool mIsSuccAwardSpecial;
    public float mStartTime;

    /// <summary>
    /// Kept out of the JSON, as the task itself leads back to these statistics through
    /// CurrentAnalytics.
    /// </summary>
    [JsonIgnore]
    public PuzzleSimulateTask? mSimulateTask;

    /// <summary>Starts to count anew, for the next stage.</summary>
    public void Initialize(PuzzleSimulateTask task)
    {
        mSimulateTask = task;
        mTotalPerformMove = mTotalPerformBomb = 0;
        mTotalStageLoopCount = mTotalSuccCount = mTotalFailedCount = mTotalRegenCount = mTotalSuccRemainTurns = 0;
        mTotalSuccUsedTurns = mTotalSuccBaseScore = mTotalFailedScore = mTotalSuccBonusScore = 0;
        mTotalElapsedTime = 0;
        mMaxPerformMove = mMaxPerformBomb = mMaxPerformTurn = mMaxSuccUsedTurns = mAvgPerformMove = 0;
        // Minima start high and maxima at 0, so that the first play replaces both: 23 moves turn
        // 1000 and 0 into 23 and 23.
        mMinPerformMove = mMinPerformBomb = mMinPerformTurn = mMinSuccUsedTurns = 1000;
        (mMinElapsedTime, mMaxElapsedTime) = (60, 0);
        (mMinRegenCount, mMaxRegenCount) = (10, 0);
        (mMinSuccTotalScore, mMaxSuccTotalScore) = (99999, 0);
        CurrentPerformMove = CurrentPerformBomb = CurrentRegenCount = CurrentSuccRemainTurns = 0;
        CurrentSuccBaseScore = CurrentFailedBaseScore = CurrentSuccBonusScore = 0;
        CurrentElapsedTime = mStartTime = 0;
        mIsSuccAwardSpecial = false;
        // An empty table makes the next OnStageStart enter the levels of the new stage's map.
        mTotalFailedPhases.Clear();
        ClearPlay();
    }

    /// <summary>A play begins.</summary>
    public void OnStageStart()
    {
        mStartTime = (float)App.Current.Now();
        mIsSuccAwardSpecial = false;
        // Filled only while empty, so the counts last from play to play. Levels on which nobody
        // loses stay listed with 0, and a level that the map names twice is entered once.
        if (mTotalFailedPhases.Count == 0)
        {
            foreach (int level in mSimulateTask?.CurrentMap.mapId ?? [])
                mTotalFailedPhases.TryAdd(level, 0);
        }
        ClearPlay();
    }

    /// <summary>The play is won and its moves left turn into special blocks.</summary>
    public void OnStartAwardSpecial()
    {
        if (mSimulateTask is not { } task)
            return;
        // Tells CountWon that turns and base score are already taken, so it won't add them a
        // second time.
        mIsSuccAwardSpecial = true;
        // Turns and score are taken before the award phase goes on, which separates the base score
        // from the bonus.
        TakeTurns(task);
        CurrentSuccBaseScore = (uint)task.CurrentScore.score;
        mTotalSuccBaseScore += CurrentSuccBaseScore;
    }

    /// <summary>A play is over. What isn't won is lost.</summary>
    public void OnGameResult(short result)
    {
        if (mSimulateTask is not { } task)
            return;
        // Cleared before the result is counted, because CountLost sets it only when the reshuffle
        // limit was reached.
        mCurrentStageLimitedRegen = 0;
        mCurrentStageResult = result;
        mTotalStageLoopCount++;
        if (result == StageEndData.WON)
            CountWon(task);
        else
            CountLost(task);

        // Valid only after CountWon or CountLost, since the two parts are set by TakeTurns.
        int turns = CurrentPerformMove + CurrentPerformBomb;
        mTotalPerformMove += CurrentPerformMove;
        mTotalPerformBomb += CurrentPerformBomb;
        Widen(ref mMinPerformBomb, ref mMaxPerformBomb, CurrentPerformBomb);
        Widen(ref mMinPerformMove, ref mMaxPerformMove, CurrentPerformMove);
        Widen(ref mMinPerformTurn, ref mMaxPerformTurn, turns);
        CurrentRegenCount = task.CurrentRegenCount;
        mTotalRegenCount += CurrentRegenCount;
        Widen(ref mMinRegenCount, ref mMaxRegenCount, CurrentRegenCount);
        CurrentElapsedTime = (float)App.Current.Now() - mStartTime;
        mTotalElapsedTime += CurrentElapsedTime;
        mMinElapsedTime = Math.Min(mMinElapsedTime, CurrentElapsedTime);
        mMaxElapsedTime = Math.Max(mMaxElapsedTime, CurrentElapsedTime);
    }

    /// <summary>
    /// Cut to a whole number, not rounded: 2 won of 3 plays give 66. No plays give 0.
    /// </summary>
    public int GetSuccPercent() => mTotalStageLoopCount == 0
        ? 0
        : Math.Min((int)((float)mTotalSuccCount / mTotalStageLoopCount * 100), 100);

    public ulong GetSuccTotalScore() => mTotalSuccBaseScore + mTotalSuccBonusScore;
    public ulong GetSuccAvgTotalScore() => Mean(GetSuccTotalScore(), mTotalSuccCount);
    public ulong GetSuccAvgUsedTurns() => Mean(mTotalSuccUsedTurns, mTotalSuccCount);
    public ulong GetFailedAvgScore() => Mean(mTotalFailedScore, mTotalFailedCount);

    /// <summary>
    /// Whole division, so 100 over 3 plays is 33. A count of zero gives 0 instead of an exception.
    /// </summary>
    internal static ulong Mean(ulong sum, int count) => count == 0 ? 0 : sum / (ulong)count;

    private void CountWon(PuzzleSimulateTask task)
    {
        uint score = (uint)task.CurrentScore.score;
        mTotalSuccCount++;
        if (mIsSuccAwardSpecial)
        {
            // A base of 5000 and a final score of 7200 give a bonus of 2200. The comparison keeps
            // the unsigned subtraction from wrapping round when the final score isn't higher.
            CurrentSuccBonusScore = score > CurrentSuccBaseScore ? score - CurrentSuccBaseScore : 0;
            mTotalSuccBonusScore += CurrentSuccBonusScore;
        }
        else
        {
            // Without an award phase the whole score is base score, and the turns haven't been
            // taken yet.
            CurrentSuccBonusScore = 0;
            CurrentSuccBaseScore = score;
            mTotalSuccBaseScore += score;
            TakeTurns(task);
        }
        int turns = CurrentPerformMove + CurrentPerformBomb;
        mTotalSuccUsedTurns += (ulong)turns;
        Widen(ref mMinSuccUsedTurns, ref mMaxSuccUsedTurns, turns);
        Widen(ref mMinSuccTotalScore, ref mMaxSuccTotalScore, (int)score);
        // What is left of the turn limit at the end of the won play.
        CurrentSuccRemainTurns = task.CurrentLimit;
        mTotalSuccRemainTurns += task.CurrentLimit;
    }

    private void CountLost(PuzzleSimulateTask task)
    {
        mTotalFailedCount++;
        TakeTurns(task);
        CurrentFailedBaseScore = (uint)task.CurrentScore.score;
        mTotalFailedScore += CurrentFailedBaseScore;
        // Counts only levels that OnStageStart entered from the map; a loss on another level still
        // counts in the totals.
        if (task.CurrentPhaseBoard is { } board && mTotalFailedPhases.ContainsKey(board.CurrentLevel.id))
            mTotalFailedPhases[board.CurrentLevel.id]++;
        // The row of a raw log shows this number; 0 means that the play wasn't lost by reshuffles.
        if (task.ContinueRegenCount >= task.Config.mRegenLimitCount)
            mCurrentStageLimitedRegen = task.ContinueRegenCount;
        CurrentSuccBonusScore = 0;
        CurrentSuccRemainTurns = 0;
    }

    private void TakeTurns(PuzzleSimulateTask task)
    {
        CurrentPerformBomb = task.CurrentPerformBomb;
        // The task's move count is reduced by its bombs, so that their sum doesn't count a bomb
        // twice: 20 moves with 5 bombs become 15 and 5, together 20 turns. More bombs than moves
        // leave 0 moves.
        CurrentPerformMove = Math.Max(0, task.CurrentPerformMove - task.CurrentPerformBomb);
    }

    /// <summary>
    /// Empties what grows during a play. The other Current fields are overwritten when the result
    /// is counted.
    /// </summary>
    private void ClearPlay()
    {
        CurrentUsedSkillCount = 0;
        CurrentMatchedCounts.Clear();
        CurrentRandomColorCounts.Clear();
    }

    /// <summary>
    /// Moves either bound only if the value lies outside: 12 in a range of 15 to 30 makes it 12 to
    /// 30.
    /// </summary>
    private static void Widen(ref int min, ref int max, int value)
    {
        min = Math.Min(min, value);
        max = Math.Max(max, value);
    }
}
