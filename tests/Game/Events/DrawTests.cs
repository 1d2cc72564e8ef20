/*
 * Draws a capsule, closes the window early or in mid-show, and checks that the prize is booked all
 * the same. The fake server answers with the new record and the new total of gems. After the
 * close, the goods, the input locks and a reopened window must all agree with that answer.
 */
using Game.Events.Capsules;
using Game.Tools;
using Tests.Game.Net;

namespace Tests.Game.Events;

/// <summary>What happens to a prize while its window shows how it comes.</summary>
public sealed class DrawTests : ServerTest
{
    private const int GEMS = (int)GoodsType.Diamond;

    private int goodsShown;

    public DrawTests()
    {
        LoadedGame.LoadTables();
        UIEvent.AddEvent<EventGoodsChange>(_ => goodsShown++);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)] // the player has gone before the answer came
    public void APrizeStaysThoughTheWindowGoes(bool isEarly)
    {
        EventMasterData plan = new() { name = "CAPSULE", id = 5, begin = 1, end = long.MaxValue };
        UserManager.Instance.mArrayEventMasterData = [plan];
        UserManager.Instance.SetEventAllData([Record(turns: 0)]);
        server.Answer = (_, _) => FakeServer.Reply(new RSEventCapsulePacketBody
        {
            picked = 1002, data = Record(turns: 1, 1002), received = [new RewardItem { itemId = GEMS, quantity = 10, total = 40 }],
        });
        UIEventCapsulePopup popup = UIManager.Instance.OpenModalWindow<UIEventCapsulePopup>()!;
        popup.SetEventData(plan, Record(turns: 0));
        app.StepFor(1);

        popup.OnGachaButton();
        // In the late case the lock tells that the show has begun, and one more second leads into
        // it. In the early case the window closes before the app takes another step.
        if (!isEarly)
        {
            Assert.True(app.StepUntil(() => app.Input.Locks.Any, 5));
            app.StepFor(1);
        }
        popup.OnClose();
        app.StepFor(5);

        // 40 is the total from the answer, not the quantity of 10 added to something.
        Assert.Equal((40, false), (InventoryManager.Instance.GetGoodsQuantity(GoodsType.Diamond), app.Input.Locks.Any));
        Assert.NotEqual(0, goodsShown);
        UIManager.Instance.OpenModalWindow<UIEventCapsulePopup>()!.SetEventData(plan, UserManager.Instance.GetEventData(plan.id));
        // This reads the window through the first reference, which works because reopening brings
        // back the same one. Capsule 1002, the second, is now gone.
        Assert.Equal([true, false, true, true, true, true], popup.mCapsuleObj.Select(capsule => capsule.Active));
    }

    private static EventData Record(long turns, params long[] opened) =>
        new() { name = "CAPSULE", id = 5, data = [[long.MaxValue], [5, turns, 0], [.. opened]] };
}
