/*
 * Walks into an event's window, starts its toy and closes the window in mid-movement. Both tests
 * go through Leave and differ only in window, kind and button. The window must open again without
 * a prize popup or a lock left behind, and the goods must stay the same when the player comes
 * back.
 */
using Game.Events.Marble;
using Game.Events.Roulette;

namespace Tests.Game.Events;

/// <summary>A window may close while its toy still moves. The prize is the player's, and nothing stays locked.</summary>
public sealed class LeavingTests : IDisposable
{
    private readonly Walk walk = new();

    /// <summary>
    /// This is read anew on each use, which is why Leave freezes it with ToArray before the player
    /// comes again.
    /// </summary>
    private static IEnumerable<(int, long)> Goods => Enum.GetValues<GoodsType>()
        .Select(goods => ((int)goods, InventoryManager.Instance.GetGoodsQuantity(goods)));

    public void Dispose() => walk.Dispose();

    [Fact]
    public void ATurningWheel() => Leave<UIEventRoulettePopup>(LimitedEvent.ROULETTE, "spin");

    [Fact]
    public void AWalkingFigure() => Leave<UIEventMarblePopup>(LimitedEvent.MARBLE, "roll");

    private void Leave<T>(LimitedEvent kind, string button) where T : UIEventPopup
    {
        string sign = $"events/{kind}".ToLowerInvariant();
        walk.BeginWith(kind).Come(won: 24).Press<UIWindowLobby>(sign).Press<T>(button)
            .Await(() => App.Current.Input.Locks.Any, "something that moves");
        // Long enough for the toy to be moving, and the close falls in the middle of it.
        App.Current.StepFor(0.4f);

        Visit.Open<T>()!.OnClose();

        walk.Press<UIWindowLobby>(sign).See<T>();
        Assert.Null(Visit.Open<UIEventRewardPopup>());
        Assert.False(App.Current.Input.Locks.Any);
        var shown = Goods.ToArray();
        walk.Come();
        Assert.Equal(Goods, shown);
    }
}
