using Bench;
using Game.Town.Tower;
using Tests.Game.Account;

namespace Tests.Game.Town;

/// <summary>A repair is paid once and shown once, whatever is lost between the game and the town's books.</summary>
public sealed class RepairTests : WorldTest
{
    private const int STARS = 33;

    private readonly Visit visit;

    private static LobbyBGManager Town => LobbyBGManager.Instance;

    public RepairTests()
    {
        visit = new Visit(world, folder, () => Visit.RememberWins(STARS / 3));
        visit.GoToLobby();
        TakeDailyGift();
        Town.IsSelectedAutoBuying = false;
    }

    [Theory]
    [InlineData(0)]
    // The game asks again by itself, once.
    [InlineData(1)]
    // Then the player has to press again.
    [InlineData(2)]
    public void IsPaidOnce(int lost)
    {
        Assert.Equal((STARS, 0), (Town.mStar, Town.mStep));
        visit.LostAnswers = lost;
        bool isBought = Buy();
        Assert.Equal(lost < 2, isBought);
        if (!isBought)
            Assert.True(Buy());
        visit.WaitFor(() => !Town.IsDirectingBuyStep, "the end of the work");

        Assert.Equal((STARS - 1, 1), (Town.mStar, Town.mStep));
        Assert.Equal((short)1, Ask().step);
        Assert.Equal((short)1, LocalModeManager.Instance.FloorAllInfo.step);
    }

    [Fact]
    public void WhoeverMissedOneLearnsOfIt()
    {
        visit.LostAnswers = 2;
        Assert.False(Buy());
        // Another change makes the server forget the answer that was lost.
        Assert.True(Wait(done => WebManager.Instance.RequestFloorReward(1, reply => done(reply.success))));
        visit.WaitFor(() => Town.mStep == 1, "the town as it is");
        Assert.True(Buy());
        visit.WaitFor(() => !Town.IsDirectingBuyStep, "the end of the work");
        Assert.Equal((STARS - 2, 2), (Town.mStar, Town.mStep));
    }

    /// <summary>Else the game would throw him out where he plays now.</summary>
    [Fact]
    public void WhoeverMissedOneAndReadsThatHeIsSignedInElsewhereStaysThere()
    {
        visit.IsCut = true;
        Assert.False(Buy());
        visit.IsCut = false;
        Shown<UINetworkErrorPopup>()!.OnAgain();
        Visitor elsewhere = new Visitor(world, SystemManager.DeviceID).SignIn();
        Assert.False(Buy());
        // The game asks for many things by itself.
        Ask();
        visit.App.StepFor(5);
        Assert.NotNull(Shown<UIWindowDialogCommon>());
        elsewhere.Ask<RSFloorAllPacketBody>("api/floor/all");
    }

    [Fact]
    public void AWholeFloorPaysForTheNext()
    {
        UIWindowLobbyBG view = UIWindowLobbyBG.mInst!;
        Town.IsSelectedAutoBuying = true;
        Assert.True(Buy());
        visit.WaitFor(() => Town.mStep == Town.mMaxStep && !Town.IsDirectingBuyStep, "the whole garden");
        Assert.True(view.mBtnExpandFloor.ActiveInTree);
        visit.App.StepFor(1);
        // Who moves in belongs to the player by then.
        Shown<UIWindowThemeComplete>()!.Close();
        Shown<UIWindowThemeReward>()!.Close();
        Assert.NotNull(Shown<UIWindowGachaResult>());
        Shown<UIWindowGachaResult>()!.Close();
        // The gift of the day has come meanwhile.
        Shown<UIRewardSinglePopUp>()?.Close();
        visit.App.StepFor(1);
        view.OnClickExpandFloor();
        visit.WaitFor(() => Shown<UIRewardSinglePopUp>() != null, "the gift of the floor");
        UIRewardSinglePopUp gift = Shown<UIRewardSinglePopUp>()!;
        Assert.Equal(("Workshop x1", "A thank-you from the whole floor."), (gift.mDesc!.Text, gift.mLabelMsg!.Text));
        gift.OnConfirm();
        visit.WaitFor(() => Shown<UIWindowMapTheme>() != null, "the player's furniture");
        Shown<UIWindowMapTheme>()!.mListView.GetItemObject(0)!.Get<UIScrollItemMapTheme>()!.OnClickSelectTheme();
        Shown<UIWindowDialogCommon>()!.OnConfirmClick();
        visit.WaitFor(() => Town.mCurMaxFloor == 3, "the workshop");
        Assert.Equal([90100, 91100, 92100], Ask().floors);
        Assert.Equal(0, Town.mStep);
    }

    public override void Dispose()
    {
        visit.Dispose();
        base.Dispose();
    }

    /// <summary>It greets whoever comes, and would lie above the town.</summary>
    private void TakeDailyGift()
    {
        visit.WaitFor(() => Shown<UIRewardSinglePopUp>() != null, "the gift of the day");
        Shown<UIRewardSinglePopUp>()!.Close();
        Shown<UIWindowAttendance>()!.Close();
        visit.App.StepFor(1);
    }

    private static T? Shown<T>() where T : UIBaseWindow => UIManager.Instance.FindUIWindow<T>(active: true);

    private bool Buy() => Wait(done => UIWindowMapDeco.BuyStep(done));

    private RSFloorAllPacketBody Ask()
    {
        RSFloorAllPacketBody? town = null;
        Wait(done => WebManager.Instance.RequestFloorAll(reply =>
        {
            town = reply.body as RSFloorAllPacketBody;
            done(reply.success);
        }));
        return town!;
    }

    private bool Wait(Action<Action<bool>> ask)
    {
        // A second press within the blink of an eye would count as the same.
        visit.App.StepFor(1);
        bool? answer = null;
        ask(isSuccess => answer = isSuccess);
        visit.WaitFor(() => answer != null, "an answer");
        return answer!.Value;
    }
}
