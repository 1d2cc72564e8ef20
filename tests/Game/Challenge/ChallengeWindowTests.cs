/*
 * Follows the challenge window through refreshes and weekly seasons. The tests open the window,
 * move the time with Pass, and wait for a new answer in mInfo or for the buttons to change. A
 * season is told by a number of seconds, so the next one is WEEK higher.
 */
using Tests.Game.Account;

namespace Tests.Game.Challenge;

public sealed class ChallengeWindowTests() : VisitTest(() => Visit.RememberWins(MainRoad.Length))
{
    private const int WEEK = 7 * 24 * 3600;

    [Fact]
    public void TheRankingCanBeAskedForNowAndThenAndANewSeasonBeginsByItself()
    {
        UIWindowLobby.mInst!.OnStageEnter();
        UIWindowStageChallenge window = WaitFor<UIWindowStageChallenge>();
        RSChallengeLobbyPacketBody first = window.mInfo!;
        Assert.Equal((0, false), (first.rank, window.mSwitch!.Active));

        window.OnRankingRefrshClick();
        Assert.NotNull(Visit.Open<UIWindowToast>());
        visit.App.StepFor(1);
        // Asking too early only brings a toast; the same object shows that no new answer was
        // stored.
        Assert.Same(first, window.mInfo);

        // One second past the refresh time, so the request goes through.
        Pass(GameTableManager.Instance.ContentsConf!.challengeRefreshTime + 1);
        window.OnRankingRefrshClick();
        visit.WaitFor(() => window.mInfo != first, "a fresh ranking");
        Assert.Equal(first.season, window.mInfo!.season);

        Pass(WEEK);
        // The season is over, so this press fetches the new one; the next press opens the ready
        // window.
        window.GameStartCallBack();
        visit.WaitFor(() => window.mInfo!.season == first.season + WEEK, "the new season");
        window.GameStartCallBack();
        Assert.NotNull(Visit.Open<UIWindowStageReady>());
    }

    [Fact]
    public void TheOpenWindowShowsTheSeasonThatBegins()
    {
        UIWindowLobby.mInst!.OnStageEnter();
        UIWindowStageChallenge window = WaitFor<UIWindowStageChallenge>();
        long season = window.mInfo!.season;
        Pass(WEEK);
        visit.WaitFor(() => window.mInfo!.season == season + WEEK, "the new season");
    }

    [Fact]
    public void NoStepIsOfferedAfterTheLastUntilTheNewSeason()
    {
        short last = (short)UserManager.GetMaxChallengeStep();
        UserManager.Instance.SetChallengeStep((short)(last - 1));
        UIWindowStageChallenge window = UIManager.Instance.OpenModalWindow<UIWindowStageChallenge>()!;
        Assert.Equal((true, false), (window.mStart!.Active, window.mClimbed!.Active));

        UserManager.Instance.SetChallengeStep(last);
        // Both windows are filled again so that they show the step just set.
        window.SetInfo(null);
        UIWindowLobby.mInst!.SetInfo(null);
        Assert.Equal((false, true), (window.mStart.Active, window.mClimbed.Active));
        Assert.Equal("All 30 steps done!", UIWindowLobby.mInst.mChallengeStageLabel.Text);

        // No SetInfo this time: the open window has to notice the new season itself and offer a
        // step again.
        Pass(WEEK);
        visit.App.StepFor(1.5f);
        Assert.Equal((true, false), (window.mStart.Active, window.mClimbed.Active));
    }

    private void Pass(long seconds)
    {
        // Who presses twice is only heard once.
        visit.App.StepFor(1);
        // The clock and the server time that the game keeps are separate, so both are moved.
        clock.Pass(seconds);
        UserManager.Instance.SetServerTime(clock.Now.ToUnixTimeSeconds());
    }
}
