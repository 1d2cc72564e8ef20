namespace Game.Simulation;

/// <summary>How a stage fared over many simulated plays.</summary>
public sealed class StageRecord
{
    private readonly List<int> scores = [];
    private int left;

    public required int Stage { get; init; }
    public int Plays { get; private set; }
    public int Won { get; private set; }

    /// <summary>How often the helper used the skill, in all plays.</summary>
    public int SkillUses { get; private set; }

    /// <summary>Plays that ended because nothing moved any more.</summary>
    public int Stuck { get; set; }

    /// <summary>Whether it is played against the clock.</summary>
    public bool IsTimed { get; private set; }

    /// <summary>Moves or seconds left over by the plays that were won.</summary>
    public float MeanLeft => Won == 0 ? 0 : (float)left / Won;

    /// <summary>What the won plays scored, the bonus for turns left over included.</summary>
    public IReadOnlyList<int> Scores => scores;

    /// <summary>The lowest score of a win with a third of its moves or seconds left; null without one.</summary>
    public int? LowestBrilliant { get; private set; }

    /// <summary>What its moves were like, if that was asked for.</summary>
    public StageLife? Life { get; init; }

    public void Add(PuzzleSimulateTask task, bool isWon)
    {
        Plays++;
        SkillUses += task.Referee.Skill?.Uses ?? 0;
        Life?.OnEnd(task, isWon);
        if (!isWon)
            return;
        Won++;
        // Moves left over have gone off as fireworks by now.
        IsTimed = task.CurrentStage.limitType == LimitType.Time;
        int spare = IsTimed ? task.CurrentLimit : task.CurrentStage.limitValue + task.GivenLimit - task.MoveCount;
        left += spare;
        scores.Add(task.CurrentScore.score);
        if (spare * 3 >= task.CurrentStage.limitValue)
            LowestBrilliant = Math.Min(LowestBrilliant ?? int.MaxValue, task.CurrentScore.score);
    }
}
