namespace Game.Passes;

/// <summary>A day of the pass for coming.</summary>
public sealed class UIScrollItemBattlePass : UIScrollItemPass
{
    public Node? mAllRecived;

    /// <param name="isLast">Whether it is the last day that the player has come.</param>
    /// <param name="click">Is given the day, and whether the gift is the one for everybody.</param>
    public void SetInfo(in AttendancePresentTable row, bool isOwned, bool isReached, bool isLast, Action<short, bool> click)
    {
        UserManager user = UserManager.Instance;
        ButtonType free = GetButtonType(isOpen: true, isReached, user.IsAttendReceive(row.index, isFree: true));
        ButtonType paid = GetButtonType(isOwned, isReached, user.IsAttendReceive(row.index, isFree: false));
        SetStep(row.index, row.index, isReached, isLast, click);
        SetFreeGift(row.rewardId, row.rewardCount, free);
        SetPaidGift(row.rewardId2, row.rewardCount2, paid);
        mAllRecived.SetActiveSelf(free == ButtonType.RECEIVE && paid == ButtonType.RECEIVE);
    }
}
