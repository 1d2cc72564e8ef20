/*
 * Shortens the night shift's track to two gifts and checks that the window hides the places left
 * over and marks the right gift as waiting.
 */
using Game.Events.NightShift;

namespace Tests.Game.Events;

public sealed class GiftTrackTests : EventWindowTest
{
    /// <summary>Places without a gift would look as if it had been taken.</summary>
    [Fact]
    public void ATrackMayHaveFewerGiftsThanPlaces()
    {
        GameTableManager.Instance.SetTable(
            new EventNightShiftTable { index = 1, requireCount = 30, rewardId = 10, rewardCount = 500 },
            new EventNightShiftTable { index = 2, requireCount = 60, rewardId = 6, rewardCount = 10 });
        // The track is built again from the new rows, before Show reads it.
        GameTableManager.Instance.WrappingNightShift();
        UIEventNightShiftPopup popup = Show<UIEventNightShiftPopup>(LimitedEvent.NIGHTSHIFT, "T,45||0,0,0|");
        Assert.Equal([true, true, false, false, false], popup.mRewardArray.Select(place => place.Node.Active));
        // A count of 45 is past the 30 of the first gift but short of the 60 of the second.
        Assert.Equal((true, false), (popup.mRewardArray[0].IsWaiting, popup.mRewardArray[1].IsWaiting));
    }
}
