/*
 * Checks that one call of ShowRewardedAd leads to one answer, either the reward callback or an
 * error. Watch turns both callbacks into text in answers, so the tests compare the order of the
 * replies as well as their number. Booster fetches the record anew at each use, because Forget can
 * take it away in between.
 */
using Tests.Game.Account;
using Tests.Game.Stage;

namespace Tests.Game.Ads;

/// <summary>Whoever asks for an advert is answered once, however it goes.</summary>
public sealed class AdvertTests : VisitTest
{
    private readonly List<string> answers = [];

    private static AdRecord Booster => AdManager.Instance.GetAdRecord(AdApiType.STAGE_BOOSTER)!;

    [Fact]
    public void OnlyAWatchedOnePays()
    {
        // One from before waits for the next stage.
        Booster.RewardCount = 1;
        Watch();
        // Refused at once while the first advert is still open, so its error comes before
        // PLAY_FAIL, which hiding the popup brings.
        Watch();
        WaitFor<UIAdLoadingPopup>().InActive();
        visit.App.StepFor(0.5f);
        Assert.Equal(["ALREADY_SHOWN", "PLAY_FAIL"], answers);
        Assert.Equal(1, Booster.RewardCount);
    }

    [Fact]
    public void OtherWindowsMayCloseMeanwhile()
    {
        UIManager.Instance.OpenModalWindow<UIWindowOva>();
        WaitFor<UIWindowOva>();
        Watch();
        UIAdLoadingPopup advert = WaitFor<UIAdLoadingPopup>();
        StageGame.Open<UIWindowOva>()!.Close();
        visit.App.StepFor(1);
        Assert.Empty(answers);

        visit.Click(advert, "close");
        visit.App.StepFor(0.5f);
        Assert.Equal(["gift"], answers);
        // The gift was stored as one use: the first call takes it, the second finds none.
        Assert.True(Booster.UsePlayReward());
        Assert.False(Booster.UsePlayReward());
    }

    [Fact]
    public void ThereAreOnlySoManyInADay()
    {
        while (Booster.RemainCount > 0)
            Booster.Deduction();
        Watch();
        AdManager.Instance.Forget();
        Watch();
        visit.App.Http.IsCut = true;
        // Nothing here restores the record, yet the cut line is reported first.
        Watch();
        Assert.Equal(["NOT_ENOUGH_REMAIN_COUNT", "NOT_FIND_ADRECORD", "DISCONENCT"], answers);
    }

    private void Watch() =>
        AdManager.Instance.ShowRewardedAd(AdApiType.STAGE_BOOSTER, () => answers.Add("gift"), error => answers.Add($"{error}"));
}
