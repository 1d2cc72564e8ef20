namespace Game.Simulation;

/// <summary>The scores that earn a stage's stars: every win earns one, a good one two and a great one three.</summary>
public readonly record struct StarScores(int First, int Second, int Third)
{
    private const int STEP = 100;

    /// <summary>
    /// Far below the lowest win seen. Whoever is new makes few special pieces and wins with the last move, which the automatic
    /// player hardly ever does on an easy board.
    /// </summary>
    private const float ANY_WIN = 0.4f;
    private const float GOOD_WIN = 0.4f;
    private const float GREAT_WIN = 0.8f;

    private const float GOOD_KIND_WIN = 0.15f;
    private const float GREAT_KIND_WIN = 0.5f;

    /// <summary>
    /// A brilliant win is a good one, too, however few points it has brought. Whoever goes straight for the goals bursts fewer
    /// special pieces than the automatic player, and scores so much less.
    /// </summary>
    private const float STRAIGHT_WIN = 0.85f;

    /// <summary>Up to here a brilliant win always earns three stars, and from there on less and less surely.</summary>
    private const int KIND_STAGES = 10;
    private const int EASED_STAGES = 30;
    private const float SURELY = 0.95f;
    private const float TOWARDS_THIRD = 0.8f;

    /// <summary>Null without a win to go by.</summary>
    /// <param name="brilliant">The lowest score of a win with a third of the moves or seconds left; null without one.</param>
    public static StarScores? Of(IReadOnlyCollection<int> wins, int? brilliant) => Of(wins, brilliant, GOOD_WIN, GREAT_WIN);

    /// <summary>
    /// The same where a win alone is worth more than its score: on the hard road, in the challenge, and against the clock, where
    /// whoever is quick has had fewer moves to score with.
    /// </summary>
    public static StarScores? Kindly(IReadOnlyCollection<int> wins, int? brilliant) => Of(wins, brilliant, GOOD_KIND_WIN, GREAT_KIND_WIN);

    private static StarScores? Of(IReadOnlyCollection<int> wins, int? brilliant, float good, float great)
    {
        if (wins.Count == 0)
            return null;
        int[] sorted = [.. wins.Order()];
        int first = Round(sorted[0] * ANY_WIN);
        int second = Math.Max(first + STEP, Round(Math.Min(Among(good), STRAIGHT_WIN * brilliant ?? float.MaxValue)));
        return new StarScores(first, second, Math.Max(second + STEP, Round(Among(great))));

        int Among(float part) => sorted[(int)(part * sorted.Length)];
    }

    /// <summary>
    /// The same for a stage of that number. Whoever is new wins quickly rather than with great moments, and needs the stars
    /// for his first repairs.
    /// </summary>
    /// <param name="brilliant">As above.</param>
    public StarScores For(int number, int? brilliant)
    {
        if (brilliant is not { } lowest || number >= EASED_STAGES)
            return this;
        float strict = Math.Max(0, number - KIND_STAGES) / (float)(EASED_STAGES - KIND_STAGES);
        float kind = Math.Min(Third, lowest * SURELY);
        int third = Math.Max(First + 2 * STEP, Round(kind + (Third - kind) * strict));
        int second = Math.Max(First + STEP, Math.Min(Second, Round(First + (third - First) * TOWARDS_THIRD)));
        return new StarScores(First, second, third);
    }

    private static int Round(float score) => (int)(score / STEP) * STEP;
}
