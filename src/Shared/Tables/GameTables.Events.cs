namespace Shared.Tables;

// What events are made of.
public partial class GameTables
{
    /// <summary>The quests of each bingo card.</summary>
    public readonly Dictionary<int, List<QuestBaseTable>> mDayBingoQuest = [];

    /// <summary>The lines of each bingo card, sorted by the box that waits at their end.</summary>
    public readonly Dictionary<int, List<EventBingoRewardTable>> mDayBingoReward = [];

    public readonly List<EventWaffleTable> mWaffleAddRewardTabls = [];
    public readonly List<EventWaffleGachaTable> mWaffleGachaRewardTabls = [];
    public readonly List<EventNightShiftTable> mLightShiftAddRewardTabls = [];

    /// <summary>The number of the last bingo card.</summary>
    public int mMaxBingoDay { get; set; }

    public void WrapEventTables()
    {
        WrappingBingoQuest();
        WrappingBingoReward();
        WrappingWaffle();
        WrappingNightShift();
    }

    public void WrappingBingoQuest()
    {
        Group(mDayBingoQuest, Rows<QuestBaseTable>().OrderBy(row => row.index), row => row.group);
        mMaxBingoDay = Math.Max(0, mDayBingoQuest.Keys.DefaultIfEmpty().Max());
    }

    public void WrappingBingoReward() =>
        Group(mDayBingoReward, Rows<EventBingoRewardTable>().OrderBy(row => row.rewardBox, StringComparer.InvariantCulture), row => row.group);

    public void WrappingWaffle()
    {
        Refill(mWaffleAddRewardTabls, Rows<EventWaffleTable>().OrderBy(row => row.index));
        Refill(mWaffleGachaRewardTabls, Rows<EventWaffleGachaTable>().OrderBy(row => row.index));
    }

    public void WrappingNightShift() => Refill(mLightShiftAddRewardTabls, Rows<EventNightShiftTable>().OrderBy(row => row.index));

    public List<QuestBaseTable>? GetBingoQuestTable(int group) => mDayBingoQuest.GetValueOrDefault(group);
    public List<EventBingoRewardTable>? GetBingoRewardTable(int group) => mDayBingoReward.GetValueOrDefault(group);
    public List<EventWaffleTable> GetWaffleTable() => mWaffleAddRewardTabls;
    public List<EventWaffleGachaTable> GetWaffleGachaTable() => mWaffleGachaRewardTabls;
    public List<EventNightShiftTable> GetNightShiftTable() => mLightShiftAddRewardTabls;

    /// <summary>The pieces of a season's picture, by their keys.</summary>
    public Dictionary<int, EventSeasonPieceTable> GetSeasonPieces(int season) =>
        Rows<EventSeasonPieceTable>().Where(row => row.group == season).ToDictionary(row => row.index);
}
