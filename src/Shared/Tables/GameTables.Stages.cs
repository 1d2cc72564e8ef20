namespace Shared.Tables;

// Stages of all modes, and when they are open.
public partial class GameTables
{
    /// <summary>Up to which stage the game is open, by time.</summary>
    public List<StageScheduleTable> mNormalMaxStageSchedualeList
    {
        get => field ??= [.. Rows<StageScheduleTable>().OrderBy(row => row.openTime)];
        private set;
    }

    /// <summary>What the places of the challenge ranking earn, the first place first.</summary>
    public List<ChallengeRankingRward> mRankingRwardList
    {
        get => field ??= [.. Rows<ChallengeRankingRward>().OrderBy(row => row.index)];
        private set;
    }

    public void StageTableWrapping() => mRankingRwardList = null!;

    public void NormalMaxStageSchedualeWrapping() => mNormalMaxStageSchedualeList = null!;

    public List<ChallengeRankingRward> GetRankingReardList() => mRankingRwardList;

    /// <summary>What a place of the challenge ranking earns. The last row stands for all places below.</summary>
    public ChallengeRankingRward? FindRankingReward(int rank) =>
        rank > 0 && mRankingRwardList is { Count: > 0 and var rows } ? mRankingRwardList[Math.Min(rank, rows) - 1] : null;

    /// <summary>The stage of a mode, or none.</summary>
    public StageTableBase? GetStageTable(StageModeType type, int index) => type switch
    {
        StageModeType.Normal => Row<NormalStageTable>(index),
        StageModeType.Hard => Row<HardStageTable>(index),
        StageModeType.Mission => Row<MissionStageTable>(index),
        StageModeType.Special => Row<SpecialStageTable>(index),
        StageModeType.Challenge => Row<ChallengeStageTable>(index),
        StageModeType.Raid => Row<RaidStageTable>(index),
        _ => null,
    };

    /// <summary>The last stage of the main road.</summary>
    public int GetNormalMaxStage() =>
        SystemConf?.mainStageRange is [_, var last, ..] ? last : FIRST_STAGE;

    public int GetStartStage() => SystemConf?.mainStageRange is [var first, ..] ? first : FIRST_STAGE;

    /// <summary>The highest normal stage that is open at a server time.</summary>
    public int GetMaxStageIndex(long now)
    {
        int last = GetNormalMaxStage();
        int open = mNormalMaxStageSchedualeList.FindLastIndex(row => row.openTime <= now);
        return open < 0 ? last : Math.Min(mNormalMaxStageSchedualeList[open].openStage, last);
    }

    /// <summary>The stage at a place of a challenge season, 0 when there is none.</summary>
    public int GetChallengeStageIndex(int season, int index) =>
        FindNullableData<ChallengeSchedule>(season)?.challengeStage is { } stages && index >= 0 && index < stages.Length
            ? stages[index]
            : 0;

    private StageTableBase? Row<T>(int index) where T : StageTableBase => FindData(index, out T? row) ? row : null;
}
