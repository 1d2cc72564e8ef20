namespace Game.Events.Florist;

/// <summary>Flowers found on pieces buy gifts.</summary>
internal sealed class Florist() : EventKind(LimitedEvent.FLORIST, name: 4800806)
{
    public override bool HasNews(EventMasterData master, EventData own) => User.ShowFloristBadge(own);

    public override void ReportWin(RQStageEndPacketBody report, EventMasterData master, EventData? own) =>
        report.flowerCnt = (short)QuestManager.Instance.mBlockConditionData.mFloristDestoryCount;

    protected override void StartDay(EventData own)
    {
        List<long> products = own.GetEventFirstArryValueList(FloristCells.PRODUCTS);
        for (int i = 0; i < products.Count; i++)
        {
            if (GameTableManager.GetNullableData<EventFloristTable>((int)products[i]) is { limitType: LimitDayType.Day })
                own.SetEventDataValue(FloristCells.COUNTS, i, 0);
        }
    }

    [Opens(Shortcuts.FLORIST)]
    private static void Open() => UIUtils.CreateEventUI<UIEventFloristPopup>(LimitedEvent.FLORIST);
}
