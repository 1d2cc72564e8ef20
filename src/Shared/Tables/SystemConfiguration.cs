namespace Shared.Tables;

/// <summary>Settings of the board and the stage.</summary>
public sealed class SystemConfiguration
{
    /// <summary>The last stage that the developers' console goes to.</summary>
    public int maxStageLv;

    /// <summary>Coins for each move or second that a win leaves over.</summary>
    public int fomulaGold;

    /// <summary>Share of the pieces that a rainbow turns into specials.</summary>
    public float rainbowSpecialBlocksRatio;

    /// <summary>Cell size as the phases count it.</summary>
    public int puzzleBlockSize;

    /// <summary>Cells in a row; with the next one it tells how far apart two boards lie.</summary>
    public int puzzleMaxWidth;

    /// <summary>Gap between two phases.</summary>
    public int puzzlePhaseDistance;

    /// <summary>Most pieces that a rainbow turns into specials.</summary>
    public int rainbowSpecialBlocksCount;

    /// <summary>What they may become.</summary>
    public int[]? rainbowSpecialBlocksMatchs;

    /// <summary>What the moves left over put on the board; 0 puts nothing.</summary>
    public int[]? awardSpecialBlocks;

    /// <summary>Matches in a row for each compliment, from Good to Awesome.</summary>
    public int[]? complimentComboCounts;

    /// <summary>Points for each of them.</summary>
    public int[]? complimentComboScores;

    /// <summary>Percent of the limit above which the helper is cheerful.</summary>
    public int miravoTurnA;

    /// <summary>Percent of the limit below which the helper worries.</summary>
    public int miravoTurnB;

    /// <summary>Each further move left over is worth this much more.</summary>
    public float awardRatioRevise;

    /// <summary>Points for the first move left over.</summary>
    public float awardBonusScore;

    /// <summary>Seconds that a skill gives for a move.</summary>
    public int exchangeTime;

    /// <summary>Reshuffles in a row before a stage is lost.</summary>
    public int regenLimitCount;

    /// <summary>First and last stage of the main road.</summary>
    [RefersTo<NormalStageTable>] public int[]? mainStageRange;

    /// <summary>Most charges in a stage, kind of goods, price, and how much dearer each further one is.</summary>
    public int[]? skillCharge;

    /// <summary>Further defeats for each step of the bonus.</summary>
    public int contsDefeatsCnt;

    /// <summary>Defeats in a row from which one colour comes more often.</summary>
    public int contsDefeatsCntRange;

    /// <summary>Weight of a step, and the most there can be.</summary>
    public int[]? contsDefeatsBonusProb;

    /// <summary>How often a day an advert after a win brings coins; 0 for always.</summary>
    public int clearADDailyCnt;

    /// <summary>Coins for it.</summary>
    public int clearADGold;

    /// <summary>Nothing reads it.</summary>
    public float staminaRegen, fomulaLink, fomulaResult1, fomulaResult2;

    /// <summary>Nothing reads it.</summary>
    public int puzzleMaxHeight, awardSpecialTimeNumber;
}
