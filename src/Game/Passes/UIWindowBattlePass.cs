namespace Game.Passes;

/// <summary>The pass for coming: each day that the player has been here opens one more step.</summary>
[Window(30049)]
public sealed class UIWindowBattlePass : UIPassWindow
{
    /// <summary>Some of the last days are seen above today.</summary>
    private const int DAYS_BEFORE = 3;

    protected override int Pass => GameTableManager.Instance.ContentsConf?.attendanceId ?? 0;
    protected override bool IsOwned => InventoryManager.Instance.GetInventoryInfo<SpecialItem>(ItemType.Special, Pass) != null;
    protected override int StepCount => Days.Count;
    protected override int ReachedCount => Math.Min(User.GetTotalAttend(), StepCount);

    private static List<AttendancePresentTable> Days => GameTableManager.Instance.mPresentWrappingTable;

    public override void SetInfo(IUIInfoData? data)
    {
        // Older gifts that wait would be out of sight.
        Open(Math.Min(Days.TakeWhile(IsTaken).Count(), User.GetTotalAttend() - DAYS_BEFORE));
        base.SetInfo(data);
    }

    public override void OnScrollUpdateItem(int index, Node row) => row.Get<UIScrollItemBattlePass>()?.SetInfo(
        Days[index], IsOwned, isReached: index < ReachedCount, isLast: index == ReachedCount - 1, OnReciveItem);

    public override void OnClose()
    {
        UIEvent.Invoke<EventAttendBadge>();
        base.OnClose();
    }

    private bool IsTaken(AttendancePresentTable day) =>
        User.IsAttendReceive(day.index, isFree: true) && (!IsOwned || User.IsAttendReceive(day.index, isFree: false));

    private void OnReciveItem(short day, bool isFree) => WebManager.Instance.RequestUserBattlePassReward(day, isFree, OnBattlePassReward);

    private void OnBattlePassReward(RSCallBackData reply) => ShowGift(reply, body => (body as RSUserBattlePassRewardPacketBody)?.received);
}
