namespace Shared.Rules;

/// <summary>What a won stage is worth.</summary>
public static class StagePay
{
    /// <summary>A stage can't be played better.</summary>
    public const short ALL_STARS = 3;

    /// <summary>The stars for a score: as many as the place of the highest threshold that it reaches.</summary>
    public static short Grade(int[]? starScores, int score) =>
        (short)(Array.FindLastIndex(starScores ?? [], needed => score >= needed) + 1);

    /// <summary>Coins for the moves that were left. There can't be more than the stage gave.</summary>
    public static int Moves(StageTableBase stage, int left, int goldPerMove) => Math.Clamp(left, 0, stage.limitValue) * goldPerMove;

    /// <summary>The stars that weren't earned on the stage before.</summary>
    public static short NewStars(short grade, short recorded) => (short)Math.Max(0, grade - recorded);

    /// <summary>The stage's own coins and those for each new star. A hard stage always counts its stars from the first.</summary>
    /// <param name="recorded">The stars that were earned on the stage before.</param>
    public static int Gold(StageTableBase stage, short recorded, short newStars)
    {
        var (starGold, first) = stage switch
        {
            NormalStageTable normal => (normal.starGold, recorded),
            HardStageTable hard => (hard.starGold, 0),
            _ => (null, 0),
        };
        return stage.gold + (starGold ?? []).Skip(first).Take(newStars).Sum();
    }
}
