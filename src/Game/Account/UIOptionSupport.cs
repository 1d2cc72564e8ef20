/*
 * Gathers buttons that open other windows, web news or legal texts. ShowPage decides by settings
 * and country which of them are seen, and the handlers only open what belongs to their button. The
 * gem count is the exception: it is asked from the server first, and its window opens when the
 * reply is there.
 */
namespace Game.Account;

/// <summary>Help, coupons, gems, and what the game promises its players.</summary>
public sealed class UIOptionSupport : UIOptionPageBase
{
    /// <summary>
    /// These are the titles. Each handler below pairs one with the matching text id of
    /// UIHousePaper.
    /// </summary>
    private const int TEXT_TERMS = 4800224;
    private const int TEXT_PRIVACY = 4800225;
    private const int TEXT_RULES = 4800226;
    private const int TEXT_PAYMENT_LAW = 4800227;
    private const int TEXT_COMMERCE_LAW = 4800228;
    private const int TEXT_PAID_GEMS = 4800229;

    public Node? mCoupon;

    /// <summary>Leads to a page of the web, which there may not be.</summary>
    public Node? mNews;

    /// <summary>The rules. In Japan they make way for what its laws want to be told.</summary>
    public Node? mBtnManage;
    public Node? mLaws;
    public Table? mGrid;

    /// <summary>
    /// Empty when there are no settings or no link, and ShowPage then hides the button.
    /// </summary>
    private static string News => GameTableManager.Instance.ContentsConf?.noticeLink ?? "";

    public override void ShowPage(UIOptionPopup option, bool isShow)
    {
        Node.Active = isShow;
        // Compared with true, so the button also stays when there is no configuration.
        mCoupon.SetActiveSelf(GameSceneManager.Instance.Configuration?.mAppReview != true);
        mNews.SetActiveSelf(News != "");
        bool isJapan = UITermsOfServicePopup.GetCountryCode() == "jp";
        mBtnManage.SetActiveSelf(!isJapan);
        mLaws.SetActiveSelf(isJapan);
        // Comes last, so that the grid is laid out with the buttons now visible.
        mGrid?.Reposition();
    }

    public void OnServiceCenter() => UIManager.Instance.OpenModalWindow<UIServiceCenterPopup>();
    public void OnHelp() => UIManager.Instance.OpenModalWindow<UITutorialList>();
    public void OnCoupon() => UIManager.Instance.OpenModalWindow<UICouponPopup>();
    public void OnOfficialTwitter() => App.Device.OpenLink(News);
    public void OnTerms() => UIHousePaper.Open(TEXT_TERMS, UIHousePaper.TERMS);
    public void OnPolicy() => UIHousePaper.Open(TEXT_PRIVACY, UIHousePaper.PRIVACY);
    public void OnManagePolicy() => UIHousePaper.Open(TEXT_RULES, UIHousePaper.RULES);
    public void OnMoneyLaw() => UIHousePaper.Open(TEXT_PAYMENT_LAW, UIHousePaper.PAYMENT_LAW);
    public void OnSpecificCommerceLaw() => UIHousePaper.Open(TEXT_COMMERCE_LAW, UIHousePaper.COMMERCE_LAW);
    public void OnServiceCurrency() => UIHousePaper.Open(TEXT_PAID_GEMS, UIHousePaper.PAID_GEMS);

    public void OnGoodsInformation() => WebManager.Instance.RequestUserAssetSend(reply =>
    {
        // The first number holds all gems and the second the bought ones, for the window subtracts
        // them: 100 and 30 show as 70 free and 30 paid. A failed reply or another body opens
        // nothing.
        if (reply is { success: true, body: RSUserAssetPacketBody gems })
            UIManager.Instance.OpenModalWindow<UIAssetInfoPopup>()?.SetAssetInfo(gems.diamond, gems.paidDiamond);
    });
}
