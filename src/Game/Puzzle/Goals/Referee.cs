using Game.Puzzle.Board;

namespace Game.Puzzle.Goals;

/// <summary>
/// Keeps the books of one play and judges it: what is left, what was scored, whether it is won, and why it was lost.
/// Whoever runs the boards asks it, for a player or without one; it waits for nothing and shows nothing.
/// </summary>
public sealed class Referee
{
    private PuzzleBoardScroller? boards;
    private LimitType limitType;

    public GameState Score { get; } = new();

    /// <summary>Moves or seconds left.</summary>
    public int Limit { get; private set; }

    /// <summary>Moves or seconds that play has used up. What a won stage turns into fireworks doesn't count.</summary>
    public int Used { get; private set; }

    public int Reshuffles { get; private set; }

    /// <summary>Reshuffles since a possible move was last seen.</summary>
    public int ReshufflesInARow { get; private set; }

    public Defeat Defeat { get; private set; }

    /// <summary>Whether a win turns the moves left over into special blocks.</summary>
    public bool AwardsMovesLeft { get; set; } = true;

    /// <summary>The skill of the helper who came along, if any.</summary>
    public SkillCharge? Skill { get; set; }

    public bool IsLimitOut => Limit < 1;

    /// <summary>The score with all that the fireworks still bring.</summary>
    public int FinalScore => Score.score + (EndsInAward ? Enumerable.Range(1, Limit).Sum(BonusOf) : 0);

    /// <summary>Whether the board in play has all that it asks for.</summary>
    public bool IsGoalsComplete => boards?.GetCurPhaseBoard() is { } board && Score.CheckCollectGoalsComplete(board.CurrentLevel);

    /// <summary>Whether the last goal of the last board is reached. Nothing can take the win away then.</summary>
    public bool IsWon => Defeat == Defeat.None && boards?.IsLastPhase() == true && IsGoalsComplete;

    /// <summary>Whether the end of this play is the fireworks of its moves left.</summary>
    public bool EndsInAward => IsWon && AwardsMovesLeft && limitType == LimitType.Moves && !IsLimitOut;

    /// <summary>A play begins with nothing scored and nothing used up.</summary>
    public void Start(PuzzleBoardScroller scroller, LimitType limitedBy, int limit)
    {
        boards = scroller;
        limitType = limitedBy;
        Limit = limit;
        Used = Reshuffles = ReshufflesInARow = 0;
        Defeat = Defeat.None;
        Score.SetBoardScroller(scroller);
    }

    /// <summary>The boards are filled: their goals count from now on.</summary>
    public void TakeGoals()
    {
        Score.Reset();
        Score.InitLevel(boards!);
    }

    /// <summary>An interrupted play goes on.</summary>
    public void Resume(GameState score, int limit, int reshufflesInARow)
    {
        Score.LoadCrashGameStateDataFromCache(score);
        Limit = limit;
        ReshufflesInARow = reshufflesInARow;
    }

    /// <summary>Says what follows, once the board lies still.</summary>
    /// <param name="wasLimitOut">Whether nothing was left when the board began to settle.</param>
    public Ruling Judge(bool wasLimitOut)
    {
        if (IsWon)
            return Ruling.Won;
        if (wasLimitOut)
        {
            Defeat = Defeat.LimitOut;
            return Ruling.LimitOut;
        }
        return IsGoalsComplete ? Ruling.NextBoard : Ruling.PlayOn;
    }

    /// <summary>The board reports a loss. Without a reason of its own something has overrun the player.</summary>
    public void Lose()
    {
        if (Defeat == Defeat.None)
            Defeat = Defeat.Overrun;
    }

    /// <summary>The player has got moves or seconds, and may play on where he had lost.</summary>
    public void Extend(int limit)
    {
        Limit = limit;
        Defeat = Defeat.None;
    }

    /// <summary>Sets what is left, and tells how much of it was played away.</summary>
    /// <param name="isAwarding">The moves go off as fireworks.</param>
    public int SetLimit(int limit, bool isAwarding)
    {
        limit = Math.Max(0, limit);
        int used = isAwarding ? 0 : Math.Max(0, Limit - limit);
        Limit = limit;
        Used += used;
        return used;
    }

    public void AddScore(int score) => Score.score += score;

    /// <summary>Pays for one of the moves left over.</summary>
    /// <param name="turn">Which one of them, from 1.</param>
    public int AddBonus(int turn)
    {
        int bonus = BonusOf(turn);
        AddScore(bonus);
        return bonus;
    }

    /// <summary>Praises the cascade that has just ended, which also earns something.</summary>
    public ComplimentType Praise()
    {
        GameTableManager tables = GameTableManager.Instance;
        ComplimentType praise = tables.GetComplimentTypeByCount(Score.consecutiveMaxCombo);
        if (praise != ComplimentType.None)
            AddScore(tables.GetComplimentTypeByScore(praise));
        return praise;
    }

    /// <summary>Whether a board without a move may be mixed once more. If not, the play is lost.</summary>
    public bool AllowsReshuffle(int mostInARow)
    {
        if (ReshufflesInARow < mostInARow)
            return true;
        Defeat = Defeat.NoMove;
        return false;
    }

    public void CountReshuffle()
    {
        Reshuffles++;
        ReshufflesInARow++;
    }

    /// <summary>The board has a move, or another board comes.</summary>
    public void OnMoveSeen() => ReshufflesInARow = 0;

    private static int BonusOf(int turn) => PuzzleCoreExtensions.CalcStageClearBonusScore(GameTableManager.Instance.SystemConf, turn);
}
