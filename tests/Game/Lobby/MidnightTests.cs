/*
 * Lets days and months begin while the lobby or one of its windows is open, and checks that gifts,
 * red dots, tasks, friends and events follow without a new visit. Time moves through Pass, which
 * sets the town's clock and the player's server time together; PassMidnight adds the frames in
 * which the game reacts. Most tests first wait until User.IsAtRest, since a greeting still under
 * way would mix its windows with those of the new day.
 */
using Game.Events.Bingo;
using Tests.Game.Account;
using Tests.Game.Stage;

namespace Tests.Game.Lobby;

/// <summary>A new day begins while the lobby stands open.</summary>
public sealed class MidnightTests : VisitTest
{
    private static UserManager User => UserManager.Instance;

    [Fact]
    public void TheGiftThatCameWithAPassIsShownWhenThatIsClosed()
    {
        visit.WaitFor(() => User.IsAtRest, "the end of the greeting");
        User.SetBestStageIndex(StageModeType.Normal, 10030);
        User.SetOffAttendNew();
        Pass(TimeSpan.SecondsPerDay);
        visit.App.StepFor(1);

        UIUtils.ShortcutsUI(Shortcuts.PLAYPASS);
        UIWindowPlayPass pass = WaitFor<UIWindowPlayPass>();
        visit.App.StepFor(1);
        // The day has already changed, but the greeting must not open anything over the pass. Only
        // after pass.Close() come the board and then the gift.
        Assert.Null(StageGame.Open<UIWindowAttendance>());
        pass.Close();
        WaitFor<UIBoardWindow>().Close();
        visit.WaitFor(() => StageGame.Open<UIRewardSinglePopUp>() != null, "the gift");
    }

    [Fact]
    public void WhoeverIsInTheLobbyIsGreetedWithTheNewDaysGift()
    {
        visit.WaitFor(() => User.IsAtRest, "the end of the greeting");
        User.SetBestStageIndex(StageModeType.Normal, 10030);
        UIWindowTopWidget bar = StageGame.Open<UIWindowTopWidget>()!;
        string gems = bar.mDiamond.Text;
        Pass(TimeSpan.SecondsPerDay);

        // The board has been read.
        User.IsTodayFirstLogin();
        UIRewardSinglePopUp gift = WaitFor<UIRewardSinglePopUp>();
        // The gems are already granted, but the bar keeps the old number while the gift window is
        // open and counts up after it closes.
        Assert.Equal(gems, bar.mDiamond.Text);
        gift.Close();
        visit.App.StepFor(2);
        Assert.NotEqual(gems, bar.mDiamond.Text);
    }

    /// <summary>Nobody has to leave the lobby for his red dots to be right.</summary>
    [Fact]
    public void ANewDaysFreeTurnHasItsRedDotAtOnce()
    {
        visit.WaitFor(() => User.IsAtRest, "the end of the greeting");
        // The event outlives midnight by an hour. The first Pass moves 3601 seconds, to one second
        // after midnight, where the dot must appear; the second moves 3600 more, to one second
        // after the end, where the whole sign must go.
        long now = ServerClock.Seconds, midnight = now + 3600, end = now + 7200;
        User.SetBestStageIndex(StageModeType.Normal, 10030);
        User.mArrayEventMasterData = [new EventMasterData { id = 1, name = nameof(LimitedEvent.ROULETTE), widget = 1, begin = now - 1, end = end }];
        User.SetEventAllData([new EventData { id = 1, name = nameof(LimitedEvent.ROULETTE), data = [[midnight], [0, 3, 0, 1], []] }]);
        UIEvent.Invoke<EventBadgeRefresh>();
        UIEventWidget wheel = Assert.Single(visit.Lobby!.mLeftWidgetDataInfo.Node.GetAll<UIEventWidget>(), it => it.Node.Name == "roulette");
        Assert.False(wheel.mBadge.Active);

        Pass(midnight + 1 - now);
        visit.App.StepFor(3);
        Assert.True(wheel.mBadge.Active);

        Pass(end - midnight);
        visit.App.StepFor(3);
        Assert.False(wheel.Node.Active);
    }

    /// <summary>The same for what the shop gives away, a few times a day and with a pause after each.</summary>
    [Theory]
    [InlineData((short)1, 300)]
    [InlineData((short)3, 12 * 3600)]
    public void TheShopsGiftsHaveTheirRedDotAgainInTime(short taken, int wait)
    {
        visit.WaitFor(() => User.IsAtRest, "the end of the greeting");
        ShopWrppingTable gift = GameTableManager.Instance.GetTabShopTableList(ShopTabTalbeType.Gold)!.Find(it => it.mTable.price == 0)!;
        // With one gift taken, 300 seconds are enough, as the pause ends at cooltime. With three
        // taken, the test waits the 12 hours until the limit's own time is reached.
        gift.mLimit = new ShopLimit { productId = gift.mTable.index, count = taken, time = ServerClock.Seconds + 12 * 3600, cooltime = ServerClock.Seconds + 300 };
        // The badge is a stored flag that is brought up to date as frames pass, so each change of
        // time or limit needs some steps before it is read.
        visit.App.StepFor(3);
        Assert.False(UIEvent.ShopFreeGoldBadge);
        Pass(wait);
        visit.App.StepFor(3);
        Assert.True(UIEvent.ShopFreeGoldBadge);
    }

    [Fact]
    public void TheNewDaysEventIsThereAndTheNewMonthsPassIsEmpty()
    {
        visit.WaitFor(() => User.IsAtRest, "the end of the greeting");
        User.SetPlayPassInfo([1], [], 30, 30, [], []);
        // Floor 0 is chosen here so that the last assertion can show that the new day leaves the
        // player on the floor he was looking at.
        LobbyBGManager.Instance.SetCurFloorIDX(0);
        Assert.Equal(0, User.IsOpenedEvent(LimitedEvent.BOMB));
        Pass(TimeSpan.SecondsPerDay);
        visit.App.StepFor(3);
        Assert.NotEqual(0, User.IsOpenedEvent(LimitedEvent.BOMB));
        Assert.Equal(0, User.GetPlayPassTotalMedalCount());
        Assert.Equal(0, LobbyBGManager.Instance.mCurFloorIDX);
    }

    [Fact]
    public void AnOpenPassShowsTheNewMonthAndCountsTheNewDay()
    {
        UIWindowPlayPass pass = Open<UIWindowPlayPass>(Shortcuts.PLAYPASS);
        long end = GameTableManager.Instance.GetPlayPassEndDateOfMonth();
        // A day before the month's end is the midnight that begins its last day. The count of days
        // is taken after it, so that only the month's change can raise it.
        PassMidnight(end - TimeSpan.SecondsPerDay);
        int days = User.GetTotalAttend();

        // The town is asked a little later.
        Pass(end + 1 - ServerClock.Seconds);
        visit.App.StepFor(1.5f);
        // One second after the end the window must show no time left, even before the new month's
        // data has come.
        Assert.Equal(UIUtils.GetRemainTime(0, oneLine: true), pass.mRemainTime.Text);
        PassMidnight(end);

        User.AddPlayPassReceiveItem(GameTableManager.Instance.GetPlayPassTable()![0].index, isFree: true);
        pass.Refresh();
        UIScrollItemPlayPass first = pass.mListView.GetItemObject(0)!.Get<UIScrollItemPlayPass>()!;
        Assert.True(first.mFreeItmeButtons[(int)UIScrollItemPass.ButtonType.RECEIVE].Active);
        // The month's change is also a new day and must count as one, not more, though time was
        // moved twice around it.
        Assert.Equal(days + 1, User.GetTotalAttend());
    }

    [Fact]
    public void OpenTasksAreThoseOfTheNewDay()
    {
        UIWindowQuest window = Open<UIWindowQuest>(Shortcuts.QUEST);
        string[] yesterday = Titles();
        // Now plus one day crosses a single midnight, whatever the hour at which the visit began,
        // unless it began in the last 20 seconds of a day.
        PassMidnight(ServerClock.Seconds + TimeSpan.SecondsPerDay);
        Assert.NotEqual(yesterday, Titles());

        string[] Titles() => [.. window.Node.GetAll<UIScrollItemQuest>().Select(row => row.mTitle!.Text)];
    }

    [Fact]
    public void OpenFriendsAreAskedForAnew()
    {
        Open<UIWindowFriend>(Shortcuts.FRIEND);
        // This friend exists only in the client. When the list is asked for again, the server's
        // answer replaces it and the count falls to 0.
        FriendManager.Instance.SetFriendAllData([new FriendData { friendKey = 1 }], [], []);
        PassMidnight(ServerClock.Seconds + TimeSpan.SecondsPerDay);
        Assert.Equal(0, FriendManager.Instance.mFriendCnt);
    }

    [Fact]
    public void AnOpenCardOfTheBingoIsThatOfTheNewDayAndGoesWithTheEvent()
    {
        visit.WaitFor(() => User.IsAtRest, "the end of the greeting");
        // Bingo doesn't run every day, so days are passed until it is open, at most 28 of them.
        // The second loop does the same until it is over, with the card left open.
        for (int day = 0; day < 28 && User.IsOpenedEvent(LimitedEvent.BINGO) == 0; day++)
            PassMidnight(ServerClock.Seconds + TimeSpan.SecondsPerDay);
        UIEventBingoPopup card = Open<UIEventBingoPopup>(Shortcuts.BINGO);
        string[] yesterday = Tasks();
        PassMidnight(ServerClock.Seconds + TimeSpan.SecondsPerDay);
        Assert.NotEqual(yesterday, Tasks());

        for (int day = 0; day < 28 && User.IsOpenedEvent(LimitedEvent.BINGO) != 0; day++)
            PassMidnight(ServerClock.Seconds + TimeSpan.SecondsPerDay);
        Assert.True(card.mIsClose);

        string[] Tasks() =>
        [
            .. card.mQuestList.Select(field =>
            {
                // The explanation shows one field at a time, so each has to be clicked before its
                // text can be read.
                card.OnClickQuestIndex(field);
                return card.mClickExplain.mExplainLabel.Text;
            }),
        ];
    }

    /// <summary>The new day's errands are for whoever plays, and nobody does.</summary>
    [Fact]
    public void AtTheTitleNobodyIsSignedInByANewDay()
    {
        visit.WaitFor(() => User.IsAtRest, "the end of the greeting");
        // Clearing the session makes him signed out, so anything that signed him in again would
        // lead away from the title.
        User.SetSessionId("");
        UIOptionPopup.SendLoginScene();
        WaitFor<UIWindowLogin>();

        // Only the town's clock is moved, not the user's server time as in Pass; the app then runs
        // through a day of its own time in one go.
        clock.Pass(TimeSpan.SecondsPerDay);
        visit.App.Run(TimeSpan.MicrosecondsPerDay);
        visit.App.StepFor(5);
        Assert.NotNull(visit.Title);
    }

    /// <summary>
    /// Opens a page from a lobby at rest, with a best stage of 10030.
    /// </summary>
    private T Open<T>(Shortcuts page) where T : UIBaseWindow
    {
        visit.WaitFor(() => User.IsAtRest, "the end of the greeting");
        User.SetBestStageIndex(StageModeType.Normal, 10030);
        UIUtils.ShortcutsUI(page);
        return WaitFor<T>();
    }

    /// <param name="moment">In server seconds.</param>
    private void PassMidnight(long moment)
    {
        // Goes to 20 seconds after the given moment. If that is 100 seconds away, 120 pass. The
        // four seconds of frames that follow leave time for the requests and for the open window
        // to refresh.
        Pass(moment + 20 - ServerClock.Seconds);
        visit.App.StepFor(4);
    }

    /// <summary>Time goes by in the town and on the player's computer.</summary>
    private void Pass(long seconds)
    {
        // Both have to move: with only one of them, the server and the client would disagree about
        // the day.
        clock.Pass(seconds);
        User.SetServerTime(clock.Now.ToUnixTimeSeconds());
    }
}
