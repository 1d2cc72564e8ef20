using Game.Events.Run;

namespace Tests.Game.Events;

public sealed class RunTests : EventWindowTest
{
    [Theory]
    [InlineData(10011, "10", "11", "12")] // the flag at 11 stands at the post itself
    [InlineData(10012, "11", "12", "")]
    [InlineData(10001, "", "1", "6 10")]
    [InlineData(10100, "12", "100", "")] // the end of the road
    public void ThePostTellsWhatIsNearest(short won, string passed, string now, string ahead)
    {
        GameTableManager.Instance.SetTable([.. new[] { 5, 9, 10, 11 }.Select(stage => new EventRunTable { index = stage, step = stage, stage = stage, rewardId = 10 })]);
        UserManager.Instance.SetBestStageIndex(StageModeType.Normal, won);
        UserManager.Instance.GetClearStageList()[won] = new StageClearInfo { mIndex = won };
        UIEventRunPopup popup = Show<UIEventRunPopup>(LimitedEvent.RUN, "10001|");
        Assert.Equal((passed, now, ahead), (Shown(popup.mPreSignStageLabel[^1..]), popup.mCurrentSignStageLabel.Text, Shown(popup.mNextSignStageLabel)));
    }

    private static string Shown(Label[] signs) => string.Join(' ', signs.Where(sign => sign.Node.ActiveInTree).Select(sign => sign.Text));
}
