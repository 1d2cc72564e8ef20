namespace Game.Simulation;

/// <summary>The scores that earn a stage's stars: every win earns one, a good one two and a great one three.</summary>
public readonly record struct StarScores(int First, int Second, int Third)
{
    private const int STEP = 100;

    /// <summary>Below the lowest win seen, since a player may be unluckier still.</summary>
    private const float ANY_WIN = 0.8f;
    private const float GOOD_WIN = 0.4f;
    private const float GREAT_WIN = 0.8f;

    /// <summary>Null without a win to go by.</summary>
    public static StarScores? Of(IReadOnlyCollection<int> wins)
    {
        if (wins.Count == 0)
            return null;
        int[] sorted = [.. wins.Order()];
        int first = Round(sorted[0] * ANY_WIN);
        int second = Math.Max(first + STEP, Round(Among(GOOD_WIN)));
        return new StarScores(first, second, Math.Max(second + STEP, Round(Among(GREAT_WIN))));

        int Among(float part) => sorted[(int)(part * sorted.Length)];
    }

    private static int Round(float score) => (int)(score / STEP) * STEP;
}
