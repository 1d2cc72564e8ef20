namespace Game.Lobby;

/// <summary>The left column, with the star guests of the day above the events.</summary>
public sealed class LeftWidgetDataInfo : WidgetDataInfoBase
{
    public UIWindowDoor mLimitWidget = null!;
    public UIWindowDoor mDayPass = null!;

    public override void ShowEventData(bool isLeft)
    {
        if (!LocalModeManager.IsLocal)
            mLimitWidget.Node.Active = mLimitWidget.IsOpen && User.HasSpecialStages;
        mDayPass.Node.Active = mDayPass.IsOpen && User.IsShowEventNotice();
        base.ShowEventData(isLeft);
    }
}
