namespace Game.Puzzle.Board;

public static class PuzzleCoreExtensions
{
    private const float BONUS_SCORE = 500;
    private const float BONUS_GROWTH = 1.1f;

    /// <summary>The score of the n-th move left over at the end of a stage. Each is worth more than the one before.</summary>
    public static int CalcStageClearBonusScore(SystemConfiguration? systemConf, int turnCount)
    {
        float amount = systemConf is { awardBonusScore: > 0 } ? systemConf.awardBonusScore : BONUS_SCORE;
        float growth = systemConf is { awardRatioRevise: > 0 } ? systemConf.awardRatioRevise : BONUS_GROWTH;
        float score = amount * MathF.Pow(growth, Math.Max(0, turnCount - 1));
        return (int)MathF.Round(score, MidpointRounding.AwayFromZero);
    }
}
