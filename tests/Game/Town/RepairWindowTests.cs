/*
 * Follows a repair from the sign on the tower through the offer, the payment and the building to
 * the feast for a whole floor. Tests open a town with a number of floors and finished steps, and
 * TapSign presses the sign and returns the offer. Whether one repair is bought or the rest of the
 * floor follows depends on IsSelectedAutoBuying, which the offer's toggle changes too. Building
 * takes time, so the tests step the app until the windows or the town say it is over.
 */
namespace Tests.Game.Town;

/// <summary>From the sign on a repair to what takes the place of the rubble.</summary>
public sealed class RepairWindowTests : TownWindowTest
{
    private const int FLOORS = 3;

    [Fact]
    public void OffersTheNextRepair()
    {
        Open(FLOORS, steps: 4);
        UIWindowMapDeco offer = TapSign();
        // Four of ten steps make 40%, and the offer names the fifth.
        Assert.Equal(("Floor 3", "40.00%", "Steam organ", "2"),
            (offer.mLabelFloor.Text, offer.mLabelPercent.Text, offer.mLabelStepTitle.Text, offer.mLabelStepCost.Text));

        // Filling the window again must replace the picture, not add a second one.
        offer.SetInfo(null);
        Node picture = Assert.Single(offer.mPanelStep.Node.Children);
        Rect drawn = picture.WidgetBounds(offer.mPanelStep.Node);
        Rect room = offer.mPanelStep.ClipArea;
        // The picture is scaled by whichever side is tighter, which takes up 92% of the room; the
        // other side stays smaller. It is centred and stands near the bottom.
        Assert.Equal(0.92f, Math.Max(drawn.Width / room.Width, drawn.Height / room.Height), tolerance: 0.001f);
        Assert.Equal(room.Center.X, drawn.Center.X, tolerance: 0.1f);
        Assert.InRange(drawn.Bottom, room.Bottom, room.Bottom + 20);
    }

    [Fact]
    public void BuysIt()
    {
        Open(FLOORS, steps: 4);
        // Without this the game would go on buying, and the count below would be more than one
        // step.
        Press(TapSign().mToggleAuto.Node);
        Assert.False(Town.IsSelectedAutoBuying);
        Press(Shown<UIWindowMapDeco>()!.mObjScreenUseAbleBtn);
        Assert.Null(UIWindowMapDeco.Inst);
        Assert.True(app.StepUntil(() => !Town.IsDirectingBuyStep, 15));
        // The fifth step costs 2, so 99 stars become 97.
        Assert.Equal((5, 97), (Town.mStep, Town.mStar));
        Assert.True(View.GetStepObject(FLOORS - 1, 5)!.mTrSprite.Node.ActiveInTree);
    }

    [Fact]
    public void WithoutStarsSomeCanBeWon()
    {
        Open(FLOORS, steps: 4);
        Town.SetStar(1, isReserve: false);
        // The offer closes although 1 star can't pay for 2; the window about missing stars takes
        // its place, and nothing is bought or begun.
        Press(TapSign().mObjScreenUseAbleBtn);
        Assert.Null(UIWindowMapDeco.Inst);
        Assert.Equal("Stars: 1/2", WaitFor<UIWindowLackStar>().mCount.Text);
        Assert.Equal((4, 1, false), (Town.mStep, Town.mStar, Town.IsDirectingBuyStep));
    }

    /// <summary>The last repairs of all are the dearest.</summary>
    [Fact]
    public void EachStarOfThePriceHasItsPlace()
    {
        Open(floors: 10, steps: 9);
        Town.SetStar(3, isReserve: false);
        UIWindowLackStar missing = UIManager.Instance.OpenModalWindow<UIWindowLackStar>()!;
        // The price gives 4 places, of which the 3 stars at hand fill all but one.
        Assert.Equal((4, 3), (missing.mPlaces.Count(place => place.Active), missing.mStars.Count(star => star.ActiveInTree)));
    }

    /// <summary>The tenth repair is a feast, a helper moves in, and another floor can follow.</summary>
    [Theory]
    [InlineData(9, false)]
    // The rest of the floor builds itself.
    [InlineData(6, true)]
    public void TheTenthIsAFeast(int steps, bool isGoingOn)
    {
        // From step 9 a single repair completes the floor; from step 6 four follow each other,
        // during which the lobby's menu is hidden.
        Town.IsSelectedAutoBuying = isGoingOn;
        Open(FLOORS, steps);
        Press(TapSign().mObjScreenUseAbleBtn);
        if (isGoingOn)
        {
            WaitFor<UIWindowMapDecoAuto>(seconds: 5);
            Assert.False(UIWindowLobby.mInst!.mGroup.Active);
        }

        UIWindowThemeComplete done = WaitFor<UIWindowThemeComplete>(seconds: 60);
        Assert.Equal(("All done!", "Workshop"), (done.mLabelTitle.Text, done.mLabelRewardName.Text));
        Assert.Single(done.mThemePanel.Node.Children);
        Press(done, "hooray");
        done.Close();
        UIWindowThemeReward helper = WaitFor<UIWindowThemeReward>();
        Assert.Equal("Flint", helper.mLabelRewardName.Text);
        Press(helper, "hello");

        // The furniture shown at the feast has to be gone from its panel once the windows are
        // closed.
        Assert.Empty(done.mThemePanel.Node.Children);
        Assert.Null(Shown<UIWindowThemeReward>());
        Assert.True(UIWindowLobby.mInst!.mGroup.Active);
        // A lock left over from the feast would leave the player unable to press anything.
        Assert.False(app.Input.Locks.Any);
        Press(View.mBtnExpandFloor);
        UIWindowMapTheme list = WaitFor<UIWindowMapTheme>();
        Press(list.mListView.GetItemObject(0)!.FindDeep("select")!);
        Press(WaitFor<UIWindowDialogCommon>(), "confirm");
        // Floors are counted from 1 but indexed from 0, so the new fourth floor is looked at as
        // index 3, and its repairs begin at 0.
        Assert.Equal((FLOORS + 1, 0, FLOORS), (Town.mCurMaxFloor, Town.mStep, View.CurFloorIDX));
        Assert.Null(Shown<UIWindowMapTheme>());
    }

    [Fact]
    public void TheNoticeTellsWhatFollowsTheRepairInWork()
    {
        Town.IsSelectedAutoBuying = true;
        Open(FLOORS, steps: 4);
        Press(TapSign().mObjScreenUseAbleBtn);
        UIWindowMapDecoAuto notice = WaitFor<UIWindowMapDecoAuto>(seconds: 5);
        // The fifth repair is in work, so the notice names the sixth. When the second purchase
        // begins, it moves on to the seventh.
        Assert.Equal("Next: Little boiler", notice.mNext.Text);
        Assert.True(app.StepUntil(() => Town.AutoBuyCnt == 2, 20));
        app.StepFor(1);
        Assert.Equal("Next: Workbench", notice.mNext.Text);
    }

    [Fact]
    public void SmallThingsAreDrawnFineEnoughToBeEnlarged()
    {
        Open(FLOORS, steps: 3);
        Sprite picture = TapSign().mPanelStep.Node.GetAll<Sprite>(Search.BelowWithHidden).First();
        SpriteInfo drawn = app.Assets.Sprite(picture.Image)!;
        // The picture in the atlas has at least twice the width at which it is normally drawn.
        Assert.True(drawn.Rect.Width >= 2 * drawn.Size.X, $"{picture.Image} would be blurred.");
    }

    [Fact]
    public void TheNoticeGoesAlsoWhenTheLastRepairWasDoneBehindAPage()
    {
        Town.IsSelectedAutoBuying = true;
        Open(FLOORS, steps: 0);
        // So few stars soon end the building by themselves.
        Town.SetStar(4, isReserve: false);
        Press(TapSign().mObjScreenUseAbleBtn);
        WaitFor<UIWindowMapDecoAuto>(seconds: 5);
        // The page covers the lobby while the last repair ends, so the notice has to be cleared
        // away without being seen.
        UIManager.Instance.HistorySaveAndOpenWindow<UIWindowInven>();
        Assert.True(app.StepUntil(() => Town is { AutoBuyCnt: 0, IsDirectingBuyStep: false }, 60), "it builds for ever");

        UIManager.Instance.LoadHistory();
        app.StepFor(1);
        Assert.Null(Shown<UIWindowMapDecoAuto>());
        Assert.True(UIWindowLobby.mInst!.mGroup.Active);
    }

    [Fact]
    public void AFriendWhoMovesInIsGreetedAsOne()
    {
        const int PUDDLE = 190;
        Open(FLOORS, steps: 0);
        Assert.Equal("New neighbour!", Greet(new RewardItem { itemId = PUDDLE, lv = 1 }).mLabelTitle.Text);
        // Experience on a helper still at level 1 shows that the player had her already.
        Assert.Equal("A familiar face!", Greet(new RewardItem { itemId = PUDDLE, lv = 1, exp = 1 }).mLabelTitle.Text);

        // Who can't learn any more brings something else.
        UIWindowThemeReward grown = Greet(new RewardItem { itemId = (int)GoodsType.MysteryPiece, quantity = 10, replaced = 1 });
        Assert.Equal("A familiar face!", grown.mLabelTitle.Text);
        Press(WaitFor<UIWindowThemeReward>(), "hello");
        WaitFor<UIRewardSinglePopUp>();

        static UIWindowThemeReward Greet(RewardItem gift) =>
            UIManager.Instance.OpenModalWindow<UIWindowThemeReward>(new UIWindowThemeReward.Info(PUDDLE, gift))!;
    }

    /// <summary>Nothing can follow on top of the tower, but its last floor is no less of a feast.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void TheLastFloorIsAFeastToo(bool hasFurnitureGift)
    {
        Open(Town.MaxFloor, steps: 9);
        if (!hasFurnitureGift)
            Town.UpdateRewardThemes([Town.mCurMaxFloorThemeID]);
        Press(TapSign().mObjScreenUseAbleBtn);
        Press(WaitFor<UIWindowThemeComplete>(seconds: 60), "hooray");
        // Where a new floor would be offered, the tower shows the sign to wait, and the floor's
        // reward can still be taken.
        Assert.True(app.StepUntil(() => View.mObjWaitUpdate.ActiveInTree, 10), "the feast never ended");
        Assert.Null(Shown<UIWindowThemeReward>());
        Assert.False(View.mBtnExpandFloor.ActiveInTree);
        Assert.True(View.mBtnFloorReward.ActiveInTree);
    }

    /// <summary>They lie on the signs around the tower, and below the menu of the lobby.</summary>
    [Fact]
    public void WordsAreNeverHiddenBySigns()
    {
        Open(FLOORS, steps: 4);
        (Panel words, UIWindowLobby lobby) = (View.mSpeakObj.Node.Get<Panel>()!, Shown<UIWindowLobby>()!);
        // The order must be above the lobby's own panel but no higher than that of its options.
        Assert.InRange(words.Order, lobby.mPanel!.Order + 1, lobby.mOption.Node.Get<Panel>()!.Order);
    }

    /// <summary>
    /// Goes through the sign as a player does, so it works only while a repair is on offer.
    /// </summary>
    private UIWindowMapDeco TapSign()
    {
        Press(View.mBuyObj.Node);
        return WaitFor<UIWindowMapDeco>();
    }
}
