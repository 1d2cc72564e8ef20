namespace Game.Account;

/// <summary>Everything that a player can set or ask, on three pages.</summary>
[Window(30000)]
public sealed partial class UIOptionPopup : UIBaseWindow
{
    public enum OPtionTab
    {
        NONE,
        ACCOUNT,
        SETTING,
        SUPPORT,
    }

    /// <summary>One for each page, in their order.</summary>
    public Toggle[] mTogglesArray = [];
    public UIOptionPageBase[] mPageArray = [];

    /// <summary>Something waits on the first page.</summary>
    public Node? mBadge;

    private OPtionTab mTab;

    /// <summary>Whether the server was asked for the player's other ways in since the window opened.</summary>
    public bool mIsRequestedPlatformInfo { get; set; }

    public override void SetInfo(IUIInfoData? data)
    {
        BadgetRefresh();
        // It keeps its page, but what stands there may be old.
        if (mTab == OPtionTab.NONE)
            TabChange(OPtionTab.ACCOUNT);
        else
            ShowPages();
        base.SetInfo(data);
    }

    public void TabChange(OPtionTab tab)
    {
        if (tab != mTab && mTogglesArray.ElementAtOrDefault((int)tab - 1) is { } toggle)
            toggle.On = true;
    }

    public void OnToggleClick(Toggle toggle)
    {
        if (!toggle.On)
            return;
        mTab = (OPtionTab)(Array.IndexOf(mTogglesArray, toggle) + 1);
        ShowPages();
    }

    public void BadgetRefresh() => mBadge.SetActiveSelf(
        UserManager.Instance.IsNickNameChangeFree()
        || (AuthenticationManager.Instance is { IsCheckedLinks: true } accounts && !accounts.IsConnectedPlatform()));

    public void OnClose()
    {
        foreach (UIOptionPageBase page in mPageArray)
            page.OnCloseProcess();
        Close();
    }

    public override bool OnKeyEscapeExcute()
    {
        if (mPageArray.ElementAtOrDefault((int)mTab - 1)?.OnKeyEscapeExcute() != true)
            OnClose();
        return true;
    }

    public override bool IsKeyEscapeExcute() => true;

    public override void InActive()
    {
        mIsRequestedPlatformInfo = false;
        base.InActive();
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        foreach (Toggle toggle in mTogglesArray)
            toggle.Changed.Add(() => OnToggleClick(toggle));
    }

    private void ShowPages()
    {
        for (int i = 0; i < mPageArray.Length; i++)
            mPageArray[i].ShowPage(this, (int)mTab == i + 1);
    }
}
