namespace Game.Simulation;

/// <summary>How a stage fared over many simulated plays.</summary>
public sealed class StageRecord
{
    /// <summary>What a turn takes a player, for stages that are limited by time.</summary>
    private const float SECONDS_PER_TURN = 3.2f;

    private readonly List<int> scores = [];
    private int left;

    public required int Stage { get; init; }
    public int Plays { get; private set; }
    public int Won { get; private set; }

    /// <summary>Plays that ended because nothing moved any more.</summary>
    public int Stuck { get; set; }

    /// <summary>Turns left over by the plays that were won.</summary>
    public float MeanLeft => Won == 0 ? 0 : (float)left / Won;

    /// <summary>What the won plays scored, the bonus for turns left over included.</summary>
    public IReadOnlyList<int> Scores => scores;

    public void Add(PuzzleSimulateTask task, bool isWon)
    {
        Plays++;
        if (!isWon)
            return;
        // Nothing counts time in a simulated play, so the turns tell whether it would have been enough.
        int turns = task.CurrentStage.limitType == LimitType.Time
            ? (int)(task.CurrentStage.limitValue / SECONDS_PER_TURN)
            : task.CurrentStage.limitValue;
        int unused = turns - task.MoveCount;
        if (unused < 0)
            return;
        Won++;
        left += unused;
        scores.Add(task.CurrentScore.score);
    }
}
