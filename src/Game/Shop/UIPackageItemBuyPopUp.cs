namespace Game.Shop;

/// <summary>Sells the pack of an event: each weekend's, or one that helps after a defeat.</summary>
[Window(30103)]
public sealed class UIPackageItemBuyPopUp : UIPackageOffer
{
    [TextId]
    private static readonly Dictionary<LimitedEvent, int> Titles = new()
    { [LimitedEvent.DONOTGIVEUP] = 1019196, [LimitedEvent.WEEKLYPACKAGE] = 950706 };

    public Label? mTitle;
    public Sprite? mPicture;

    private EventData? mEventData;
    private Action? mExitClick;

    private LimitedEvent Kind => mEventData?.name.ToEnum<LimitedEvent>() ?? LimitedEvent.NONE;

    /// <param name="exit">Runs when the player leaves without buying.</param>
    public void SetPackageItem(EventData? eventData, int packageItemIndex, Action? exit)
    {
        (mEventData, mExitClick) = (eventData, exit);
        if (Titles.TryGetValue(Kind, out int title))
            mTitle.SetText(GameTableManager.GetText(title));
        mPicture.SetSprite(GameTableManager.GetNullableData<PackageTable>(packageItemIndex)?.shopImg);
        ShowPack(packageItemIndex);
    }

    public override void OnClose()
    {
        if (mIsClose)
            return;
        Close();
        Once.Call(ref mExitClick);
    }

    protected override void BuyPaidCallback(RSCallBackData data)
    {
        if (data.success && mEventData is { id: var id })
        {
            if (Kind == LimitedEvent.DONOTGIVEUP)
                UserManager.Instance.SetDoNotGiveUpReward(id);
            else if (Kind == LimitedEvent.WEEKLYPACKAGE)
                UserManager.Instance.SetWeeklyPackageReward(id);
            UIEvent.Invoke<EventBadgeRefresh>();
        }
        base.BuyPaidCallback(data);
    }
}
