/*
 * Covers the tasks of the day, the mail, gifts, the attendance stamp and the change of the day, by
 * way of the client's managers and windows. A test sends a request or opens a window, waits until
 * the answer shows in the client's state and then checks it. Tests that cross midnight must both
 * move the clock and pass its time to SetServerTime, because the client picks the day's mission by
 * that time.
 */
using Tests.Game.Account;
using Tests.Game.Stage;

namespace Tests.Game.Quests;

/// <summary>What makes one come back tomorrow, with a real server behind it.</summary>
public sealed class DailyWindowTests : VisitTest
{
    [Fact]
    public void TheTasksOfTheDayAreFetchedAndNamed()
    {
        UIUtils.ShortcutsUI(Shortcuts.QUEST);
        visit.WaitFor(() => UIManager.Instance.FindUIWindow<UIWindowQuest>(active: true) != null, "the tasks of the day");
        UIWindowQuest window = UIManager.Instance.FindUIWindow<UIWindowQuest>(active: true)!;
        visit.App.StepFor(1);

        UIScrollItemQuest[] rows = [.. window.Node.GetAll<UIScrollItemQuest>()];
        Assert.True(rows.Length > 2);
        Assert.All(rows, row => Assert.NotEqual("", row.mTitle!.Text));
        // A brace left in a description would be a placeholder that nobody filled in.
        Assert.DoesNotContain(rows, row => row.mDesc!.Text.Contains('{'));
        // An advert can be watched, but that isn't taken with the rest.
        Assert.True(window.mAllReceiveDisable!.Active);
        // These three are looked up among the achievements, not among the tasks of the day shown
        // above.
        Assert.True(IsAskedFor(QuestSubType.HeartSend));
        Assert.True(IsAskedFor(QuestSubType.JoinDepratment));
        Assert.True(IsAskedFor(QuestSubType.UseSkill));
    }

    [Fact]
    public void WhatWaitsToBeClaimedIsMarkedAfterEveryStart()
    {
        // No quest window is opened here, so the badge has to be set by the start itself.
        ComeBackAfter(TimeSpan.FromHours(1));
        Assert.True(visit.Lobby!.mQuestBadge!.Active);
    }

    [Fact]
    public void ALetterIsOpenedAndItsGiftIsThere()
    {
        UIUtils.ShortcutsUI(Shortcuts.MAIL);
        visit.WaitFor(() => UIManager.Instance.FindUIWindow<UIWindowMail>(active: true) != null, "the letters");
        // Letters and coins are noted first, so the checks do not depend on how much the player
        // begins with.
        int letters = UserManager.Instance.GetMailListCount();
        long coins = InventoryManager.Instance.GetGoodsQuantity(GoodsType.Gold);
        UIWindowMail window = UIManager.Instance.FindUIWindow<UIWindowMail>(active: true)!;
        visit.App.StepFor(1);

        // First throws if no letter holds gold, so the visit has to begin with one.
        long purse = Enumerable.Range(0, letters).Select(place => UserManager.Instance.GetMail(place))
            .First(letter => letter.itemId == (int)GoodsType.Gold).id;
        window.OnReceiveItem(purse);
        visit.WaitFor(() => UserManager.Instance.GetMailListCount() < letters, "the opened letter");

        Assert.True(InventoryManager.Instance.GetGoodsQuantity(GoodsType.Gold) > coins);
        Assert.NotNull(UIManager.Instance.FindUIWindow<UIRewardSinglePopUp>(active: true));
    }

    [Fact]
    public void EqualGiftsOfSeveralTasksAreOneRowButEachHelperHasHisOwn()
    {
        const int gems = (int)GoodsType.Diamond, coins = (int)GoodsType.Gold, helper = 100;
        UIUtils.ShowRewardPopup(
            [Gift(gems, 20), Gift(coins, 300), Gift(gems, 10), Gift(gems, 5, byMail: 1), Gift(helper, 1), Gift(helper, 1)]);
        var shown = (UIRewardPopUpData)StageGame.Open<UIRewardTallPopUp>()!.GetInfoData()!;
        // The gems 20 and 10 become one row of 30 in the place of the first. The 5 that come by
        // mail stay apart, and the two helpers are not added up to a row of 2.
        Assert.Equal([(gems, 30, 0), (coins, 300, 0), (gems, 5, 1), (helper, 1, 0), (helper, 1, 0)],
            shown.mRewards.Select(row => (row.itemId, row.quantity, (int)row.byMail)));

        static RewardItem Gift(int item, int count, short byMail = 0) => new() { itemId = item, quantity = count, byMail = byMail };
    }

    [Fact]
    public void AGiftWhoseAnswerWasLostIsThereWithTheNext()
    {
        const int WATCH_AN_ADVERT = 1002;
        long coins = InventoryManager.Instance.GetGoodsQuantity(GoodsType.Gold);
        bool? isGiven = null;
        // Two lost answers are enough for the request to end as a failure, with the coins on the
        // client unchanged.
        visit.LostAnswers = 2;
        WebManager.Instance.RequestQuestReward([WATCH_AN_ADVERT], reply => isGiven = reply.success);
        visit.WaitFor(() => isGiven != null, "the end of the waiting");
        Assert.Equal((false, coins), (isGiven, InventoryManager.Instance.GetGoodsQuantity(GoodsType.Gold)));

        // This request has nothing to do with the task, yet its answer must bring the coins that
        // the lost one held.
        WebManager.Instance.RequestShopLimit();
        visit.WaitFor(() => InventoryManager.Instance.GetGoodsQuantity(GoodsType.Gold) > coins, "the gift");
        // The coins alone do not suffice: the task has to be marked as paid too.
        visit.WaitFor(() => UserManager.Instance.GetTodayMission()?[QuestSubType.Advertisement][0].mQuestList[0].mCondition.mIsReward == true, "the task");
    }

    [Fact]
    public void TheStampOfTheDayComesDownOnce()
    {
        int answers = 0;
        WebManager.Instance.RequestUserAttend(_ => answers++);
        visit.WaitFor(() => answers > 0, "the gift of the day");
        // The mark of a new attendance is set by hand, for the window to use up.
        UserManager.Instance.SetNewConnectAttend(1);
        UIWindowAttendance window = UIManager.Instance.OpenModalWindow<UIWindowAttendance>()!;
        // News of the day may come while it does.
        window.ShowNewDay();
        visit.App.StepFor(2);

        Assert.NotNull(UIManager.Instance.FindUIWindow<UIRewardSinglePopUp>(active: true));
        // The animation must have given back its input locks, even with ShowNewDay called in the
        // middle of it.
        Assert.False(visit.App.Input.Locks.Any);
        // The window is set up once more before the mark is read, so showing it again must not
        // bring the mark back.
        window.SetInfo(null);
        Assert.False(UserManager.Instance.IsNewConnectAttend());
    }

    [Fact]
    public void WhatIsDoneAfterMidnightCountsForTheNewDay()
    {
        const int PLAY_A_STAGE = 1012;
        // A lost stage counts as played as well, so the count goes to 1.
        QuestManager.Instance.UpdateStageEnd(success: false);
        Assert.Equal(1, Today().mCount);
        clock.Pass(TimeSpan.FromDays(1).TotalSeconds);
        UserManager.Instance.SetServerTime(clock.Now.ToUnixTimeSeconds());
        // The tasks fetched so far do not reach into the new day, so there are none until
        // CheckDailyQuest has called back.
        Assert.Null(UserManager.Instance.GetTodayMission());
        // The client has no task to count this stage on, so the 1 found below can only come from
        // the server.
        GiveUpAStage();

        bool isKnown = false;
        QuestManager.Instance.CheckDailyQuest(() => isKnown = true);
        visit.WaitFor(() => isKnown, "the tasks of the new day");
        Assert.Equal(1, Today().mCount);
        // The client goes on from the server's number, from 1 to 2, and does not start again at
        // zero.
        QuestManager.Instance.UpdateStageEnd(success: false);
        Assert.Equal(2, Today().mCount);

        // The condition is looked up anew on each call, since the new day brings other objects.
        // Single also fails if the task is missing or there twice.
        static QuestCondition Today() => UserManager.Instance.GetTodayMission()!.Values.SelectMany(groups => groups)
            .SelectMany(group => group.mQuestList).Single(quest => quest.mCondition.mIndex == PLAY_A_STAGE).mCondition;
    }

    [Fact]
    public void WhoeverStaysOverMidnightFindsNewTasksInTheLobby()
    {
        const int THURSDAY = 1020;
        // Thirteen hours have to carry the clock past midnight, which depends on the hour at which
        // a visit begins.
        clock.Pass(TimeSpan.FromHours(13).TotalSeconds);
        UserManager.Instance.SetServerTime(clock.Now.ToUnixTimeSeconds());
        // The lobby is entered again, and the new tasks must be there without a request from the
        // test.
        GameSceneManager.Instance.ChangeScene(GameSceneType.LobbyScene, force: true);
        visit.App.StepFor(0.5f);
        visit.WaitFor(() => StageGame.Open<UIWindowLobby>() != null, "the lobby");
        Assert.Contains(UserManager.Instance.GetTodayMission()![QuestSubType.Destroy][0].mQuestList, quest => quest.mCondition.mIndex == THURSDAY);
        Assert.True(StageGame.Open<UIWindowLobby>()!.mQuestBadge!.Active);
    }

    private void GiveUpAStage()
    {
        const short GIVEN_UP = -1;
        short stage = GameTables.FIRST_STAGE;
        int answers = 0;
        // One counter serves both requests: it is 1 once the start is answered and 2 after the
        // end. The end is sent only when the start is known.
        WebManager.Instance.RequestStageStart(
            StageModeType.Normal, stage, specialDay: 0, adBoosterOn: 0, adScoreOn: 0, bossKey: 0, continuCrash: 0, _ => answers++);
        visit.WaitFor(() => answers == 1, "the stage");
        WebManager.Instance.RequestStageEnd(StageModeType.Normal, stage, GIVEN_UP, score: 0, eventScore: 0, bossKey: 0, _ => answers++);
        visit.WaitFor(() => answers == 2, "its end");
    }

    private static bool IsAskedFor(QuestSubType achievement)
    {
        // The manager fills two lists, with the top quests apart, and a quest in either of them
        // counts as asked for.
        List<Quest> shown = [], tops = [];
        QuestManager.Instance.GetQuestDataUI(QuestType.Once, shown, tops);
        return shown.Concat(tops).Any(quest => quest.Table.subType == achievement);
    }
}
