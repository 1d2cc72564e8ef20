/*
 * Shows the page of members or the page of applicants, never both. SetInfo starts on the members,
 * and ChangeTab tells each toggle and page whether it is the chosen one. The page of applicants
 * calls RefreshBadge whenever it reads its list again. Marks on members are cleared on opening and
 * in OnClose, so that none is carried over.
 */
namespace Game.Guilds;

/// <summary>The leader's lists: one of the members, one of those who would like to be.</summary>
[Window(30079)]
public sealed class UIGuildManagementPopup : UIGuildLeaderWindow
{
    /// <summary>Tabs, their badges and pages have this order, from the first on.</summary>
    public enum GuildManagementTab
    {
        NONE,
        MEMBER,
        JOINWAIT,
    }

    public UICustomToggleObject[] mTabToggles = [];
    public Node[] mTabBadge = [];
    public UIGuildPageBase[] mTabPage = [];

    private GuildManagementTab mTabIndex;

    public override void SetInfo(IUIInfoData? data)
    {
        base.SetInfo(data);
        GuildManager.Instance.ClearMyGuildMarkingMember();
        // NONE differs from both real tabs, so ChangeTab can't return early and the members are
        // read anew on a second opening too.
        mTabIndex = GuildManagementTab.NONE;
        ChangeTab(GuildManagementTab.MEMBER);
        RefreshBadge();
    }

    public void OnMemberTab() => ChangeTab(GuildManagementTab.MEMBER);
    public void OnJoinWaitTab() => ChangeTab(GuildManagementTab.JOINWAIT);

    /// <summary>
    /// Tabs count from 1 and the array from 0: JOINWAIT is 2, its badge stands at 1.
    /// </summary>
    public void RefreshBadge() =>
        mTabBadge[(int)GuildManagementTab.JOINWAIT - 1].Active = GuildManager.Instance.IsExistMyGuildJoinWaitMember();

    public override void OnClose()
    {
        Close();
        GuildManager.Instance.ClearMyGuildMarkingMember();
    }

    public override bool IsKeyEscapeExcute() => true;

    private void ChangeTab(GuildManagementTab tab)
    {
        if (tab == mTabIndex)
            return;
        mTabIndex = tab;
        for (int i = 0; i < mTabPage.Length; i++)
        {
            mTabToggles[i].SetToggleActive(i + 1 == (int)tab);
            mTabPage[i].ShowPage(i + 1 == (int)tab);
        }
    }
}
