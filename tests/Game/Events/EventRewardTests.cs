/*
 * Closes a prize window by hand before its own delay is over and checks that its toast comes once.
 */
using Game.Tools;

namespace Tests.Game.Events;

public sealed class EventRewardTests : AppTest
{
    [Fact]
    public void APrizeThatIsClosedByHandSaysItsWordOnce()
    {
        LoadedGame.Prepare();
        UIEventRewardPopup prize = UIManager.Instance.OpenModalWindow<UIEventRewardPopup>()!;
        prize.SetTitle("Last time", IsRedRibbon: true);
        prize.SetItemInfo((int)GoodsType.Gold, 500, closeDelay: 2, "By letter");
        Assert.Equal((false, "x500"), (prize.mTitleRibbon.Node.Active, prize.mCount.Text));

        // The window would close itself after 2 seconds. It is closed after 1 and its toast
        // removed, so if the old delay still ran, the next 3 seconds would bring a second toast.
        app.StepFor(1);
        prize.OnClose();
        UIWindowToast toast = UIManager.Instance.FindUIWindow<UIWindowToast>(active: true)!;
        toast.CloseImmediate();
        app.StepFor(3);
        Assert.Null(UIManager.Instance.FindUIWindow<UIWindowToast>(active: true));
        Assert.False(prize.Node.Active);
    }
}
