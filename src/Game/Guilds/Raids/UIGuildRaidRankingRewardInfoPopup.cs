/*
 * Builds its list once, on creation: Wrap turns the reward table into ranges of places, and the
 * list's callback hands each row the range at its index. The last range is flagged so that its row
 * can be labelled as open-ended.
 */
namespace Game.Guilds.Raids;

/// <summary>What each place in the season's ranking of guilds earns.</summary>
[Window(30095)]
public sealed class UIGuildRaidRankingRewardInfoPopup : UIClosableWindow
{
    /// <summary>Places that earn the same.</summary>
    public readonly record struct WrappingRaidRankingRewardTable(int minIndex, int maxIndex, int rewardId, int rewardCount);

    public UIListView mListView = null!;

    private List<WrappingRaidRankingRewardTable> prizes = [];

    /// <summary>Puts neighbours together that earn the same.</summary>
    public static List<WrappingRaidRankingRewardTable> Wrap(IEnumerable<RaidRankingRewardTable> rows)
    {
        List<WrappingRaidRankingRewardTable> ranges = [];
        // Sorting by index matters because each row is compared only with the last range. Rows
        // without an item or a count are dropped first.
        foreach (RaidRankingRewardTable row in rows.Where(row => row is { rewardId: not 0, rewardCount: not 0 }).OrderBy(row => row.index))
        {
            // If place 1 earns 100 of an item and places 2 and 3 earn 50 of it, this gives 1 to 1
            // and 2 to 3. Gaps aren't checked: equal neighbours at 4 and 10 become 4 to 10.
            if (ranges is [.., var last] && (last.rewardId, last.rewardCount) == (row.rewardId, row.rewardCount))
                ranges[^1] = last with { maxIndex = row.index };
            else
                ranges.Add(new WrappingRaidRankingRewardTable(row.index, row.index, row.rewardId, row.rewardCount));
        }
        return ranges;
    }

    public override bool IsKeyEscapeExcute() => true;

    protected override void OnCreated()
    {
        base.OnCreated();
        prizes = Wrap(GameTableManager.Instance.Rows<RaidRankingRewardTable>());
        mListView.OnUpdateItem = (index, row) =>
        {
            if (prizes.IsInOfRange(index))
                row.Get<UIScrollItemGuildRaidRankingReward>()?.SetInfo(prizes[index], isLast: index == prizes.Count - 1);
        };
        mListView.Init();
        mListView.SetItemCount(prizes.Count);
    }
}
