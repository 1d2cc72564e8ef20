using Game.Tools;
using Game.Town.Tower;

namespace Game.Tests.Town;

/// <summary>From the sign on a repair to what takes the place of the rubble, by the buttons that a player has.</summary>
public sealed class RepairWindowTests : AppTest
{
    private const int FLOORS = 3;

    private static LobbyBGManager Town => LobbyBGManager.Instance;
    private static UIWindowLobbyBG View => UIWindowLobbyBG.mInst!;

    public RepairWindowTests()
    {
        LoadedGame.Prepare();
        UserManager.Instance.SetBestStageIndex(StageModeType.Normal, 10020);
    }

    [Fact]
    public void OffersTheNextRepair()
    {
        Open(steps: 4);
        Offer();
        UIWindowMapDeco offer = UIWindowMapDeco.Inst!;
        Assert.Equal(("Floor 3", "40.00%", "Steam organ", "2"),
            (offer.mLabelFloor.Text, offer.mLabelPercent.Text, offer.mLabelStepTitle.Text, offer.mLabelStepCost.Text));

        offer.SetInfo(null);
        Node picture = Assert.Single(offer.mPanelStep.Node.Children);
        Rect drawn = picture.WidgetBounds(offer.mPanelStep.Node);
        Rect room = offer.mPanelStep.ClipArea;
        Assert.Equal(0.95f, Math.Max(drawn.Width / room.Width, drawn.Height / room.Height), tolerance: 0.001f);
        Assert.True(Vector2.Distance(room.Center, drawn.Center) < 0.1f);
    }

    [Fact]
    public void BuysIt()
    {
        Open(steps: 4);
        Offer();
        Touch.Click(UIWindowMapDeco.Inst!.mToggleAuto.Node);
        Assert.False(Town.IsSelectedAutoBuying);
        app.Step();
        Build();
        Assert.Null(UIWindowMapDeco.Inst);
        Assert.True(app.StepUntil(() => !Town.IsDirectingBuyStep, 15));
        Assert.Equal((5, 97), (Town.mStep, Town.mStar));
        Assert.True(View.GetStepObject(FLOORS - 1, 5)!.mTrSprite.Node.ActiveInTree);
    }

    [Fact]
    public void WithoutStarsSomeCanBeWon()
    {
        Open(steps: 4);
        Town.SetStar(1, isReserve: false);
        Offer();
        Build();
        Assert.Null(UIWindowMapDeco.Inst);
        Assert.Equal("Stars: 1/2", UIManager.Instance.FindUIWindow<UIWindowLackStar>(active: true)!.mCount.Text);
        Assert.Equal((4, 1, false), (Town.mStep, Town.mStar, Town.IsDirectingBuyStep));
    }

    private void Open(int steps)
    {
        TownKickStart.Fill(FLOORS, steps);
        UIManager.Instance.OpenModalWindow<UIWindowLobbyBG>();
        UIManager.Instance.OpenModalWindow<UIWindowLobby>();
        app.StepFor(0.5f);
    }

    private void Offer()
    {
        Touch.Click(View.mBuyObj.Node);
        Assert.True(app.StepUntil(() => UIWindowMapDeco.Inst != null, 2));
        app.StepFor(0.3f);
    }

    private void Build()
    {
        Assert.True(Touch.Click(UIWindowMapDeco.Inst!.mObjScreenUseAbleBtn));
        app.StepFor(0.3f);
    }
}
