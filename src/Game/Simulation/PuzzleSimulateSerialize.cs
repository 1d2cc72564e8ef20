/*
 * Turns a task's statistics into CSV: a row for each play in the Raw format, otherwise one summary
 * row for the stage. Initialize has to name the task before OnGameResult can add rows. For each
 * play, OnGameResult must follow the method of the same name in PuzzleSimulateAnalytics, whose
 * Current fields it copies. When the stage is done, OnSerialize writes the file and empties the
 * rows for the next one.
 */
namespace Game.Simulation;

/// <summary>Collects the results of a task and writes them as one CSV file for each stage.</summary>
public sealed class PuzzleSimulateSerialize
{
    // Rules of the match table, as the columns group them.
    private static readonly int[] Plain = [0], Squares = [7], Lines = [4, 5], TShapes = [3, 8], Rainbows = [1, 2];

    /// <summary>
    /// One object serves all summaries; FillSummary sets each of its fields, so nothing remains
    /// from the stage before.
    /// </summary>
    private readonly SummeryData mSummeryData = new();
    private readonly List<RawData> mRawDatas = [];
    private PuzzleSimulateTask? mSimulateTask;

    public void Initialize(PuzzleSimulateTask task) => mSimulateTask = task;
    public void ClearRawData() => mRawDatas.Clear();

    /// <summary>Adds the row of a play that the statistics have counted.</summary>
    public void OnGameResult(short result)
    {
        // Summaries need no rows, since their numbers come from the totals when the file is
        // written.
        if (mSimulateTask is not { } task || task.Config.mLogFormatType != LogForamtType.Raw)
            return;
        PuzzleSimulateAnalytics counted = task.CurrentAnalytics;
        // Copies the numbers now, because the next play overwrites the Current fields and clears
        // the tables of matches and colors.
        mRawDatas.Add(new RawData
        {
            stage = (ushort)task.LastSelectedStage,
            playNumber = (uint)counted.mTotalStageLoopCount,
            success = (byte)result,
            phase = (byte)(task.CurrentScroller?.CurrentPhaseNum ?? 0),
            limitedRegen = (byte)counted.mCurrentStageLimitedRegen,
            allocationTurns = (ushort)task.CurrentProperty.GetStageLimitTurnCount(task.Config),
            usedTurns = (ushort)(counted.CurrentPerformMove + counted.CurrentPerformBomb),
            usedSkills = (ushort)counted.CurrentUsedSkillCount,
            baseScore = result == StageEndData.WON ? counted.CurrentSuccBaseScore : counted.CurrentFailedBaseScore,
            bonusScore = counted.CurrentSuccBonusScore,
            threeMatched = Matches(counted, Plain),
            squareMatched = Matches(counted, Squares),
            stripedMatched = Matches(counted, Lines),
            TShapeMatched = Matches(counted, TShapes),
            rainbowMatched = Matches(counted, Rainbows),
            blueColorCount = Colors(counted, BlockColor.Blue),
            GreenColorCount = Colors(counted, BlockColor.Green),
            OrangeColorCount = Colors(counted, BlockColor.Orange),
            PurpleColorCount = Colors(counted, BlockColor.Purple),
            RedColorCount = Colors(counted, BlockColor.Red),
            YellowColorCount = Colors(counted, BlockColor.Yellow),
            BrownColorCount = Colors(counted, BlockColor.Brown),
            WhiteColorCount = Colors(counted, BlockColor.White),
            BlackColorCount = Colors(counted, BlockColor.Black),
        });
    }

    /// <summary>Writes what was collected for the task's current stage. A failure is logged, and the task goes on.</summary>
    public void OnSerialize(PuzzleSimulateTask task)
    {
        PuzzleSimulatorConfig config = task.Config;
        // Semicolons part the time, because Windows doesn't allow colons in file names.
        string time = TimeProvider.System.GetLocalNow().ToString("yyyy-MM-dd HH;mm;ss");
        // The name starts with format and stage, such as Raw(10001), and the time follows.
        string path = Path.Combine(config.mLogSavePath, $"{config.mLogFormatType}({task.LastSelectedStage}) {time}.csv");
        try
        {
            // Does nothing if the folder exists. It stands inside the try, as does the writer, so
            // that a failure to create the folder, open the file or close it is logged as well.
            Directory.CreateDirectory(config.mLogSavePath);
            using CsvFileWriter writer = new(path);
            if (config.mLogFormatType == LogForamtType.Raw)
            {
                writer.Write(mRawDatas);
            }
            else
            {
                // Filled only now, when the totals include the plays of the stage.
                FillSummary(task);
                writer.Write(mSummeryData);
            }
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            // Only input, output and access errors end here; others go on to the caller.
            Log.Error($"The results can't be written to {path}", error);
        }
        // Reached after a logged failure too, so the rows of this stage never get into the file of
        // the next. Rows that couldn't be written are dropped.
        mRawDatas.Clear();
    }

    private void FillSummary(PuzzleSimulateTask task)
    {
        PuzzleSimulateAnalytics counted = task.CurrentAnalytics;
        // Averages of won plays divide by this and not by all plays: 9000 points from 3 won of 10
        // plays make 3000.
        int won = counted.mTotalSuccCount;
        mSummeryData.stageIndex = (ushort)task.LastSelectedStage;
        mSummeryData.stageAllocationTurns = (ushort)task.CurrentProperty.GetStageLimitTurnCount(task.Config);
        // From seconds to minutes: 90 becomes 1.5.
        mSummeryData.totalPlayTime = counted.mTotalElapsedTime / 60;
        mSummeryData.totalPlayCount = (uint)counted.mTotalStageLoopCount;
        mSummeryData.successPercent = (byte)counted.GetSuccPercent();
        mSummeryData.successTotalUsedTurns = counted.mTotalSuccUsedTurns;
        mSummeryData.successAvgUsedTurns = counted.GetSuccAvgUsedTurns();
        mSummeryData.successTotalScore = counted.GetSuccTotalScore();
        mSummeryData.successBaseScore = counted.mTotalSuccBaseScore;
        mSummeryData.successBonusScore = counted.mTotalSuccBonusScore;
        mSummeryData.successAvgTotalScore = counted.GetSuccAvgTotalScore();
        mSummeryData.successAvgBaseScore = PuzzleSimulateAnalytics.Mean(counted.mTotalSuccBaseScore, won);
        mSummeryData.successAvgBonusScore = PuzzleSimulateAnalytics.Mean(counted.mTotalSuccBonusScore, won);
        mSummeryData.failedAvgScore = counted.GetFailedAvgScore();
    }

    /// <summary>
    /// Adds up the rules that share a column: 3 matches by rule 4 and 2 by rule 5 give 5 for Lines.
    /// A rule that didn't occur adds 0.
    /// </summary>
    private static ushort Matches(PuzzleSimulateAnalytics counted, int[] rules)
    {
        int sum = 0;
        foreach (int rule in rules)
            sum += counted.CurrentMatchedCounts.GetValueOrDefault(rule);
        return (ushort)sum;
    }

    /// <summary>
    /// A color without an entry gives 0.
    /// </summary>
    private static ushort Colors(PuzzleSimulateAnalytics counted, BlockColor color) =>
        counted.CurrentRandomColorCounts.GetValueOrDefault(color);

    /// <summary>One play.</summary>
    public sealed class RawData
    {
        /// <summary>
        /// A ushort column holds up to 65535 and a byte column up to 255. The casts that fill them
        /// shorten the value, so a wider range needs a wider field and a wider cast.
        /// </summary>
        public ushort stage;
        public uint playNumber;
        public byte success;
        public byte phase;
        /// <summary>
        /// The reshuffles in a row that lost the play, otherwise 0.
        /// </summary>
        public byte limitedRegen;
        public ushort allocationTurns;
        /// <summary>
        /// Moves and bombs together, without counting a bomb twice.
        /// </summary>
        public ushort usedTurns;
        public ushort usedSkills;
        /// <summary>
        /// For a won play the score before the bonus, for a lost one the whole score.
        /// </summary>
        public uint baseScore;
        /// <summary>
        /// Always 0 for a lost play, as CountLost resets it.
        /// </summary>
        public uint bonusScore;
        public ushort threeMatched;
        public ushort squareMatched;
        public ushort stripedMatched;
        public ushort TShapeMatched;
        public ushort rainbowMatched;
        public ushort blueColorCount;
        public ushort GreenColorCount;
        public ushort OrangeColorCount;
        public ushort PurpleColorCount;
        public ushort RedColorCount;
        public ushort YellowColorCount;
        public ushort BrownColorCount;
        public ushort WhiteColorCount;
        public ushort BlackColorCount;
    }

    /// <summary>All plays of a stage.</summary>
    public sealed class SummeryData
    {
        public ushort stageIndex;
        public ushort stageAllocationTurns;

        /// <summary>In minutes.</summary>
        public float totalPlayTime;
        public uint totalPlayCount;
        /// <summary>
        /// Fits a byte, since GetSuccPercent stops at 100.
        /// </summary>
        public byte successPercent;
        public ulong successTotalUsedTurns;
        /// <summary>
        /// This and the other averages are whole numbers, cut off by Mean, and 0 when there was no
        /// play to divide by.
        /// </summary>
        public ulong successAvgUsedTurns;
        public ulong successTotalScore;
        public ulong successBaseScore;
        public ulong successBonusScore;
        public ulong successAvgTotalScore;
        public ulong successAvgBaseScore;
        public ulong successAvgBonusScore;
        public ulong failedAvgScore;
    }
}
