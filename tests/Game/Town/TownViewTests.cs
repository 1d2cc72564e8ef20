/*
 * Checks that the town's records come out right whatever happens to the window that shows them.
 * The constructor fills a town of three floors, opens its window and counts finished repairs. Each
 * test then acts on the data through Town or on the window through View, lets frames pass with
 * app.Step, StepFor or StepUntil, and compares what is recorded with what is drawn. Both are
 * singletons, so the state must be filled before the window is refreshed, and View can't be relied
 * on once a test has closed it.
 */
using Game.Tools;
using Game.Town.Tower;

namespace Tests.Game.Town;

/// <summary>What is on the screen may be closed, hurried or missing: the town's books go on.</summary>
public sealed class TownViewTests : AppTest
{
    /// <summary>
    /// Floors are indexed from zero, so the top one is FLOORS - 1, which is 2.
    /// </summary>
    private const int FLOORS = 3;

    /// <summary>
    /// Counts EventFloorDirectStepFinish. xUnit builds a new instance for each case, so it starts
    /// at zero each time.
    /// </summary>
    private int settled;

    private static LobbyBGManager Town => LobbyBGManager.Instance;
    /// <summary>
    /// Read anew at each use. It can be null after the window has gone, so tests that close it keep
    /// the nodes they need beforehand.
    /// </summary>
    private static UIWindowLobbyBG View => UIWindowLobbyBG.mInst!;

    public TownViewTests()
    {
        LoadedGame.Prepare();
        UserManager.Instance.SetBestStageIndex(StageModeType.Normal, 10020);
        // With automatic buying on, one repair would lead to the next, and the counts below would
        // no longer be those of a single purchase.
        Town.IsSelectedAutoBuying = false;
        // Four repairs are done before the window opens, so it is drawn from this state and the
        // next repair is the fifth.
        TownKickStart.Fill(FLOORS, steps: 4);
        UIManager.Instance.OpenModalWindow<UIWindowLobbyBG>();
        UIEvent.AddEvent<EventFloorDirectStepFinish>(_ => settled++);
        app.Step();
    }

    /// <summary>
    /// Ways to interrupt what is being shown. View and Town are looked up inside the lambdas,
    /// because the data can be listed before a constructor has opened the window.
    /// </summary>
    public static TheoryData<string, Action> Ends => new()
    {
        { "the player watches", () => { } },
        { "he taps to go on", () => View.OnClickSkip() },
        { "the town is closed", () => View.Close() },
        { "the lobby is left", () => UIManager.Instance.RemoveUISubTopLayer() },
        { "another town is shown", () => Town.GoToDream(-1) },
        { "the drawing is missing", () => View.GetThemeFromActiveByIDX(FLOORS - 1)!.Node.Destroy() },
    };

    [Theory]
    [MemberData(nameof(Ends))]
    public void ARepairIsSettledOnce(string how, Action end)
    {
        // Stars and price are read before buying: once the repair is settled, the current step is
        // another one and may have another price.
        short stars = Town.mStar;
        short price = Town.GetCurStepStarCost();
        UIWindowMapDeco.BuyStep(callback: null);
        app.StepFor(0.5f);
        // After half a second the repair is still being shown and the stars are untouched. The
        // interruption therefore falls between buying and settling.
        Assert.Equal((true, stars), (Town.IsDirectingBuyStep, Town.mStar));
        end();
        app.StepFor(15);

        // Exactly one finish event, no repair under way, and the price taken once. Comparing
        // tuples with == also lets the failure name the case, and accepts stars - price being an
        // int.
        Assert.True((1, false, stars - price) == (settled, Town.IsDirectingBuyStep, Town.mStar), how);
        Assert.False(app.Input.Locks.Any);
        // The four repairs from the constructor and this one, read from the locally kept data and
        // not from the window.
        Assert.Equal(5, LocalModeManager.Instance.FloorAllInfo.step);
    }

    /// <summary>Whoever comments on a repair leaves the price of the next one to be read.</summary>
    [Fact]
    public void WordsMakeRoomForThePrice()
    {
        UIWindowMapDeco.BuyStep(callback: null);
        // Both come up only some time after the repair, so the test waits for the two together
        // before it places one beside the other.
        Assert.True(app.StepUntil(() => View.mBuyObj.Node.Active && View.mSpeakObj.Node.Active, 15));

        (UILobbyBGSpeak words, Node sign) = (View.mSpeakObj, View.mBuyObj.Node);
        // Right under the speaker's words, where they would stand without it.
        sign.WorldPosition = words.Node.ToWorld(new Vector2(160, 60));
        words.MakeRoom(sign);
        // The bubble's right edge is its middle plus half its width. The sign's middle is at 160,
        // so an edge of at most 85 leaves it 75 units on that side.
        float edge = words.mBubble.Node.Position.X + words.mBubble.Size.X / 2;
        Assert.InRange(edge, 0, 160 - 75);
    }

    /// <summary>Heads are about 130 high, and the tower is seen from as far as it is in the lobby.</summary>
    [Theory]
    [InlineData(2)]
    [InlineData(3)]
    [InlineData(4)]
    public void ThePriceHidesNobodysFace(int floors)
    {
        // The sign's place can differ with each repair, so all ten are tried. The loop counts
        // those already done, and the message names the one on offer.
        for (int steps = 0; steps < 10; steps++)
        {
            TownKickStart.Fill(floors, steps);
            View.RefreshAll(focusMaxTheme: true, bOtherTheme: true);
            app.Step();
            Assert.True(View.mBuyObj.Node.Active);
            foreach (UILobbyBGPerson person in View.GetThemeFromActiveByIDX(floors - 1)!.People)
            {
                // Both points are turned into the sign's own coordinates, with the eyes 65 below
                // the top of the head. A head 50 to the side with eyes at 40 fails; at 95 to the
                // side any height passes.
                Vector2 head = View.mBuyObj.Node.ToLocal(person.mSpeechPos.WorldPosition), eyes = View.mBuyObj.Node.ToLocal(person.mSpeechPos.ToWorld(new Vector2(0, -65)));
                // The sign's tail is narrow, and may hang between two heads.
                Assert.False(Math.Abs(head.X) < 90 && eyes.Y > 36, $"repair {steps + 1}, neighbour {person.mCharacterID}");
            }
        }
    }

    [Theory]
    [MemberData(nameof(Ends))]
    public void ANewFloorIsBuiltBeforeOnesEyes(string how, Action end)
    {
        // The two lower floors are whole, so index 2 is the next to be built.
        TownKickStart.Fill(FLOORS - 1, steps: 10);
        View.RefreshAll(focusMaxTheme: true, bOtherTheme: true);
        // SelectTheme is given only the theme, so the floor it is meant for has to be set first.
        Town.SelectedFloorIDX_ToChange = FLOORS - 1;
        Town.SelectTheme(92100);
        // Roof and floor are kept here because the window may be gone after the interruption.
        Node roof = View.mRoof;
        UIScrollItemLobbyTheme floor = View.GetThemeFromActiveByIDX(FLOORS - 1)!;
        app.StepFor(0.4f);
        // After 0.4 seconds both are still above their resting places, 2232 and 1550, so the
        // interruption comes while they are falling.
        Assert.True(roof.Position.Y > 2400 && floor.Node.Position.Y > 1600, how);
        Assert.False(View.mBuyObj.Node.Active);
        end();
        app.StepFor(3);

        // Where the window has been closed there is nothing left to measure.
        if (UIWindowLobbyBG.mInst is not { } view)
            return;
        Assert.False(view.mSkip.Active || view.mDirectCloud.Node.Active, how);
        // Another town has its own floors, and a destroyed drawing has no place, so the resting
        // positions count only in the remaining cases.
        if (Town.IsDreaming || floor.Live is null)
            return;
        Assert.Equal((2232, 1550, 1), (roof.Position.Y, floor.Node.Position.Y, floor.Node.Scale.Y));
        Assert.True(view.mBuyObj.Node.Active);
    }

    /// <summary>Another floor can follow the last repair, but isn't offered before that is seen.</summary>
    [Fact]
    public void TheRoofStaysOnDuringTheLastRepair()
    {
        // One repair short of a whole floor, so the purchase below is the last one.
        TownKickStart.Fill(FLOORS, Town.mMaxStep - 1);
        View.RefreshAll(focusMaxTheme: true, bOtherTheme: true);
        float roof = View.mRoof.Position.Y;
        UIWindowMapDeco.BuyStep(callback: null);
        app.StepFor(0.5f);
        // A new window size in the middle of the repair must not lift the roof early either.
        app.Screen.Resize(1469, 918);
        Assert.Equal((true, roof), (Town.IsDirectingBuyStep, View.mRoof.Position.Y));
    }

    [Fact]
    public void StarsThatComeMeanwhileStay()
    {
        UIWindowMapDeco.BuyStep(null);
        app.StepFor(0.5f);
        // The new amount arrives while the repair is being shown. It has to stay 200: settling
        // must not take the price from it afterwards.
        Town.SetStar(200, isReserve: false);
        app.StepFor(15);
        Assert.Equal(200, Town.mStar);
    }

    [Fact]
    public void ThePriceFollowsTheStars()
    {
        Assert.True(View.mBuyObj.mObjAble.Active);
        // One star is less than the price. No refresh is called, so the sign has to change by
        // itself.
        Town.SetStar(1, isReserve: false);
        Assert.Equal((false, true), (View.mBuyObj.mObjAble.Active, View.mBuyObj.mObjDisable.Active));
    }

    /// <summary>In a wide window the town shows between those who talk, who stand behind a counter.</summary>
    [Theory]
    [InlineData(1, 1280, 1024, true)]
    [InlineData(2, 1920, 1080, true)]
    [InlineData(2, 1920, 1080, false)]
    [InlineData(10, 2560, 1080, true)]
    public void NoRoofIsCutOffBehindThoseWhoTalk(int floors, int width, int height, bool isFar)
    {
        app.Screen.Resize(width, height);
        TownKickStart.Fill(floors, Town.mMaxStep);
        View.RefreshAll(focusMaxTheme: true, bOtherTheme: true);
        // After the refresh the tower is seen from afar. The near case scrolls to the current
        // step, so that the view has another place to come back to.
        if (!isFar)
            View.ScrollToCurStep(isImmediately: true);
        app.Step();
        (float roof, Vector2 place, float scale) = (View.mRoof.Position.Y, View.mScrollView.Node.Position, View.mDragScrollViewCustom.CurScale);

        // False starts a talk and true ends it. The events follow each other after 0.1 seconds, so
        // the view has to turn round before it has settled, and ends up in a talk.
        foreach (bool isOver in new[] { false, true, false })
        {
            UIEvent.Invoke<EventStoryShow>(new BoolEventData(isOver));
            app.StepFor(0.1f);
        }
        app.StepFor(1);
        // The roof's place in design units, plus the 380 from there to its tip, which shrink with
        // the zoom: at a scale of 0.5 they are 190.
        float tip = View.mRoof.WorldPosition.Y * App.UNITS_PER_WORLD + 380 * View.mDragScrollViewCustom.CurScale;
        Assert.InRange(tip, 600, 960);
        Assert.False(View.mBtnExpandFloor.Active);

        UIEvent.Invoke<EventStoryShow>(new BoolEventData(true));
        app.StepFor(1);
        // After the talk, roof and zoom must be exactly what they were before the first event.
        // Only the scroll position is allowed one unit of difference.
        Assert.Equal((roof, scale), (View.mRoof.Position.Y, View.mDragScrollViewCustom.CurScale));
        Assert.Equal(0, Vector2.Distance(place, View.mScrollView.Node.Position), tolerance: 1f);
    }

    [Fact]
    public void SignsGoWhilePeopleTalk()
    {
        // A neighbour has to be clicked first, or there would be no words on the screen to hide.
        View.GetThemeFromActiveByIDX(FLOORS - 1)!.People[0].OnClickCharacter();
        Node[] signs = [View.mBuyObj.Node, View.mObjCurFloor, View.mSpeakObj.Node];
        Assert.All(signs, sign => Assert.True(sign.ActiveInTree, sign.Name));
        UIEvent.Invoke<EventStoryShow>(new BoolEventData(false));
        Assert.All(signs, sign => Assert.False(sign.ActiveInTree, sign.Name));
        UIEvent.Invoke<EventStoryShow>(new BoolEventData(true));
        // The neighbour's words aren't asked for again: only the price and the floor sign have to
        // return.
        Assert.True(View.mBuyObj.Node.ActiveInTree && View.mObjCurFloor.ActiveInTree);
    }

    [Fact]
    public void WhoeverLeavesOnTheWayBuysNothing()
    {
        // The click doesn't open the next window at once. The lobby is left one frame later, and
        // the pending purchase must neither open its window nor keep the input locked.
        View.OnClickBuyStep();
        app.Step();
        UIManager.Instance.RemoveUISubTopLayer();
        app.StepFor(1);
        Assert.Null(UIManager.Instance.FindUIWindow<UIWindowMapDeco>(active: true));
        Assert.False(app.Input.Locks.Any);
    }

    [Fact]
    public void NewsOfTheTownAreSeen()
    {
        // Four floors make index 3 the top one, with two repairs done. The test calls no refresh
        // on the window, which has to follow the data.
        Town.SaveFloorData(new RSFloorAllPacketBody { floors = [90100, 91100, 92100, 93100], step = 2 });
        Town.AllDataWrapping();
        Assert.Equal((3, 2), (View.CurFloorIDX, View.GetThemeFromActiveByIDX(3)?.mStep));
    }

    /// <summary>Whoever looks for a button that has just gone touches the street below it.</summary>
    [Fact]
    public void ATouchDoesntLeaveTheTownHalfway()
    {
        View.ScrollToCurStep(isImmediately: true);
        Assert.False(View.IsScaleLow);
        // Starts zooming out over several frames. The touch below comes after five of them, in the
        // middle of that movement.
        View.ZoomMinScale();
        app.Step(5);
        Vector2 street = new(0, -900);
        app.Input.Feed(RawEvent.Down(street));
        app.Step();
        app.Input.Feed(RawEvent.Up(street));
        app.StepFor(1);
        // The touch must not stop the zoom: it arrives at the far view, centred sideways.
        Assert.Equal((true, 0f), (View.IsScaleLow, View.mDragScrollViewCustom.Center.X));
    }

    /// <summary>Fingers are in design units around the middle of the picture.</summary>
    [Theory]
    [InlineData(PointerButton.Main, 300, true)]
    [InlineData(PointerButton.Main, -80, false)]
    [InlineData(PointerButton.Secondary, 300, true)]
    public void IsZoomedByHand(PointerButton button, float way, bool isNear)
    {
        float far = View.mDragScrollViewCustom.CurScale;
        int opened = View.CurFloorIDX;
        // The main button stands for two fingers, 200 apart at first. A way of 300 spreads them to
        // 500, one of -80 brings them to 120. The secondary button zooms without a second finger.
        if (button == PointerButton.Main)
            app.Input.Feed(RawEvent.Down(new Vector2(0, -100), finger: 1));
        app.Input.Feed(RawEvent.Down(new Vector2(0, 100), button, finger: 2));
        app.Step();
        // The way is spread over ten frames, so the zoom follows a movement and not a single jump.
        for (int i = 1; i <= 10; i++)
        {
            app.Input.Feed(RawEvent.Move(new Vector2(0, 100 + way * i / 10), finger: 2));
            app.Step();
        }
        app.Input.Feed(RawEvent.Up(new Vector2(0, 100 + way), button, finger: 2));
        app.Input.Feed(RawEvent.Up(new Vector2(0, -100), finger: 1));
        app.StepFor(1);
        // Pinching from the far view leaves the scale where it was, and zooming must not open
        // another floor.
        Assert.Equal((isNear, opened), (View.mDragScrollViewCustom.CurScale > far + 0.2f, View.CurFloorIDX));
        Assert.InRange(View.mDragScrollViewCustom.CurScale, far, View.mDragScrollViewCustom.MaxScale);
    }

    [Fact]
    public void BuildsOnThroughAWholeFloor()
    {
        // Has to be set before the first purchase, which then leads on to the others.
        Town.IsSelectedAutoBuying = true;
        UIWindowMapDeco.BuyStep(callback: null);
        Assert.True(app.StepUntil(() => Town.mStep == Town.mMaxStep && Town.AutoBuyCnt == 0, 60));
        // Four repairs were done at the start, so six more finish the floor of ten, each settled
        // once.
        Assert.Equal((6, false), (settled, Town.IsDirectingBuyStep));
        // A window that is already closing may still be found as active, so it is left out.
        Assert.Null(UIManager.Instance.FindUIWindow<UIWindowMapDecoAuto>(active: true, window => !window.mIsClose));
        Assert.True(View.mBtnExpandFloor.ActiveInTree);
    }

    /// <summary>Who looks at the last repair stands in a whole floor, and no longer in a mess.</summary>
    [Fact]
    public void TheLastRepairIsPraised()
    {
        TownKickStart.Fill(FLOORS, Town.mMaxStep - 1);
        View.RefreshAll(focusMaxTheme: true, bOtherTheme: true);
        FloorTable furniture = Town.GetFloorTable(FLOORS - 1)!.Value;
        // The query follows the floor's dialogues to their lines and texts. It is lazy and runs
        // only in the assertion at the end.
        var ofWholeFloor = furniture.npcDialogue!.SelectMany(it => GameTableManager.GetNullableData<FloorDialogTable>(it)!.Value.floorDialogueList!)
            .Select(line => GameTableManager.GetText(line));
        UIWindowMapDeco.BuyStep(callback: null);
        Assert.True(app.StepUntil(() => View.mSpeakObj.Node.ActiveInTree, 20));
        Assert.Contains(View.mSpeakObj.lblSpeak.Text, ofWholeFloor);
    }

    [Fact]
    public void StopsWhenItIsToldTo()
    {
        Town.IsSelectedAutoBuying = true;
        UIWindowMapDeco.BuyStep(callback: null);
        // Stops in the midst of the series, while a repair can be under way.
        Assert.True(app.StepUntil(() => Town.AutoBuyCnt == 2, 20));
        UIManager.Instance.FindUIWindow<UIWindowMapDecoAuto>(active: true)!.OnClickActionBtn();
        int step = Town.mStep;
        app.StepFor(10);
        // The repair that had begun may still be settled, but no further one may follow.
        Assert.InRange(Town.mStep, step, step + 1);
        Assert.True(View.mBuyObj.Node.ActiveInTree);
    }

    [Fact]
    public void AVisitLeavesTheOwnTownAlone()
    {
        // Looks at a lower floor first, so the visit begins away from the top of the own town.
        View.OnFocusTheme(1);
        UIManager.Instance.HistorySaveAndOpenWindow<UIWindowUserTown>(new UIUserInfoPopup.Info { name = "Clover Jane", floors = [96100, 97100, 95100, 90100] });
        app.StepFor(0.5f);
        // During a visit Town answers with the visited floors: four of them, the last one whole.
        Assert.Equal((4, true, "Clover Jane"), (Town.mCurMaxFloor, Town.IsWhole(3), StageName()));
        Assert.False(View.mBuyObj.Node.Active);

        // News of the own town may come meanwhile.
        Town.SetFloors([90100, 91100, 92100], 7, [], [], []);
        // The news is kept for later and must not replace the town on show, whose second floor is
        // still 97100.
        Assert.Equal((4, 97100), (Town.mCurMaxFloor, Town.GetThemeID(1)));
        UIManager.Instance.FindUIWindow<UIWindowUserTown>(active: true)!.Close();
        app.StepFor(0.5f);
        // Back home the news counts: three floors and seven repairs instead of the four from
        // before the visit.
        Assert.Equal((3, 7, 91100, false), (Town.mCurMaxFloor, Town.mStep, Town.GetThemeID(1), Town.IsDreaming));
        Assert.True(View.Node.ActiveInTree);

        static string StageName() => UIManager.Instance.FindUIWindow<UIWindowUserTown>(active: true)!.mUserNameLabel.Text;
    }

    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    public void OnlyWhoHasFurnitureToSwapReadsWhatThatCosts(int spare)
    {
        // Takes as many themes as there are floors, plus the spare ones. With none to spare every
        // owned theme is in use, so there is nothing to swap and no price to read.
        int[] owned = [.. Town.ImagineThemes.Take(FLOORS + spare)];
        Town.SetFloors([.. owned.Take(FLOORS)], 4, owned, [], []);
        View.UpdateCurUI();
        Assert.Equal(spare > 0, View.mChangePrice.Active);
    }

    [Fact]
    public void ButtonsComeBackWhenOnlyLookingIsOver()
    {
        TownKickStart.Fill(FLOORS, Town.mMaxStep);
        View.RefreshAll(focusMaxTheme: true, bOtherTheme: true);
        float roof = View.mRoof.Position.Y;
        var only = UIManager.Instance.OpenModalWindow<UIWindowLobbyUIOff>()!;
        // The first press of the escape key only brings up the way back, while the signs stay
        // faded out. The second one ends the looking.
        only.OnKeyEscapeExcute();
        app.StepFor(1);
        Assert.Equal((0f, true), (View.mSigns.Alpha, only.mObjShow.ActiveInTree));
        // The roof doesn't hang in the air where another floor could be.
        Assert.Equal((false, roof - 620), (View.mBtnExpandFloor.Active, View.mRoof.Position.Y));
        only.OnKeyEscapeExcute();
        app.StepFor(1);
        Assert.Equal((1f, false), (View.mSigns.Alpha, only.Node.Active));
        Assert.Equal((true, roof), (View.mBtnExpandFloor.Active, View.mRoof.Position.Y));
        Assert.True(View.mObjCurFloor.Active);
    }

    [Fact]
    public void APreviewThatIsNeverEndedChangesNothing()
    {
        Town.GoToDream(97100);
        // A second preview begins without the first one being ended, so what is kept as the
        // player's own town must not be taken from the first preview.
        Town.GoToDream(96100);
        // A preview shows its floor as whole, although only four repairs are done.
        Assert.Equal((96100, Town.mMaxStep, true), (Town.GetThemeID(FLOORS - 1), Town.mStep, Town.mIsPreviewingTheme));
        // Whatever saves the town now must save the player's own.
        Town.AddHaveTheme(97100);
        Assert.Equal([90100, 91100, 92100], LocalModeManager.Instance.FloorAllInfo.floors);
        Assert.Equal(4, LocalModeManager.Instance.FloorAllInfo.step);
        // Reset drops the preview and brings back the player's own floor and repairs.
        Town.Reset();
        Assert.Equal((92100, 4), (Town.GetThemeID(FLOORS - 1), Town.mStep));
    }
}
