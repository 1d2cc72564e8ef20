namespace Game.Lobby;

/// <summary>The left column, with the star guests of the day above the events.</summary>
public sealed class LeftWidgetDataInfo : WidgetDataInfoBase
{
    public Node mLimitWidget = null!;
    public Node mDayPass = null!;

    public override void ShowEventData(bool isLeft)
    {
        if (!LocalModeManager.IsLocal)
            mLimitWidget.Active = User.HasSpecialStages;
        mDayPass.Active = User.IsShowEventNotice();
        base.ShowEventData(isLeft);
    }
}
