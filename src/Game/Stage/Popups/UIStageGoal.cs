namespace Game.Stage.Popups;

/// <summary>What a stage asks for, as an icon and a number. Where nobody knows the number there is the icon alone.</summary>
public sealed class UIStageGoal : Component
{
    private const float EDGE = 16;

    [Required]
    public Sprite? mIcon;
    public Label? mCount;
    public Table? mLabelTabel;

    public void SetInfo(UIWindowStageReady.GoalCondition condition)
    {
        Node.Active = true;
        mIcon?.Image = condition.mIconName;
        mCount.SetText(UIUtils.GetCountComma(condition.mCount));
        mCount.SetActiveSelf(condition.mCount > 0);
        mLabelTabel?.Reposition();
        FitIn();
    }

    /// <summary>A score to reach is longer than any count.</summary>
    private void FitIn()
    {
        if (mLabelTabel is not { } row || Node.Get<Sprite>() is not { } card)
            return;
        float width = row.Node.WidgetBounds().Width;
        row.Node.Scale = Vector2.One * Math.Min(1, (card.Size.X - 2 * EDGE) / Math.Max(1, width));
    }
}
