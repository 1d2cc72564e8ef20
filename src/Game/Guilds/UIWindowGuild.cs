/*
 * Offers the tabs whose pages suit the player and shows one page at a time. SetInfo and a guild
 * refresh go through InitTab, which lays out the tabs and settles on one; a tap goes through
 * OnTab. Both lead to ChangeTab, which skips the tab already shown unless mForceRefresh is set,
 * and then to ShowTab, which tells each page whether it is seen. Toggles, badges and pages must
 * keep one order, with tab n at index n - 1.
 */
namespace Game.Guilds;

/// <summary>All about guilds, on a page for each tab.</summary>
[Window(30073)]
public sealed partial class UIWindowGuild : UIBaseWindow
{
    /// <summary>Tabs, their badges and pages have this order, from the first on.</summary>
    public enum GuildTab
    {
        NONE,
        RECOMMEND,
        GUILDRAID,
        MYGUILD,
        RANKING,
    }

    private const int TEXT_GUILD = 4800705;
    private const int TEXT_GUILDS = 4802905;

    /// <summary>All tabs together, with what lies between them.</summary>
    private const float TABS_WIDTH = 876;

    public Table mTabTable = null!;
    public UICustomToggleObject[] mTabToggles = [];
    public Node[] mTabBadge = [];
    public UIGuildPageBase[] mTabPage = [];
    public UICustomLabel mTitle = null!;

    /// <summary>Somebody waves to whoever has no guild yet.</summary>
    public Node mFlag = null!;

    private GuildTab mTabIndex;

    /// <summary>Whether the window was closed since the tab was last shown.</summary>
    private bool mForceRefresh;

    private static GuildManager Guilds => GuildManager.Instance;

    public override void SetInfo(IUIInfoData? data)
    {
        base.SetInfo(data);
        ShowManagement(false);
        Guilds.ShuffleRecommendGuildData();
        // Without a tab in the data this is -1, which no page has, so InitTab takes the first one
        // offered.
        InitTab((GuildTab)((data as UIIntInfoData)?.mIntVal ?? -1));
    }

    public void OnClose()
    {
        // Lets the next opening fill the page again even when it asks for the tab that was shown
        // last.
        mForceRefresh = true;
        Close();
        UIManager.Instance.LoadHistoryWithoutFadeInOut();
    }

    public override bool OnKeyEscapeExcute()
    {
        if (mManagement.Active)
            ShowManagement(false);
        else
            OnClose();
        return true;
    }

    public override bool IsKeyEscapeExcute() => true;

    protected override void OnCreated()
    {
        base.OnCreated();
        (Guilds.mIsJoinWait, Guilds.mIsExistRaidBoss) = (false, false);
        ShowManagement(false);
        for (int i = 0; i < mTabToggles.Length; i++)
        {
            // The handler needs a variable of its own for each turn; if it captured i, every
            // button would see the value left after the loop.
            GuildTab tab = (GuildTab)(i + 1);
            Own(mTabToggles[i].Node.Get<Button>()!.Clicked.Add(() => OnTab(tab)), forLife: true);
        }
        Own(UIEvent.AddEvent<EventGuildRefresh>(_ => OnGuildRefresh()), forLife: true);
        Own(UIEvent.AddEvent<EventGuildBadgeRefresh>(_ => RefreshBadge()), forLife: true);
    }

    /// <summary>Offers the tabs that suit the player, and goes to the one that is wanted if it is among them.</summary>
    private void InitTab(GuildTab wanted)
    {
        GuildTab[] offered = [.. mTabPage.Index().Where(page => page.Item.IsOffered).Select(page => (GuildTab)(page.Index + 1))];
        for (int i = 0; i < mTabToggles.Length; i++)
        {
            Node tab = mTabToggles[i].Node;
            tab.Active = offered.Contains((GuildTab)(i + 1));
            // The offered tabs share what the gaps leave: three tabs with a gap of 6 get (876 -
            // 12) / 3 = 288 each.
            tab.Get<Area>()!.Size = new Vector2((TABS_WIDTH - (offered.Length - 1) * mTabTable.Gap.X) / offered.Length, tab.Get<Area>()!.Size.Y);
        }
        mTitle.mStringKey = Guilds.IsGuildJoined() ? TEXT_GUILD : TEXT_GUILDS;
        mFlag.Active = !Guilds.IsGuildJoined();
        // A tab that is no longer offered, say after the player has joined or left a guild, gives
        // way to the first that is. At least one page has to be offered for this.
        ChangeTab(offered.Contains(wanted) ? wanted : offered[0]);
        if (Guilds.IsGuildJoined())
            return;
        GuildRequests.TellSentAway();
        TutorialManager.Instance.GuildTutorial();
    }

    private void OnTab(GuildTab tab)
    {
        // Whoever comes back here finds the tab that he left.
        if (mData is UIIntInfoData)
            mData = new UIIntInfoData { mIntVal = (int)tab };
        ShowManagement(false);
        ChangeTab(tab);
    }

    private void ChangeTab(GuildTab tab)
    {
        if (tab == mTabIndex && !mForceRefresh)
            return;
        mTabIndex = tab;
        ShowTab();
    }

    private void ShowTab()
    {
        mForceRefresh = false;
        for (int i = 0; i < mTabToggles.Length; i++)
        {
            mTabToggles[i].SetToggleActive(i + 1 == (int)mTabIndex);
            mTabPage[i].ShowPage(i + 1 == (int)mTabIndex);
        }
        mTabTable.Reposition();
        mButtonGuildChat.Active = mSettingButton.Active = mTabIndex == GuildTab.MYGUILD;
        mButtonCreateGuild.Active = mTabIndex == GuildTab.RECOMMEND && Guilds.MyGuildID == 0;
        RefreshBadge();
    }

    /// <summary>
    /// A page's badge follows its HasNews, so this has to run after anything that changes the news;
    /// ShowTab and the badge event both call it.
    /// </summary>
    private void RefreshBadge()
    {
        for (int i = 0; i < mTabBadge.Length; i++)
            mTabBadge[i].Active = mTabPage[i].HasNews;
        mChatAlarmBadge.Active = Guilds.IsNewGuildChat();
        foreach (Node badge in mSettingAlarmBadge)
            badge.Active = Guilds.IsExistMyGuildJoinWaitMember();
    }

    private void OnGuildRefresh()
    {
        if (!Node.ActiveInTree)
            return;
        // The tab is often the same as before, and ChangeTab would then return and leave the old
        // content on the page.
        mForceRefresh = true;
        InitTab(mTabIndex);
        // An open menu stays open only on its own tab. The call also chooses between the leader's
        // lines and the others' again, as the leader may have changed.
        ShowManagement(mManagement.Active && mTabIndex == GuildTab.MYGUILD);
    }
}
