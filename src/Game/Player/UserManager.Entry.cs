namespace Game.Player;

// What greets the player in the lobby: one window after the other, and nothing where there is nothing to show.
public sealed partial class UserManager
{
    private const string FIRST_LOGIN = "{0}_FirstLogin";
    private const string PACK_SHOWN = "PREFS_WEEKLY_ACKAGE_VIEW";
    private const int LAST_ATTENDANCE_EVENT = 28;
    private const int TEXT_BY_LETTER = 1003005;
    private const int TEXT_GIFT = 1017002;
    private const int TEXT_DISK_FULL = 100001102;

    private Routine? greeting;
    private bool isFirstEntry;
    private bool mFirstCheckShortageDisk = true;

    public bool IsExistReturnGift => mRtGiftItem >= 1 && mRtGiftQty > 0;

    /// <summary>Whether the player is in the lobby and everything there has greeted him.</summary>
    public bool IsAtRest => IsInLobby && greeting is not { Running: true };

    /// <summary>Whether the player sees the lobby and nothing above it.</summary>
    private static bool IsInLobby => !UIUtils.IsCurtainDown && UIManager.Instance.GetSeenUI() is UIWindowLobby;

    /// <summary>Greets the player. If he goes somewhere else first, the rest waits until he is back in the lobby.</summary>
    public void ShowExistReturnGiftUI()
    {
        greeting?.Stop();
        (isFirstEntry, mIsLoginProcess) = (mIsLoginProcess, false);
        greeting = GameSceneManager.Instance.Run(Greet(GameSceneManager.Instance.GetCurScene()));
    }

    /// <summary>Whether the player is here for the first time on this day of his. It counts as seen from then on.</summary>
    public bool IsTodayFirstLogin()
    {
        string last = LocalPrefs.HasKey(FirstLoginKey) ? LocalPrefs.GetStringFromKey(FirstLoginKey) : "0";
        DateTime today = ServerClock.PlayersTime;
        if (!long.TryParse(last, out long seconds) || ServerClock.ToDate(seconds).Date >= today.Date)
            return false;
        SetPlayerFirstLogin(ServerClock.ToSeconds(today));
        return true;
    }

    public void SetPlayerFirstLogin(long Time) => LocalPrefs.SetStringFromKey(FirstLoginKey, $"{Time}");

    /// <summary>The day of the calendar of gifts; 0 when there is none.</summary>
    public int GetDayNum() => Today?.day ?? 0;

    /// <summary>Shows the prize of last season's challenge, then calls back; at once when there is none.</summary>
    public void ShowChallengeRankingReward(Action? closeCallBack)
    {
        UIBaseWindow? prize = ShowChallengeRankingReward();
        if (prize == null)
            closeCallBack?.Invoke();
        else
            prize.SetInActiveCallBack(closeCallBack);
    }

    private string FirstLoginKey => LocalPrefs.GetKey(FIRST_LOGIN, GetUserKey());

    private IEnumerator<Wait> Greet(GameScene? lobby)
    {
        Func<UIBaseWindow?>[] steps = LocalModeManager.IsLocal
            ? [ShowReturnGift, ShowShortageMemoryNoticePopup, ShowCrashGameContinuePopup]
            :
            [
                ShowReturnGift, ShowBoardUI, ShowAttendanceUI, .. mReceivedItems.Select(item => (Func<UIBaseWindow?>)(() => ShowReceivedItem(item))),
                ShowChallengeRankingReward, ShowWeeklyPackage, ShowSpecialOfferPopup, ShowShortageMemoryNoticePopup,
                ShowCrashGameContinuePopup,
            ];
        UIBaseWindow? greeter = null;
        foreach (Func<UIBaseWindow?> step in steps)
        {
            yield return Wait.Until(() => HasLeft() || (IsInLobby && greeter.Live is not { Node.Active: true }));
            if (HasLeft())
                yield break;
            greeter = step();
        }

        bool HasLeft() => GameSceneManager.Instance.GetCurScene() != lobby;
    }

    private UIBaseWindow? ShowReturnGift()
    {
        LogManager.SendOnce("A591_ReturnChk");
        if (!IsExistReturnGift)
            return null;
        UIBaseWindow? gift = ShowReward(new RewardItem { itemId = mRtGiftItem, quantity = mRtGiftQty }, TEXT_GIFT, GameTableManager.GetText(TEXT_BY_LETTER));
        AddMailTotalCount();
        SetReturnGift(item: 0, quantity: 0);
        return gift;
    }

    private UIBaseWindow? ShowBoardUI()
    {
        LogManager.SendOnce("A593_NoticeChk");
        if (!IsShowEventNotice())
            return null;
        bool isNewDay = IsTodayFirstLogin();
        bool isAtEachLogin = GameTableManager.Instance.ContentsConf is { notice: 1 };
        return UIBoardWindow.HasNews && (isNewDay || (isAtEachLogin && isFirstEntry))
            ? UIManager.Instance.OpenModalWindow<UIBoardWindow>()
            : null;
    }

    /// <summary>Shows today's gift, if the player hasn't seen it.</summary>
    public UIBaseWindow? ShowAttendanceUI()
    {
        LogManager.SendOnce("A595_AttendanceChk");
        if (!IsOpenAttendance())
            SetOffAttendNew();
        if (!IsNewConnectAttend() || UIManager.Instance.OpenModalWindow("UIWindowAttendance") is not { } gifts)
            return null;
        TellAttendance();
        return gifts;
    }

    private void TellAttendance()
    {
        InstallTrackerManager.Instance.SendEvent("checkin_Bonus", isSendOnce: false);
        if (LocalPrefs.GetBoolFromKey("Attend_D"))
            return;
        if (GetDayNum() > LAST_ATTENDANCE_EVENT)
        {
            LocalPrefs.SetBoolFromKey("Attend_D", true);
            return;
        }
        InstallTrackerManager.Instance.SendEvent("Attend_D", GetDayNum());
        AttributionManager.Instance.SendEvent($"daily_gift_{GetDayNum()}");
    }

    private UIBaseWindow? ShowReceivedItem(RewardItem item)
    {
        LogManager.SendOnce("A596_ChallengeChk");
        mReceivedItems.Remove(item);
        return ShowReward(item);
    }

    private UIBaseWindow? ShowChallengeRankingReward() =>
        GetChallengeLastRank() > 0 ? UIManager.Instance.OpenModalWindow<UIChallengeRewardPopup>() : null;

    private UIBaseWindow? ShowWeeklyPackage()
    {
        long now = GetCurrentServerTimeLong();
        if (!UIUtils.HasShortcut(Shortcuts.WEEKLYPACKAGE) || IsOpenedEvent(LimitedEvent.WEEKLYPACKAGE) == 0
            || GetEventMasterData(LimitedEvent.WEEKLYPACKAGE) is not { rewardItem.Length: > 0 } master
            || !IsWeeklyPackageEvntActive(master) || LocalPrefs.GetLongFromKey(PACK_SHOWN, 0) >= now)
            return null;
        LocalPrefs.SetLongFromKey(PACK_SHOWN, now + master.param2);
        return UIUtils.ShowWeeklyPackage();
    }

    private UIBaseWindow? ShowSpecialOfferPopup()
    {
        if (IsShowSpecialOffer || !IsAvailableBuySpecialOffer())
            return null;
        IsShowSpecialOffer = true;
        return UIManager.Instance.OpenModalWindow("UISpecialOfferPopup");
    }

    private UIBaseWindow? ShowShortageMemoryNoticePopup()
    {
        if (!IsShowEventNotice())
            return null;
        LogManager.SendOnce("A597_DiskChk");
        bool isFull = mFirstCheckShortageDisk && SystemManager.Instance.GetFreeSpace() < GameTableManager.Instance.ContentsConf?.checkDisk;
        mFirstCheckShortageDisk = false;
        return isFull ? UIWindowDialogCommon.Open(DialogButtonOptionType.ButtonOne, TEXT_DISK_FULL) : null;
    }

    /// <summary>Offers to go on with a stage that was cut off. Else it is time for a lesson.</summary>
    private UIBaseWindow? ShowCrashGameContinuePopup()
    {
        if (IsShowEventNotice())
            LogManager.SendOnce("A599_ContinueChk");
        // From the very first stage on.
        if (CrashPuzzleDataManager.Instance.LoadJsonCrashStageManager())
            return UIWindowLobby.mInst?.ShowCrashStageContinePopup();
        TutorialManager.Instance.RunLobbyTutorial();
        return null;
    }

    private static UIBaseWindow? ShowReward(RewardItem item, int text = 0, string mailbox = "") => UIManager.Instance.OpenModalWindow<UIRewardSinglePopUp>(
        new UIRewardPopUpData { mRewards = [item], mStringKey = text, mMailbox = mailbox }, SortingLayerType.Middle, LayerInOrderType.Front);
}
