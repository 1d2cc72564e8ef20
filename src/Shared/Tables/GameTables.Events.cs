namespace Shared.Tables;

// What events are made of.
public partial class GameTables
{
    // The groups of lots that some events draw from. Others name theirs in their tables.
    public const int BOMB_LOTS = 1000;
    public const int WAKE_LOTS = 1001;
    public const int ROULETTE_LOTS = 1002;
    public const int PAID_ROULETTE_LOTS = 1016;

    /// <summary>The quests of each bingo card.</summary>
    public Dictionary<int, List<QuestBaseTable>> mDayBingoQuest
    {
        get => field ??= Group(Rows<QuestBaseTable>().OrderBy(row => row.index), row => (int)row.group);
        private set;
    }

    /// <summary>The lines of each bingo card, sorted by the box that waits at their end.</summary>
    public Dictionary<int, List<EventBingoRewardTable>> mDayBingoReward
    {
        get => field ??= Group(Rows<EventBingoRewardTable>().OrderBy(row => row.rewardBox, StringComparer.InvariantCulture), row => (int)row.group);
        private set;
    }

    public List<EventWaffleTable> mWaffleAddRewardTabls
    {
        get => field ??= [.. Rows<EventWaffleTable>().OrderBy(row => row.index)];
        private set;
    }

    public List<EventWaffleGachaTable> mWaffleGachaRewardTabls
    {
        get => field ??= [.. Rows<EventWaffleGachaTable>().OrderBy(row => row.index)];
        private set;
    }

    public List<EventNightShiftTable> mLightShiftAddRewardTabls
    {
        get => field ??= [.. Rows<EventNightShiftTable>().OrderBy(row => row.index)];
        private set;
    }

    /// <summary>The number of the last bingo card.</summary>
    public int mMaxBingoDay => Math.Max(0, mDayBingoQuest.Keys.DefaultIfEmpty().Max());

    public void WrapEventTables()
    {
        WrappingBingoQuest();
        WrappingBingoReward();
        WrappingWaffle();
        WrappingNightShift();
    }

    public void WrappingBingoQuest() => mDayBingoQuest = null!;
    public void WrappingBingoReward() => mDayBingoReward = null!;
    public void WrappingWaffle() => (mWaffleAddRewardTabls, mWaffleGachaRewardTabls) = (null!, null!);
    public void WrappingNightShift() => mLightShiftAddRewardTabls = null!;

    public List<QuestBaseTable>? GetBingoQuestTable(int group) => mDayBingoQuest.GetValueOrDefault(group);
    public List<EventBingoRewardTable>? GetBingoRewardTable(int group) => mDayBingoReward.GetValueOrDefault(group);
    public List<EventWaffleTable> GetWaffleTable() => mWaffleAddRewardTabls;
    public List<EventWaffleGachaTable> GetWaffleGachaTable() => mWaffleGachaRewardTabls;
    public List<EventNightShiftTable> GetNightShiftTable() => mLightShiftAddRewardTabls;

    /// <summary>The bingo card of a day, counted from the event's first. They take turns.</summary>
    public int GetBingoCard(long day) => (int)(day % Math.Max(1, mMaxBingoDay)) + 1;

    /// <summary>The tasks of the night shift on a day, counted from 1970. They take turns.</summary>
    public EventNightShiftQuestTable GetNightShiftQuestTable(long day)
    {
        EventNightShiftQuestTable[] all = [.. Rows<EventNightShiftQuestTable>()];
        return all[day % all.Length];
    }

    /// <summary>The pieces of a season's picture, by their keys.</summary>
    public Dictionary<int, EventSeasonPieceTable> GetSeasonPieces(int season) =>
        Rows<EventSeasonPieceTable>().Where(row => row.group == season).ToDictionary(row => row.index);
}
