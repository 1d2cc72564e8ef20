using Game.Events.Treasure;
using Tests.Game.Net;

namespace Tests.Game.Events;

public sealed class TreasureTests : EventWindowTest
{
    [Fact]
    public void AChestIsDugUpAndOpened()
    {
        server.Answer = (_, _) => FakeServer.Reply(new RSEventTreasurePacketBody
        {
            data = new EventData { name = "treasure", id = Plan.id, data = Read("T|1101,1102|9,2|1101") }, received = [new RewardItem { itemId = 10, quantity = 50 }],
        });
        UIEventTreasurePopup popup = Show<UIEventTreasurePopup>(LimitedEvent.TREASURE, "T|1101,1102|9,2|");
        Assert.Equal(["8/8 found", "2/8 dig", "0/6 dig", "0/3 dig", "0/4 dig"], popup.mTreasureBoxes.Select(Look));

        popup.StartGacha(0);
        app.StepFor(0.6f);
        Assert.True(popup.mTreasureBoxAni.Active && app.Input.Locks.Any);
        app.StepFor(0.8f);
        Assert.Equal("x50", Open<UIEventRewardPopup>()?.mCount.Text);
        Assert.Equal(("8/8 opened", false), (Look(popup.mTreasureBoxes[0]), app.Input.Locks.Any));
    }

    [Fact]
    public void MidnightBuriesAllAgain()
    {
        UIEventTreasurePopup popup = Show<UIEventTreasurePopup>(LimitedEvent.TREASURE, "1|1101,1102|9,2|1101");
        Assert.Equal("0/8 dig", Look(popup.mTreasureBoxes[0]));
        Assert.Equal([0, 0], Own.data[2]);
    }

    private static string Look(UIScrollItem_EventTreasure box) =>
        $"{box.mNowCountLabel.Text}{box.mMaxCountLabel.Text} {string.Join(' ', new[] { box.mDigObj, box.mOpenObj, box.mCompleteObj }.Where(look => look.Active).Select(look => look.Name))}";
}
