namespace Game.Stage.Result;

/// <summary>
/// Ends a stage without the server, by the same rules. The next login settles it: until then only hearts and pieces of
/// helpers are given, and the rest is shown.
/// </summary>
internal static class OfflineStageEnd
{
    /// <summary>Settles the play, and notes it for the next login.</summary>
    public static UIGameReultData Settle(RQStageEndPacketBody report)
    {
        UIGameReultData record = Judge(report);
        LocalModeManager.Instance.AddStageEndData((StageModeType)report.mode, report.stageId, EndOf(report), record.mHartCount);
        return record;
    }

    /// <summary>The two roads, errands and guests' stages can be settled by a later login.</summary>
    public static bool CanSettleLater(StageModeType mode) =>
        mode is StageModeType.Normal or StageModeType.Hard or StageModeType.Mission or StageModeType.Special;

    /// <summary>Notes the end until the server has answered to it, where that can be settled later.</summary>
    public static void KeepUntilAnswered(RQStageEndPacketBody report)
    {
        StageModeType mode = (StageModeType)report.mode;
        if (CanSettleLater(mode))
            LocalModeManager.Instance.KeepUntilAnswered(mode, report.stageId, EndOf(report));
    }

    /// <summary>Says what the play is worth.</summary>
    public static UIGameReultData Judge(RQStageEndPacketBody report)
    {
        UIGameReultData record = StageEndRequests.GetReultData(report);
        record.mEventRate = 1;
        if (report.result == StageEndData.WON
            && GameTableManager.Instance.GetStageTable((StageModeType)report.mode, report.stageId) is { } stage)
            Win(record, report, stage);
        return record;
    }

    private static bool IsFirstClear(RQStageEndPacketBody report) =>
        report.result == StageEndData.WON && report.stageId > LocalModeManager.Instance.BestStage((StageModeType)report.mode);

    private static StageEndData EndOf(RQStageEndPacketBody report)
    {
        Character? helper = UserManager.Instance.GetHelper((StageModeType)report.mode, report.stageId);
        return new StageEndData
        {
            result = report.result,
            buddy = (short)(helper?.mIndex ?? 0),
            buddyLv = helper?.mLevel ?? 0,
            moveCnt = report.moveCnt,
            leftCnt = report.leftCnt,
            addedCnt = report.addedCnt,
            skillUsed = report.skillUsed,
            skillUsedCnt = report.skillUsedCnt,
            matchCnt = report.matchCnt,
            starScore = report.starScore,
            isFirstClear = IsFirstClear(report),
        };
    }

    private static void Win(UIGameReultData record, RQStageEndPacketBody report, StageTableBase stage)
    {
        UserManager user = UserManager.Instance;
        short? recorded = RecordedGrade(report.stageId);
        record.mGrade = StagePay.Grade(PuzzleStageManager.Instance.GetStarScore(), report.starScore);
        record.mFirstClear = IsFirstClear(report);
        record.mHartCount = record.mFirstClear ? (short)Math.Max(0, stage.heart) : (short)0;
        record.received = Describe(stage, record, report.leftCnt, recorded ?? StagePay.ALL_STARS);
        if (recorded != null)
            user.SetClearStage(new StageClearInfo { mIndex = report.stageId, mGrade = record.mGrade });
    }

    /// <summary>
    /// The stars that were earned there before, on either road. A game that began without the server knows only that the stage
    /// was won, not how well: then it is null, and no new stars are promised.
    /// </summary>
    private static short? RecordedGrade(short stage) =>
        UserManager.Instance.GetClearStage(stage)?.mGrade ?? (UserManager.Instance.IsClearStageNormal(stage) ? null : (short)0);

    private static RewardItem[] Describe(StageTableBase stage, UIGameReultData record, short movesLeft, short recorded)
    {
        List<RewardItem> received = [];
        if (record.mFirstClear && stage.rewardId > 0)
            received.Add(GiveFirst(stage));
        short stars = StagePay.NewStars(record.mGrade, recorded);
        if (stars > 0)
            received.Add(new RewardItem { itemId = (int)GoodsType.Star, quantity = stars });
        int gold = StagePay.Gold(stage, recorded, stars)
            + StagePay.Moves(stage, movesLeft, GameTableManager.Instance.SystemConf?.fomulaGold ?? 0);
        if (gold > 0)
            received.Add(new RewardItem { itemId = (int)GoodsType.Gold, quantity = gold });
        return [.. received];
    }

    private static RewardItem GiveFirst(StageTableBase stage)
    {
        RewardItem reward = new() { itemId = stage.rewardId, quantity = stage.rewardCnt };
        if (UIUtils.GetItemType(stage.rewardId) != ItemType.CharacterPieces)
            return reward;
        InventoryManager bag = InventoryManager.Instance;
        reward.total = stage.rewardCnt + (bag.GetInventoryInfo<Pieces>(ItemType.CharacterPieces, stage.rewardId)?.mCount ?? 0);
        bag.ItemQuantityChange(reward);
        return reward;
    }
}
