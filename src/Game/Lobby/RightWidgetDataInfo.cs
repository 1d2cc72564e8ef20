namespace Game.Lobby;

/// <summary>The right column, with the offer of the moment and peace from adverts above the events.</summary>
public sealed class RightWidgetDataInfo : WidgetDataInfoBase
{
    public UIWindowDoor mSpecialOfferWidget = null!;
    public UIWindowDoor mAdRemoveWidget = null!;

    public override void ShowEventData(bool isLeft)
    {
        if (!LocalModeManager.IsLocal)
        {
            SetSpecialOfferWidget();
            SetAdRemoveCondition();
        }
        base.ShowEventData(isLeft);
    }

    public void SetSpecialOfferWidget()
    {
        mSpecialOfferWidget.Node.Active = mSpecialOfferWidget.IsOpen && User.IsAvailableBuySpecialOffer();
        mSpecialOfferWidget.Node.Get<UIEventWidget>()?.SetEndDate(User.GetSpecialOfferInfo().expire);
    }

    /// <summary>Whoever has paid for peace needn't be asked again.</summary>
    public void SetAdRemoveCondition() => mAdRemoveWidget.Node.Active = mAdRemoveWidget.IsOpen
        && User.GetBestStageNormalNum() >= TutorialManager.Instance.mTutorialLobbyOpenStep2 && !InventoryManager.Instance.IsUseAdRemovePeriod();
}
