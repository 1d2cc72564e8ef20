using Game.Tools;

namespace Tests.Game.Passes;

public sealed class BattlePassTests : AppTest
{
    /// <summary>Somebody who has come eleven times sees the last days, unless an older gift waits.</summary>
    [Theory]
    [InlineData(0, 0)]
    [InlineData(5, 5)]
    [InlineData(10, 8)]
    [InlineData(11, 8)]
    public void TheListBeginsWhereAGiftWaits(int taken, int first)
    {
        LoadedGame.Prepare();
        UserManager.Instance.SetTotalAttend(11);
        UserManager.Instance.SetAttendList(isFree: true, [.. Enumerable.Range(1, taken).Select(day => (short)day)]);
        UIListView list = UIManager.Instance.OpenModalWindow<UIWindowBattlePass>()!.mListView;
        app.StepFor(1);
        Assert.Equal(list.GetFocusPos(first), list.mScrollView!.Node.Position);
    }
}
