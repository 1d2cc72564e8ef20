/*
 * Opens the bingo window on a record made by ShowCard and checks its lines, its prizes and the
 * button for the whole card. Lines are filled from the tasks the record lists as done, and a click
 * on a prize may or may not reach the fake server. The last test closes the window and lets the
 * record run out, to see that the player gets an empty card with new tasks.
 */
using Game.Events.Bingo;
using Tests.Game.Net;

namespace Tests.Game.Events;

public sealed class BingoTests : EventWindowTest
{
    private const int TEXT_NOT_YET = 1019044;

    [Fact]
    public void AFullLinePaysOnce()
    {
        server.Answer = (_, _) => FakeServer.Reply(new RSEventRewardPacketBody { received = [new RewardItem { itemId = 10, quantity = 500 }] });
        // Tasks 1001 to 1003 fill the first line. Task 1004 only begins others, and a line that is
        // merely begun must stay at 0.
        UIEventBingoPopup popup = ShowCard("1001,1002,1003,1004");
        Assert.Equal([1, 0, 0, 0, 0, 0, 0, 0], popup.mQuestCompleteLine.Select(line => line.Fill));

        popup.OnRewadClick(popup.mRewardItem[1]);
        app.StepFor(0.2f);
        Assert.Equal(GameTableManager.GetText(TEXT_NOT_YET), Toast);
        Assert.Empty(server.Calls);

        // The second click comes after the prize is paid and must send nothing, or Assert.Single
        // below would find two calls.
        for (int i = 0; i < 2; i++)
        {
            popup.OnRewadClick(popup.mRewardItem[0]);
            app.StepFor(1);
        }
        var asked = FakeServer.Read<RQEventRewardPacketBody>(Assert.Single(server.Calls).Packet).body!;
        Assert.Equal((Plan.id, 101), (asked.eventId, asked.index));
        Assert.Equal((true, false), (popup.mRewardItem[0].mRewarded.Active, popup.mRewardItem[0].mComplete.Active));
    }

    /// <summary>
    /// The whole card has a prize of its own, 109, apart from those of the lines. Eight tasks
    /// aren't enough for it, nine are, and once 109 is paid the button goes back.
    /// </summary>
    [Theory]
    [InlineData("1001,1002,1003,1004,1005,1006,1007,1008", "", false)]
    [InlineData("1001,1002,1003,1004,1005,1006,1007,1008,1009", "", true)]
    [InlineData("1001,1002,1003,1004,1005,1006,1007,1008,1009", "109", false)]
    public void TheWholeCardPaysBesidesItsLines(string done, string paid, bool isReady)
    {
        UIEventBingoPopup popup = ShowCard(done, paid);
        Assert.Equal([!isReady, isReady], popup.mBingoBtnState.Select(state => state.Active));
    }

    [Fact]
    public void ACardMayHaveFewerPrizes()
    {
        GameTableManager.Instance.SetTable(
            new EventBingoRewardTable { group = 1, index = 101, rewardId = 10, rewardCount = 500, questList = [1001, 1002, 1003], rewardBox = "a" },
            new EventBingoRewardTable { group = 1, index = 102, rewardId = 6, rewardCount = 10, rewardBox = "b" });
        // The prizes are grouped again from the two rows just set, and this has to happen before
        // the window is filled.
        GameTableManager.Instance.WrappingBingoReward();
        UIEventBingoPopup popup = ShowCard("1001,1002,1003");
        Assert.Equal([1, 0, 0, 0, 0, 0, 0, 0], popup.mQuestCompleteLine.Select(line => line.Fill));
        Assert.Equal(2, popup.mRewardItem.Count(prize => prize.Node.Active));
    }

    [Fact]
    public void AfterMidnightThereIsANewCard()
    {
        UIEventBingoPopup popup = ShowCard("1001,1002,1003");
        popup.OnClose();
        // The record ends one second before the server's new time, so its three done tasks must
        // not count any more.
        Own.time = NOW + 100;
        UserManager.Instance.SetServerTime(NOW + 101);
        Assert.False(UserManager.Instance.IsShowEventAlarm(Plan));
        Assert.Empty(Own.TasksDone);
        Assert.Equal(9, QuestManager.Instance.GetBingoEventQuest().Count);
    }

    private UIEventBingoPopup ShowCard(string done, string paid = "")
    {
        // The lists are the board, the counts of the nine tasks, the tasks done and the prizes
        // paid.
        UIEventBingoPopup popup = Show<UIEventBingoPopup>(LimitedEvent.BINGO, $"1|60,0,0,0,0,0,0,0,0|{done}|{paid}");
        // Show has already filled the window once, before these tasks were created, so the data is
        // set a second time.
        QuestManager.Instance.CreateEventQuestRefrsh();
        popup.SetEventData(Plan, Own);
        app.StepFor(6);
        return popup;
    }
}
