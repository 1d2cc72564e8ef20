namespace Game.Passes;

/// <summary>A level of the month's pass.</summary>
public sealed class UIScrollItemPlayPass : UIScrollItemPass
{
    /// <param name="isLast">Whether it is the last level that the player has reached.</param>
    /// <param name="click">Is given the row's index, and whether the gift is the one for everybody.</param>
    public void SetInfo(in PlayPassTable row, bool isOwned, bool isReached, bool isLast, Action<short, bool> click)
    {
        UserManager user = UserManager.Instance;
        SetStep(row.index, row.level, isReached, isLast, click);
        SetFreeGift(row.rewardId, row.rewardCount, GetButtonType(isOpen: true, isReached, user.IsPlayPassRewardReceived(row.index, isFree: true)));
        SetPaidGift(row.rewardId2, row.rewardCount2, GetButtonType(isOwned, isReached, user.IsPlayPassRewardReceived(row.index, isFree: false)));
    }
}
