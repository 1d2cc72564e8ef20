/*
 * Draws one day of the attendance calendar: its number, its gift and its stamp. The window calls
 * SetReward before SetCheck, since the popup after the stamp shows the gift remembered there. A
 * stamp that comes down now locks clicks until its motion ends, then opens the popup, and closing
 * a plain reward popup may lead to a toast about letters.
 */
namespace Game.Passes;

/// <summary>A day in the calendar of gifts.</summary>
public sealed class UIAttendanceReward : Component
{
    private const int TEXT_DAY = 1010001;
    private const int TEXT_BY_MAIL = 1200033;
    private const int SOUND_STAMP = 200;

    public Label? mLabelDay;
    public Label? mLabelCount;

    /// <summary>The stamp of a gift that was received, and how it comes down.</summary>
    public Node? mCheckObj;
    public Motion? mCheck;

    /// <summary>The ink that flies as it lands.</summary>
    public Node? mCheckEff;
    public Node? mParentTr;

    private UIStandardItem? mStandardItem;
    private int mRewardId;
    private int mCount;

    public void SetDay(int day) => mLabelDay.SetText(UIUtils.StringFormat(TEXT_DAY, day));

    public void SetReward(int rewardId, int count)
    {
        (mRewardId, mCount) = (rewardId, count);
        // The item is made once and refilled when another week is shown.
        if (mParentTr != null)
            mStandardItem ??= UIUtils.CreateItem(mParentTr);
        mStandardItem?.SetItem(rewardId, isShowShadow: true);
        mLabelCount.SetText($"x{UIUtils.GetCountComma(count)}");
    }

    /// <param name="isCheckDirect">The stamp comes down now, and the gift is shown after it.</param>
    public void SetCheck(bool isCheck, bool isCheckDirect)
    {
        mCheckObj.SetActiveSelf(isCheck);
        mCheckEff.SetActiveSelf(isCheckDirect);
        // Without a motion no lock is taken, as nothing would run to release it.
        if (!isCheck || mCheck == null)
            return;
        if (!isCheckDirect)
        {
            // Puts an old stamp at its end without the callback, so no popup opens for a gift
            // already shown.
            mCheck.Finish(calls: false);
            return;
        }
        SoundManager.Instance.PlaySound(SOUND_STAMP);
        UIUtils.SetClickLock(true, this);
        mCheck.Restart(ShowRewardPopup);
    }

    private void ShowRewardPopup()
    {
        // Releases the lock taken in SetCheck, before anything opens that needs clicks.
        UIUtils.SetClickLock(false);
        if (UIUtils.GetItemType(mRewardId) == ItemType.Character)
            UIUtils.CreateGachaResult(mRewardId, gacha: 0, closeCallback: null);
        else
            UIManager.Instance.OpenModalWindow<UIRewardSinglePopUp>(
                new UIRewardPopUpData { mRewards = [new RewardItem { itemId = mRewardId, quantity = mCount }], mCloseCallback = TellOfLetters });
    }

    private static void TellOfLetters()
    {
        if (UserManager.Instance.mAttendItemReciveMailCount > 0)
            UIWindowToast.Open(GameTableManager.GetText(TEXT_BY_MAIL), 1);
    }
}
