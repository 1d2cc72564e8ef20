namespace Game.Friends;

/// <summary>The player's friends: those he has, those who ask, and those whom he could ask. A fourth page parts them.</summary>
[Window(30014)]
public sealed class UIWindowFriend : UIClosableWindow, IDayWindow
{
    public enum FriendTab
    {
        List,
        Invitation,
        Add,
        Management,
    }

    /// <summary>One for each page but the last, which has a button on the first.</summary>
    public Toggle[] mFriendTab = [];
    public UIFriendPage[] mListObjects = [];
    public Node mParentTab = null!;

    /// <summary>Something new waits on the page of friends, or of those who ask.</summary>
    public Node mNewFriend = null!;
    public Node mNewInvite = null!;

    public FriendTab mTabType { get; private set; }

    public override bool HasBanner => true;

    private UIFriendPage Page => mListObjects[(int)mTabType];

    public override void SetInfo(IUIInfoData? data)
    {
        base.SetInfo(data);
        OnTabClick(FriendTab.List);
    }

    /// <summary>Hearts can be sent again, and those that weren't taken are gone.</summary>
    public void ShowNewDay() => WebManager.Instance.RequestFriendAll(responseCallback: null);

    public void OnManagementClick() => OnTabClick(FriendTab.Management);
    public void OnCloseManagement() => OnTabClick(FriendTab.List);

    /// <summary>Whoever parts from friends goes back to them first.</summary>
    public override void OnClose()
    {
        if (mTabType == FriendTab.Management)
        {
            OnCloseManagement();
            return;
        }
        Page.Leave();
        Close();
    }

    public override bool IsKeyEscapeExcute() => true;

    protected override void OnCreated()
    {
        base.OnCreated();
        foreach (Toggle toggle in mFriendTab)
            toggle.Changed.Add(() =>
            {
                if (toggle.On)
                    TurnTo((FriendTab)Array.IndexOf(mFriendTab, toggle));
            });
    }

    protected override void OnShown()
    {
        base.OnShown();
        Own(UIEvent.AddEvent<EventFriendBadge>(_ => Draw()));
    }

    /// <summary>Others may have asked, answered or sent something since the window was opened.</summary>
    private void TurnTo(FriendTab tab)
    {
        OnTabClick(tab);
        if (tab != FriendTab.Add)
            WebManager.Instance.RequestFriendAll(responseCallback: null);
    }

    private void OnTabClick(FriendTab tab)
    {
        if (tab != mTabType)
            Page.Leave();
        mTabType = tab;
        mFriendTab.ElementAtOrDefault((int)tab)?.Show(true);
        mParentTab.Active = tab != FriendTab.Management;
        for (int i = 0; i < mListObjects.Length; i++)
            mListObjects[i].Node.Active = i == (int)tab;
        ShowTabBadges();
        Page.Open();
    }

    private void Draw()
    {
        ShowTabBadges();
        Page.Draw();
    }

    /// <summary>What is new on the open page can be seen there.</summary>
    private void ShowTabBadges()
    {
        mNewFriend.Active = mTabType != FriendTab.List && FriendManager.Instance.IsExistNewFriend();
        mNewInvite.Active = mTabType != FriendTab.Invitation && FriendManager.Instance.IsExistNewInvite();
    }
}
