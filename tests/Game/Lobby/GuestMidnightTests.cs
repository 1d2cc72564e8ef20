/*
 * Lets a day pass while the lobby is open, then checks that a badge refresh alone brings the limit
 * sign and that the reopened board has the guests' banner.
 */
using Tests.Game.Account;

namespace Tests.Game.Lobby;

/// <summary>Somebody whom guests come to sees the new day begin in the lobby.</summary>
public sealed class GuestMidnightTests() : VisitTest(() => Visit.RememberWins(30))
{
    [Fact]
    public void TomorrowsGuestsAreKnownAlready()
    {
        UserManager user = UserManager.Instance;
        WaitFor<UIBoardWindow>().Close();
        clock.Pass(TimeSpan.SecondsPerDay);
        // The user manager keeps its own server time, which the clock doesn't move.
        user.SetServerTime(clock.Now.ToUnixTimeSeconds());

        UIEvent.Invoke<EventBadgeRefresh>();
        Assert.True(UIWindowLobby.mInst!.mLeftWidgetDataInfo.mLimitWidget.Node.Active);
        UIWindowLobby.mInst.OnClickBoard();
        WaitFor<UIBoardWindow>();
        Assert.Contains(user.GetSortBannerData(), banner => banner.name == nameof(Shortcuts.GUESTS));
    }
}
