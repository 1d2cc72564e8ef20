/*
 * Shows the season's raid ranking as two lists, guilds and players, with the player's own place
 * beside them. ShowPage hides the page and asks the server; the reply makes it visible and
 * InitList fills both lists and both own rows from GuildManager. Switching the mode afterwards
 * just changes what is visible and sends no request.
 */
namespace Game.Guilds.Raids;

/// <summary>Who did most in the season's raids: guilds on one list, players on the other.</summary>
public sealed class UIWindowGuild_Ranking : UIGuildPageBase
{
    /// <summary>
    /// The values serve as indexes into mToggles and mListViews, so a new mode or another order
    /// must be matched in both arrays.
    /// </summary>
    public enum RankMode
    {
        Guild,
        User,
    }

    /// <summary>In the order of the modes.</summary>
    public Toggle[] mToggles = [];
    public UIListView[] mListViews = [];

    /// <summary>The player's own place.</summary>
    public UIScrollItemGuildRankGuild mMyGuildRank = null!;
    public UIScrollItemGuildRankIndividual mMyUserRank = null!;

    /// <summary>Only guilds are paid for their place.</summary>
    public Node mRewardInfoButton = null!;

    /// <summary>
    /// Kept while the page is hidden, so that InitList brings the player back to the list he last
    /// looked at. It begins as Guild, the value 0.
    /// </summary>
    private RankMode mMode;
    private bool misShow;

    private static GuildManager Guilds => GuildManager.Instance;

    public override bool IsOffered => true;

    public override void ShowPage(bool IsShow)
    {
        misShow = IsShow;
        // What the last visit has shown is no news.
        Node.Active = false;
        if (IsShow)
            WebManager.Instance.RequestRaidRankList(Guilds.MyGuildID, _ =>
            {
                // Read when the reply arrives, not when the request was sent, so a page left
                // meanwhile stays hidden.
                Node.Active = misShow;
                InitList();
            });
    }

    public void OnChanageToggle() => OnChanageRankMode(mToggles[(int)RankMode.Guild].On ? RankMode.Guild : RankMode.User);

    public void OnChanageRankMode(RankMode mode)
    {
        mMode = mode;
        for (int i = 0; i < mListViews.Length; i++)
            mListViews[i].Node.Active = i == (int)mode;
        mMyGuildRank.Node.Active = mode == RankMode.Guild;
        mMyUserRank.Node.Active = mode == RankMode.User;
        mRewardInfoButton.Active = mode == RankMode.Guild;
    }

    public void OnClickGuildRaidRewardInfo() => UIManager.Instance.OpenModalWindow<UIGuildRaidRankingRewardInfoPopup>();

    protected override void OnCreated()
    {
        mListViews[(int)RankMode.Guild].OnUpdateItem = (index, row) =>
        {
            if (Guilds.mGuildRankList.IsInOfRange(index))
                row.Get<UIScrollItemGuildRankGuild>(Search.Below)?.SetInfo(Guilds.mGuildRankList[index]);
        };
        mListViews[(int)RankMode.User].OnUpdateItem = (index, row) =>
        {
            if (Guilds.mUserRankList.IsInOfRange(index))
                row.Get<UIScrollItemGuildRankIndividual>(Search.Below)?.SetInfo(Guilds.mUserRankList[index]);
        };
        foreach (UIListView list in mListViews)
            list.Init();
    }

    private void InitList()
    {
        mListViews[(int)RankMode.Guild].SetItemCount(Guilds.mGuildRankList.Count, UIListView.ItemInitType.Reset);
        mListViews[(int)RankMode.User].SetItemCount(Guilds.mUserRankList.Count, UIListView.ItemInitType.Reset);
        mMyGuildRank.SetInfo(Guilds.mMyGuildRankData);
        mMyUserRank.SetInfo(Guilds.mMyRankData);
        mToggles[(int)mMode].On = true;
        // Called directly as well, so that the lists and own rows fit mMode whether or not setting
        // the toggle has set off its handler.
        OnChanageRankMode(mMode);
    }
}
