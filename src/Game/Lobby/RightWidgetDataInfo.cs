namespace Game.Lobby;

/// <summary>The right column, with the offer of the moment and peace from adverts above the events.</summary>
public sealed class RightWidgetDataInfo : WidgetDataInfoBase
{
    public UISpecialOfferWidget mSpecialOfferWidget = null!;
    public UIAdRemoveWidget mAdRemoveWidget = null!;

    public override void ShowEventData(bool isLeft)
    {
        if (!LocalModeManager.IsLocal)
            SetSpecialOfferWidget();
        SetAdRemoveCondition();
        base.ShowEventData(isLeft);
    }

    public void SetSpecialOfferWidget() => mSpecialOfferWidget.Refresh();

    public void SetAdRemoveCondition()
    {
        mAdRemoveWidget.Node.Active = AdManager.HasInterstitials
            && User.GetBestStageNormalNum() >= TutorialManager.Instance.mTutorialLobbyOpenStep2;
        mAdRemoveWidget.Refresh();
    }
}
