namespace Game.Account;

/// <summary>Help, coupons, gems, and what the game promises its players.</summary>
public sealed class UIOptionSupport : UIOptionPageBase
{
    private const int TEXT_TERMS = 4800224;
    private const int TEXT_PRIVACY = 4800225;
    private const int TEXT_RULES = 4800226;

    public Node? mCoupon;

    /// <summary>Leads to a page of the web, which there may not be.</summary>
    public Node? mNews;
    public Table? mGrid;

    private static string News => GameTableManager.Instance.ContentsConf?.noticeLink ?? "";

    public override void ShowPage(UIOptionPopup option, bool isShow)
    {
        Node.Active = isShow;
        mCoupon.SetActiveSelf(GameSceneManager.Instance.Configuration?.mAppReview != true);
        mNews.SetActiveSelf(News != "");
        mGrid?.Reposition();
    }

    public void OnServiceCenter() => UIManager.Instance.OpenModalWindow<UIServiceCenterPopup>();
    public void OnCoupon() => UIManager.Instance.OpenModalWindow<UICouponPopup>();
    public void OnOfficialTwitter() => App.Device.OpenLink(News);
    public void OnTerms() => UIHousePaper.Open(TEXT_TERMS, UIHousePaper.TERMS);
    public void OnPolicy() => UIHousePaper.Open(TEXT_PRIVACY, UIHousePaper.PRIVACY);
    public void OnManagePolicy() => UIHousePaper.Open(TEXT_RULES, UIHousePaper.RULES);

    public void OnGoodsInformation() => WebManager.Instance.RequestUserAssetSend(reply =>
    {
        if (reply is { success: true, body: RSUserAssetPacketBody gems })
            UIManager.Instance.OpenModalWindow<UIAssetInfoPopup>()?.SetAssetInfo(gems.diamond, gems.paidDiamond);
    });
}
