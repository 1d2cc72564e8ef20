/*
 * Plays the window where boxes open for a growing price, here 50 * (opened + 1). The record holds
 * the collected count and the number of opened boxes. A click on the box either explains itself by
 * a toast without asking the server, or sends a request whose answer moves the window on or is
 * refused.
 */
using Game.Events.Bombs;
using Tests.Game.Net;

namespace Tests.Game.Events;

public sealed class BombTests : EventWindowTest
{
    private const int TEXT_TOO_LONG = 1019038;
    private const int TEXT_ALL_OPEN = 1019039;
    private const int TEXT_OVER = 1019036;
    private const int TEXT_RECEIVED = 1200032;

    [Theory]
    [InlineData("120|2", "120/150", 313, "strongbox_a", TEXT_TOO_LONG)]
    [InlineData("9999|20", "9,999", 392, "strongbox_c", TEXT_ALL_OPEN)]
    public void ABoxThatCantOpenSaysWhy(string data, string told, int lit, string look, int toast)
    {
        UIEventBombPopup popup = Show<UIEventBombPopup>(LimitedEvent.BOMB, data, param1: 50);
        // With two boxes open the third takes 50 * 3 = 150. Of 392 parts, 120 / 150 would be
        // 313.6, and the bar must show 313, not 314.
        Assert.Equal((told, lit, look), (popup.mProgressValue.Text, (int)MathF.Round(popup.mRemainProgress.Fill * 392), popup.mOpenAni.State));
        popup.OnReceiveItem();
        app.StepFor(0.2f);
        Assert.Equal(GameTableManager.GetText(toast), Toast);
        Assert.Empty(server.Calls);
    }

    [Fact]
    public void TheNextBoxTakesMore()
    {
        // The count stays at 150 while the opened boxes go from 2 to 3, so the next price is 50 *
        // 4 = 200.
        server.Answer = (_, _) => FakeServer.Reply(new RSEventBombPacketBody { buyCnt = 3, bombCnt = 150, received = [new RewardItem { itemId = 10, quantity = 300 }] });
        UIEventBombPopup popup = Show<UIEventBombPopup>(LimitedEvent.BOMB, "150|2", param1: 50);
        popup.OnReceiveItem();
        // At 0.8 seconds the prize is on show and input is locked. By 2 seconds both must be over.
        app.StepFor(0.8f);
        Assert.True(popup.mReward.Node.ActiveInTree && app.Input.Locks.Any);
        app.StepFor(1.2f);
        Assert.Equal(("150/200", false, false), (popup.mProgressValue.Text, popup.mReward.Node.Active, app.Input.Locks.Any));
        Assert.Equal(GameTableManager.GetText(TEXT_RECEIVED), Toast);
    }

    [Theory]
    [InlineData(false, TEXT_TOO_LONG)]
    [InlineData(true, TEXT_OVER)]
    public void ARefusalTellsWhetherTheParadeIsOver(bool isOver, int toast)
    {
        server.Answer = (_, _) => FakeServer.Reply(code: (int)ResponseError.EVENT_NOT_COMPLETED);
        UIEventBombPopup popup = Show<UIEventBombPopup>(LimitedEvent.BOMB, "150|2", param1: 50);
        // The server's refusal is the same in both rows. Only the clock, moved past the plan's
        // end, changes the toast.
        if (isOver)
            UserManager.Instance.SetServerTime(Plan.end + 1);
        popup.OnReceiveItem();
        app.StepFor(0.5f);
        Assert.Equal(GameTableManager.GetText(toast), Toast);
        Assert.Equal("150|2", string.Join('|', Own.data.Select(list => list[0])));
    }
}
