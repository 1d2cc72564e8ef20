namespace Game.Lobby;

/// <summary>The left column, with the star guests of the day above the events.</summary>
public sealed class LeftWidgetDataInfo : WidgetDataInfoBase
{
    public UIEventWidget mLimitWidget = null!;
    public UIEventWidget mDayPass = null!;

    public override void ShowEventData(bool isLeft)
    {
        if (!LocalModeManager.IsLocal)
            mLimitWidget.Node.Active = User.HasSpecialStages;
        mDayPass.Node.Active = User.IsShowEventNotice();
        base.ShowEventData(isLeft);
    }
}
