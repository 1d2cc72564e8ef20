namespace Game.Ads;

/// <summary>How many adverts of each purpose there are in a day.</summary>
internal static class AdLimits
{
    private const int SHOP = 999;
    private const int WEEK = 7;
    private const int CAPSULES = 6;
    private const int POTS = 3;

    /// <summary>None without settings.</summary>
    public static int Of(AdApiType type) => GameTableManager.Instance.ContentsConf is not { } conf ? 0 : type switch
    {
        AdApiType.SHOP_GOLD or AdApiType.SHOP_HEART => SHOP,
        AdApiType.STAGE_CONTINUE => conf.continueCommercial,
        AdApiType.DAILY_QUEST => 1,
        AdApiType.STAGE_BOOSTER => conf.adBoostMainCnt,
        AdApiType.STAGE_SCORE => conf.adBoostSpecialCnt,
        AdApiType.STAGE_GOLD => GameTableManager.Instance.SystemConf is { clearADDailyCnt: > 0 and var count } ? count : int.MaxValue,
        AdApiType.CHAR_PIECE => conf.adPieceDailyCnt,
        AdApiType.EVENT_FORTUNE => GameTableManager.Instance.FindTable<EventFortuneTable>()?.Count ?? WEEK,
        AdApiType.EVENT_CAPSULE => CAPSULES - (conf.eCapsuleRequire?.Length ?? 0),
        AdApiType.EVENT_MAGICPOT => POTS,
        _ => 0,
    };

    /// <summary>Those that the server counts.</summary>
    public static int UsedOf(AdApiType type, AdRewardData data) => type switch
    {
        AdApiType.STAGE_CONTINUE => data.stageContCnt,
        AdApiType.DAILY_QUEST => data.dailyQuestCnt,
        AdApiType.STAGE_BOOSTER => data.stageBoosterCnt,
        AdApiType.STAGE_SCORE => data.stageScoreCnt,
        AdApiType.STAGE_GOLD => data.stageGoldCnt,
        AdApiType.CHAR_PIECE => data.charPieceCnt,
        _ => 0,
    };
}
