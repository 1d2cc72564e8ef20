namespace Game.Stage.Hud;

/// <summary>The place of the helper's skill and of items below the board. Both are still to come.</summary>
public sealed class UIStageScreenHelper : Component
{
    public Node? mHelperInfoGroup;
    public Node? mSkillInfoGroup;
    public Node? mSkillItem;

    /// <summary>Charges bought in this play.</summary>
    public int mSkillChargeCount { get; private set; }

    public void SetHelper(StageModeType mode, StageTableBase stage) => mSkillChargeCount = 0;
    public void SetSkillChargeCount(int count) => mSkillChargeCount = count;

    /// <summary>Follows the board of a stage that begins.</summary>
    public void BoardEventAddListener() { }

    /// <summary>Follows the next board.</summary>
    public void NextBoardEventConnect() { }

    public void HelperInfoGroupShow(bool show) => mHelperInfoGroup.SetActiveSelf(show);
    public void SkillInfoGroupShow(bool show) => mSkillInfoGroup.SetActiveSelf(show);
    public void SkillItemInfoGroupShow(bool show) => mSkillItem.SetActiveSelf(show);
}
