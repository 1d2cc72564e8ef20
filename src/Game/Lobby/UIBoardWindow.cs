namespace Game.Lobby;

/// <summary>The notice board: pictures of what is on, each of which leads there.</summary>
[Window(30020)]
public sealed class UIBoardWindow : UIClosableWindow, IDayWindow
{
    private const string COUPON = "bn_coupon";

    // What a tap on a banner does.
    private const short WEB_VIEW = 0;
    private const short BROWSER = 1;
    private const short SHORTCUT = 2;
    private const short STORE = 3;

    public UIListView mBoardList = null!;

    private List<BannerData> mBannerData = [];

    public override bool HasBanner => true;

    /// <summary>Whether anything hangs on the board.</summary>
    public static bool HasNews => NewsOf(UserManager.Instance).Count > 0;

    /// <summary>Whether something has ended since the town told what hangs there. Something else may have begun.</summary>
    public static bool IsOfYesterday => UserManager.Instance.mArrayBannerData?.Any(banner => banner.end < ServerClock.Seconds) == true;

    public override void SetInfo(IUIInfoData? data)
    {
        base.SetInfo(data);
        mBannerData = NewsOf(UserManager.Instance);
        mBoardList.SetItemCount(mBannerData.Count, UIListView.ItemInitType.Reset);
    }

    /// <summary>The new day doesn't begin with it once more.</summary>
    public void ShowNewDay()
    {
        UserManager.Instance.IsTodayFirstLogin();
        ShowAnew();
    }

    public void OnClickAcion(BannerData banner)
    {
        string link = banner.action == STORE ? banner.linkKr : GetOpenURL(banner);
        switch (banner.action)
        {
            case SHORTCUT:
                Close();
                UIUtils.ShortcutsUI(link);
                break;
            case WEB_VIEW or BROWSER or STORE when link != "":
                bool isPersonal = banner is { action: WEB_VIEW, name: COUPON };
                App.Device.OpenLink(isPersonal ? $"{link}?name={UIUtils.GetURLEncoding(UserManager.Instance.GetUserName())}" : link);
                break;
        }
    }

    public override bool IsKeyEscapeExcute() => true;

    protected override void OnCreated()
    {
        base.OnCreated();
        mBoardList.OnUpdateItem = OnScrollUpdateItem;
        mBoardList.Init();
    }

    private static string GetOpenURL(BannerData banner) =>
        UIScrollItemBoard.OfLanguage(banner.linkKr, banner.linkJp, banner.linkEn);

    /// <summary>What leads to a window that there isn't, or to films that were seen, doesn't hang here.</summary>
    private static List<BannerData> NewsOf(UserManager user) => user.GetSortBannerData().FindAll(banner =>
        banner.action != SHORTCUT || (Enum.TryParse(GetOpenURL(banner), out Shortcuts shortcut) && UIUtils.HasShortcut(shortcut)
            && (shortcut != Shortcuts.FILMS || MoviePlayerManager.IsExistNewOva(0))));

    private void OnScrollUpdateItem(int index, Node row)
    {
        if (index >= 0 && index < mBannerData.Count)
            row.Get<UIScrollItemBoard>()?.SetInfo(index, mBannerData[index], OnClickAcion);
    }
}
