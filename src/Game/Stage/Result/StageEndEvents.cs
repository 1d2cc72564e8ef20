namespace Game.Stage.Result;

/// <summary>Notes how stages end and what they bring.</summary>
internal static class StageEndEvents
{
    private static string Road(int mode) => mode == (int)StageModeType.Mission ? "Sub" : "Main";

    public static void Send(UIGameReultData record)
    {
        if (record.received.Length == 0)
            return;
        foreach (RewardItem item in record.received)
            SendGain(record, item);
        LogManager.Send("Stage", new Dictionary<string, LogData>
        { [Road(record.mMode)] = $"{record.mStageId}", [record.mResult == 1 ? "Win" : "Lose"] = "1" });
        LogManager.Send("TurnRemain", new Dictionary<string, LogData> { ["Turn_Remain"] = LogManager.GetLogValue().GetLeftCount() });
    }

    /// <summary>A stage was given up for another try.</summary>
    public static void SendRestart(int mode, short stage) =>
        LogManager.Send("Stage", new Dictionary<string, LogData> { [Road(mode)] = $"{stage}", ["Lose"] = "1" });

    private static void SendGain(UIGameReultData record, RewardItem item)
    {
        string stage = $"{record.mStageId}";
        switch ((GoodsType)item.itemId)
        {
            case GoodsType.Heart when item.quantity > 0:
                LogManager.Send("HeartGet", new Dictionary<string, LogData> { ["Stage"] = item.quantity, ["StageID"] = stage });
                break;
            case GoodsType.Star:
                LogManager.Send("StarGet", new Dictionary<string, LogData> { ["Stage"] = item.quantity, ["StageID"] = stage });
                break;
            case GoodsType.Gold when item.quantity > 0:
                LogManager.Send("GoldGet", new Dictionary<string, LogData> { [Road(record.mMode)] = item.quantity, ["StageID"] = stage });
                break;
            default:
                if (UIUtils.GetItemType(item.itemId) != ItemType.Goods)
                    LogManager.RewardItemLogSend(item, Road(record.mMode));
                break;
        }
    }
}
