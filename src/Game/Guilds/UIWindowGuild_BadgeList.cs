/*
 * Lists the crests by falling sort value and reports the one that is tapped. SetInfo keeps the
 * mark and the callback, OnUpdateItem fills a cell when the list asks for it, and OnSelect answers
 * the caller before it closes the window.
 */
namespace Game.Guilds;

/// <summary>All crests. One tap chooses.</summary>
[Window(30081)]
public sealed class UIWindowGuild_BadgeList : UIClosableWindow
{
    public UIListView mListView = null!;

    private GuildBadgeTable[] badges = [];
    private int marked;
    private Action<int>? selectCallBack;

    /// <param name="badgeId">The one that is marked; 0 for none.</param>
    public void SetInfo(int badgeId, Action<int> selectCallBack)
    {
        (marked, this.selectCallBack) = (badgeId, selectCallBack);
        // The ordering is stable, so crests with equal sort values keep the order of the table.
        badges = [.. GameTableManager.Instance.Rows<GuildBadgeTable>().OrderByDescending(row => row.sort)];
        mListView.SetItemCount(badges.Length, UIListView.ItemInitType.Reset);
    }

    public override bool IsKeyEscapeExcute() => true;

    protected override void OnCreated()
    {
        base.OnCreated();
        mListView.OnUpdateItem = OnUpdateItem;
        mListView.Init();
    }

    private void OnUpdateItem(int index, Node cell)
    {
        if (badges.IsInOfRange(index))
            cell.Get<UIScrollItemGuildBadge>()?.SetInfo(badges[index], OnSelect, marked);
    }

    /// <summary>
    /// Gets the crest's index from the table, not its place in the list.
    /// </summary>
    private void OnSelect(int badge)
    {
        Once.Call(ref selectCallBack, badge);
        Close();
    }
}
