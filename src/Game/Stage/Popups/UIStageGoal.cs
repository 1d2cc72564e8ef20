namespace Game.Stage.Popups;

/// <summary>What a stage asks for, as an icon and a number. Where nobody knows the number there is the icon alone.</summary>
public sealed class UIStageGoal : Component
{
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
    }
}
