namespace Game.Stage.Popups;

/// <summary>What a stage asks for, as an icon and a number. Where nobody knows the number there is the icon alone.</summary>
public sealed class UIStageGoal : Component
{
    /// <summary>So many goals have room in wide cards.</summary>
    private const int WIDE = 3;
    private const float WIDE_CARD = 266;
    private const float NARROW_CARD = 200;

    /// <summary>What a card needs besides its icon and its number.</summary>
    private const float MARGIN = 66;

    [Required]
    public Sprite? mIcon;
    public Label? mCount;
    public Table? mLabelTabel;

    /// <summary>Shows each of the goals on a card of its own, as far as there are cards.</summary>
    public static void Show(UIStageGoal[] cards, IReadOnlyCollection<UIWindowStageReady.GoalCondition> goals)
    {
        foreach (UIStageGoal spare in cards.Skip(goals.Count))
            spare.Node.Active = false;
        foreach (var (card, goal) in cards.Zip(goals))
        {
            card.SetInfo(goal);
            card.Widen(goals.Count > WIDE ? NARROW_CARD : WIDE_CARD);
        }
    }

    private void SetInfo(UIWindowStageReady.GoalCondition condition)
    {
        Node.Active = true;
        mIcon?.Image = condition.mIconName;
        mCount.SetText(UIUtils.GetCountComma(condition.mCount));
        mCount.SetActiveSelf(condition.mCount > 0);
        mLabelTabel?.Reposition();
    }

    /// <summary>A score is a long number.</summary>
    private void Widen(float least)
    {
        float number = mCount is { Node.Active: true } ? mCount.Size.X : 0;
        if (Node.Get<Widget>() is { } card)
            card.Size = card.Size with { X = Math.Max(least, mIcon!.Size.X + number + MARGIN) };
    }
}
