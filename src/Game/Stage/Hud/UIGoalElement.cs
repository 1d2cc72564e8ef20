using Game.Puzzle.Board;
using Game.Puzzle.Goals;

namespace Game.Stage.Hud;

/// <summary>One goal: what is to be collected and how many more.</summary>
public sealed class UIGoalElement : Component, IGoalElement
{
    private const int TEXT_ALL = 1290002;
    private const string SCORE_PICTURE = "icon_trophy";

    /// <summary>A score has so many more figures than a count of pieces.</summary>
    private const float SCORE_WIDTH = 1.7f;
    private const BlockSubType WITHOUT_COUNT = BlockSubType.Generator;

    [Required]
    public Sprite? image;
    public Node? checkImage;
    public Node? crossImage;

    /// <summary>A cell below the picture, as on the board: what covers pieces can be seen through.</summary>
    public Node? plate;
    public Label? amountText;

    /// <summary>Answer a piece that arrives.</summary>
    public Motion? bump;
    public Node? sparks;

    private int collectAmount;
    private int currentAmount;
    private int shownAmount;

    /// <summary>Collected pieces that are still on their way. They count on the board at once, but here when they land.</summary>
    private int flying;
    private bool isReached;

    public bool IsCompleted { get; private set; }
    public Goal? CurrentGoal { get; private set; }

    /// <summary>How many more are wanted; of what spreads, how many there are.</summary>
    public int Missing => isReached ? 0 : collectAmount - currentAmount;

    /// <summary>Shows these goals in a table, in place of what it showed before.</summary>
    public static void FillTable(Table? table, List<CollectBlockGoal> goals, string template)
    {
        if (table == null)
            return;
        foreach (Node old in table.Node.Children.ToArray())
            old.Destroy();
        foreach (Goal goal in goals.Concat<Goal>(PuzzleStageManager.Instance.GetScoreGoals()))
            SceneObjectFactory.CreateObject(template, bundle: true, table.Node)?.Get<UIGoalElement>()?.Fill(goal);
    }

    public void Fill(Goal goal)
    {
        CurrentGoal = goal;
        image?.Image = "";
        if (goal is ReachScoreGoal { score: var score })
        {
            image?.Image = SCORE_PICTURE;
            collectAmount = shownAmount = score;
            amountText.SetText(UIUtils.GetCountComma(score));
            // Too long for the corner of the picture.
            amountText?.Node.Position *= Vector2.UnitY;
            if (Node.Get<Area>() is { } room)
                room.Size *= new Vector2(SCORE_WIDTH, 1);
            return;
        }
        if (goal is not CollectBlockGoal collect || GameTableManager.Instance.GetBlockData(collect.collect) is not { } block)
            return;
        image?.Image = Path.GetFileNameWithoutExtension(block.icon);
        plate.SetActiveSelf(block.layer == TileLayer.Upper);
        collectAmount = shownAmount = collect.totalCount;
        amountText.SetText(goal is DestroyAllProliferationGoal ? GameTableManager.GetText(TEXT_ALL)
            : block.sub == WITHOUT_COUNT ? ""
            : $"{collectAmount}");
    }

    public void UpdateGoal(GameState state)
    {
        if (isReached)
            return;
        if (CurrentGoal is ReachScoreGoal score)
        {
            currentAmount = Math.Min(state.score, score.score);
            isReached = score.IsComplete(state);
        }
        if (CurrentGoal is not CollectBlockGoal goal)
            return;
        if (goal is DestroyAllProliferationGoal)
        {
            if (!state.IsGoneEverywhere(goal.collect))
                return;
            isReached = true;
        }
        else
        {
            int collected = state.GetTotalCollectBlockAmount(goal.collect, goal.isBase);
            if (collected == 0 || collected == currentAmount)
                return;
            currentAmount = Math.Min(collected, collectAmount);
            isReached = currentAmount == collectAmount;
        }
        UIEvent.SendExpression(ExpressionAni.PROGRESS);
    }

    public void SetCollectAmount(int collectCount)
    {
        collectAmount = shownAmount = collectCount;
        if (CurrentGoal is not DestroyAllProliferationGoal)
            amountText.SetText(UIUtils.GetCountComma(collectCount));
    }

    public void SetCompletedTick(bool completed)
    {
        IsCompleted = completed;
        amountText.SetActiveSelf(false);
        (completed ? checkImage : crossImage).SetActiveSelf(true);
    }

    public bool IsGoalCollect(int collect) => CurrentGoal is CollectBlockGoal goal && goal.collect == collect;
    public Vector2 GetGoalPosition() => image?.Node.WorldPosition ?? Vector2.Zero;

    /// <summary>A collected piece sets out for the goal.</summary>
    public void Expect() => flying++;

    /// <summary>It is there.</summary>
    public void Land()
    {
        flying--;
        Rejoice();
    }

    public void Rejoice()
    {
        bump?.Restart();
        sparks.SetActiveSelf(false);
        sparks.SetActiveSelf(true);
    }

    // A piece counts before it sets out, so the frame has to be over before both are known.
    protected override void OnLateFrame()
    {
        int left = Math.Min(shownAmount, collectAmount - currentAmount + flying);
        if (left != shownAmount && CurrentGoal is not DestroyAllProliferationGoal)
            amountText.SetText(UIUtils.GetCountComma(left));
        shownAmount = left;
        if (!isReached || IsCompleted || flying > 0)
            return;
        SetCompletedTick(true);
        SoundManager.Instance.PlaySound(SoundManager.mReachedGoalSound);
    }
}
