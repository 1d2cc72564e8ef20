namespace Game.Lobby;

/// <summary>What greets the player in the lobby: one window after the other, and nothing where there is nothing to show.</summary>
internal sealed class Greeting : Singleton<Greeting>, IPlayerService
{
    private const int TEXT_BY_LETTER = 1003005;
    private const int TEXT_GIFT = 1017002;
    private const int TEXT_FROM_GUILD = 4802950;
    private const int TEXT_DISK_FULL = 100001102;

    private Routine? greeting;
    private bool isFirstEntry;
    private bool isDiskChecked;

    /// <summary>A gift for somebody who comes back after a long time; item 0 for none.</summary>
    public (int Item, int Quantity) ReturnGift { get; set; }

    /// <summary>The hearts that members of the guild gave him, handed over as soon as there was room for them.</summary>
    public List<RewardItem> Received { get; set; } = [];

    /// <summary>Whether all is said, as far as it has anything to say.</summary>
    public bool IsOver => greeting is not { Running: true };

    /// <summary>Whether the player sees the lobby and nothing above it.</summary>
    public static bool IsInLobby => !UIUtils.IsCurtainDown && UIManager.Instance.GetSeenUI() is UIWindowLobby;

    private static UserManager User => UserManager.Instance;

    public void Forget()
    {
        ReturnGift = default;
        Received = [];
    }

    /// <summary>If the player goes somewhere else first, the rest waits until he is back in the lobby.</summary>
    public void Begin()
    {
        greeting?.Stop();
        (isFirstEntry, User.mIsLoginProcess) = (User.mIsLoginProcess, false);
        greeting = GameSceneManager.Instance.Run(Greet(GameSceneManager.Instance.GetCurScene()));
    }

    private IEnumerator<Wait> Greet(GameScene? lobby)
    {
        Func<UIBaseWindow?>[] steps = LocalModeManager.IsLocal
            ? [ShowReturnGift, ShowNoticeBoard, ShowFullDisk, ShowUnfinishedStage]
            :
            [
                ShowReturnGift, ShowNoticeBoard, User.ShowAttendanceUI,
                NoteReceived, .. Received.Select(item => (Func<UIBaseWindow?>)(() => ShowReceived(item))),
                ChallengeRecord.Greet, EventPacks.Greet, OfferRecord.Greet, ShowFullDisk, ShowUnfinishedStage,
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
        if (!User.IsExistReturnGift)
            return null;
        RewardItem returnGift = new() { itemId = ReturnGift.Item, quantity = ReturnGift.Quantity };
        UIBaseWindow? gift = ShowReward(returnGift, TEXT_GIFT, GameTableManager.GetText(TEXT_BY_LETTER));
        ReturnGift = default;
        return gift;
    }

    private UIBaseWindow? ShowNoticeBoard()
    {
        LogManager.SendOnce("A593_NoticeChk");
        if (LocalModeManager.IsLocal || !User.IsShowEventNotice())
            return null;
        bool isNewDay = User.IsTodayFirstLogin();
        bool isAtEachLogin = GameTableManager.Instance.ContentsConf is { notice: 1 };
        return UIBoardWindow.HasNews && (isNewDay || (isAtEachLogin && isFirstEntry))
            ? UIManager.Instance.OpenModalWindow<UIBoardWindow>()
            : null;
    }

    /// <summary>Everybody comes past here, though most have received nothing.</summary>
    private static UIBaseWindow? NoteReceived()
    {
        LogManager.SendOnce("A596_ChallengeChk");
        return null;
    }

    private UIBaseWindow? ShowReceived(RewardItem item)
    {
        Received.Remove(item);
        return ShowReward(item, TEXT_FROM_GUILD);
    }

    private UIBaseWindow? ShowFullDisk()
    {
        if (!User.IsShowEventNotice())
            return null;
        LogManager.SendOnce("A597_DiskChk");
        bool isFull = !isDiskChecked && SystemManager.Instance.GetFreeSpace() < GameTableManager.Instance.ContentsConf?.checkDisk;
        isDiskChecked = true;
        return isFull ? UIWindowDialogCommon.Open(DialogButtonOptionType.ButtonOne, TEXT_DISK_FULL) : null;
    }

    /// <summary>Offers to go on with a stage that was cut off. Else it is time for a lesson.</summary>
    private static UIBaseWindow? ShowUnfinishedStage()
    {
        if (User.IsShowEventNotice())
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
