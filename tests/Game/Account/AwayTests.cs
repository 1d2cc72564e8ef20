/*
 * Checks that a player who has left the game gets a notice and a badge once his hearts are full.
 * The test sets up a heart that is nearly due, leaves, perhaps comes back, and lets the time pass.
 */
using Tests.Game.Stage;

namespace Tests.Game.Account;

/// <summary>The game stands open, and the player does something else.</summary>
public sealed class AwayTests : VisitTest
{
    private const int HEARTS_FULL = 1017000;
    /// <summary>
    /// Seconds until the last heart is due.
    /// </summary>
    private const int SOON = 20;

    [Theory]
    [InlineData(true, true, false, 1)]
    [InlineData(true, true, true, 1)]
    [InlineData(true, false, false, 0)]
    [InlineData(false, true, false, 0)]
    public void FullHeartsAreToldToWhoIsStillAwayAndWantsToKnow(bool isWanted, bool staysAway, bool isPlaying, int notices)
    {
        if (isPlaying)
        {
            visit.EnterStage();
            visit.WaitFor(() => StageGame.IsPlaying, "the first stage");
        }
        PushManager.Instance.IsHeartFull = isWanted;
        ContentsConfiguration rules = GameTableManager.Instance.ContentsConf!;
        InventoryManager.Instance.SetGoodsQuantity(GoodsType.Heart, rules.heartMax - 1);
        // One heart is missing, and its time began heartRegen - 20 seconds ago, so it fills 20
        // seconds from now.
        UserManager.Instance.SetHeartTime(ServerClock.Seconds - rules.heartRegen + SOON);

        visit.App.IsLeft = true;
        visit.App.StepFor(1);
        // In the row that comes back here, the heart is still 19 seconds off, so no notice may
        // follow.
        visit.App.IsLeft = staysAway;
        visit.App.StepFor(SOON + 5);

        string text = GameTableManager.GetText(HEARTS_FULL);
        List<string> shown = ((QuietMachine)visit.App.Device.Machine).Notices;
        Assert.Equal((notices, notices), (shown.Count(notice => notice == text), visit.App.Screen.Badge));

        // Coming back removes the notice and the badge.
        visit.App.IsLeft = false;
        Assert.Equal((0, 0), (shown.Count, visit.App.Screen.Badge));
    }
}
