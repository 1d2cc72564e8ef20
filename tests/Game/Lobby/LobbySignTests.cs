/*
 * Checks that the event signs and the board button wait for the stage in eventStart, while the
 * special offer and the limit sign don't. Changes to the configuration or the player show only
 * after EventBadgeRefresh.
 */
using Tests.Game.Account;

namespace Tests.Game.Lobby;

/// <summary>The signs beside the tower.</summary>
public sealed class LobbySignTests() : VisitTest(() => Visit.RememberWins(19))
{
    /// <summary>
    /// Counts only signs directly under "events", which leaves out those that hang elsewhere.
    /// </summary>
    private static int Shown => UIWindowLobby.mInst!.Node.GetAll<UIEventWidget>().Count(sign => sign.Node.Parent!.Name == "events");

    [Fact]
    public void OnlyEventsWaitForTheirStage()
    {
        // Friday, when the week's sale has just opened and the offer still runs.
        ComeBackAfter(TimeSpan.FromHours(47));
        GameTableManager.Instance.ContentsConf!.eventStart = GameTables.FIRST_STAGE + 19;
        UIEvent.Invoke<EventBadgeRefresh>();
        UIWindowLobby lobby = UIWindowLobby.mInst!;
        Assert.True(lobby.mRightWidgetDataInfo.mSpecialOfferWidget.Node.ActiveInTree);
        Assert.True(lobby.mLeftWidgetDataInfo.mLimitWidget.Node.ActiveInTree);
        Assert.Equal((0, false), (Shown, IsBoardOffered()));

        // Exactly the number set as eventStart, so reaching it is enough.
        UserManager.Instance.SetBestStageIndex(StageModeType.Normal, GameTables.FIRST_STAGE + 19);
        UIEvent.Invoke<EventBadgeRefresh>();
        Assert.NotEqual(0, Shown);
        Assert.True(IsBoardOffered());

        bool IsBoardOffered()
        {
            // The button's state is worked out in this call, so it is repeated before each look.
            lobby.mOption.ButtonShowAndSetting();
            return lobby.mOption.mBoard!.Active;
        }
    }
}
