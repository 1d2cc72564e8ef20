/*
 * Plays a newcomer who does what the tours ask, and checks which tours come, in what order, and
 * what is remembered afterwards. ObeyUntil drives most of it: it lets time pass, notes the running
 * tour in seen, checks what the tour shows and lets Hand.Obey act, until a condition holds.
 * ComeBack enters the game again with tours switched on. Since one tour plays at a time, a test
 * about a later one first marks the early ones with AddCompleteIndex or stops the running one with
 * TutorialStepStop. Play and BeLed start given tours and follow them to their end through
 * ObeyUntil.
 */
using Game.Puzzle.Board;
using Tests.Game.Account;
using Tests.Game.Stage;

namespace Tests.Game.Story;

/// <summary>Somebody who has never played is shown around, and does what he is told.</summary>
public sealed class TourTests : VisitTest
{
    private const int FIRST_STAGE = 500001;
    private const int FIRST_PAGE = 500101;
    private const int FIRST_STARS = 500002;
    private const int FIRST_REPAIR = 500003;
    private const int FIRST_FLOOR = 500004;
    /// <summary>
    /// Tours about the town are numbered 500000 above the floors given to SetFloors, so 91100 gives
    /// 591100. Later steps of the same floor add to that, as in GARDEN + 5.
    /// </summary>
    private const int GARDEN = 591100;
    private const int WORKSHOP = 592100;
    private const int FURNITURE = 500008;
    private const int GUILDS = 500024;
    private const int GUILD_CHOICE = 500025;
    private const int LINK_WHY = 500014;
    private const int LINK_WHERE = 500015;
    private const int BOOSTERS = 500110;

    /// <summary>
    /// The tours in the order they came, filled by ObeyUntil. A tour that goes on is noted once.
    /// </summary>
    private readonly List<int> seen = [];

    private static TutorialManager Tours => TutorialManager.Instance;
    private static LobbyBGManager Town => LobbyBGManager.Instance;

    /// <summary>
    /// Null whenever something else than a step of a tour is on top, such as a scene or an ordinary
    /// window.
    /// </summary>
    private static UITourShade? Shade => (UIManager.Instance.GetTopUI() as TutorialStepBase)?.mShade;

    public TourTests() => ComeBack();

    [Theory]
    [InlineData(false, false)]
    // Nobody has to be online to begin, or to have a window that stands upright.
    [InlineData(true, true)]
    public void TheFirstVisitLeadsToAFloorOfOnesOwn(bool isAlone, bool isWide)
    {
        if (isWide)
            visit.App.Screen.Resize(1920, 1080);
        visit.IsCut = isAlone;
        if (isAlone)
            LocalModeManager.Instance.SetLocalMode();
        ObeyUntil(() => PuzzleStageManager.Instance.IsPlayersTurn, "the first move");
        visit.WinStage();
        // Taken after the win and before the lessons spend anything, to be compared once they are
        // over.
        int won = Town.mStar;
        ObeyUntil(() => Tours.IsCompleteStep(FIRST_FLOOR), "a new floor");

        // What was spent in the lesson was only lent.
        Assert.Equal((2, 0, won), (Town.mCurMaxFloor, Town.mStep, Town.mStar));
        // A new floor wants to be looked at first.
        visit.App.StepFor(1.5f);
        // ObeyUntil isn't used for this wait, because it would already act on the tour that comes
        // next.
        Assert.False(Tours.IsTutorialPlay());
        ObeyUntil(() => Tours.IsCompleteStep(GARDEN) && visit.Lobby != null, "what is said about it");
        Assert.Equal([FIRST_STAGE, FIRST_PAGE, FIRST_STARS, FIRST_REPAIR, FIRST_FLOOR, GARDEN], seen);

        seen.Clear();
        visit.IsCut = false;
        ComeBack();
        visit.App.StepFor(3);
        Assert.Empty(seen);
        Assert.NotNull(visit.Lobby);
    }

    [Fact]
    public void TheFirstStarsAreSeenBeforeAnybodySpeaks()
    {
        ObeyUntil(() => PuzzleStageManager.Instance.IsPlayersTurn, "the first move");
        visit.WinStage();
        visit.WaitFor(() => Tours.mPlayingTutorialIndex == FIRST_STARS, "the way home");
        // Only waited for so far, not obeyed, so the window with the result is still untouched
        // under the tour.
        UITourShade shade = UIManager.Instance.FindUIWindow<TutorialStep2>(active: true)!.mShade;
        UIStageResult_ModeClear stars = StageGame.Open<UIWindowGameResult>()!.mClearGrade!;
        Assert.False(stars.HasLanded);
        // Ends with whichever comes first. If the shade is still hidden then, the star has landed
        // before it.
        visit.WaitFor(() => shade.Node.Active || stars.HasLanded, "the last star");
        Assert.False(shade.Node.Active);
        visit.WaitFor(() => shade.Node.Active, "what there is to say");
    }

    [Fact]
    public void AWindowUnderATourCanBeRead()
    {
        ObeyUntil(() => Shade is { Hole.IsEmpty: false }, "the way to the stage");
        // The darkness over the town is the measure: over a window it may be at most 70% of it.
        // From 0.6, for example, it would have to fall to 0.42 or less.
        float dark = Shade!.mDark[0].Alpha;
        ObeyUntil(() => UIManager.Instance.FindUIWindow<UIWindowStageReady>(active: true) != null && Shade is { Hole.IsEmpty: false }, "the start");
        Assert.InRange(Shade!.mDark[0].Alpha, 0.1f, dark * 0.7f);
    }

    [Fact]
    public void WhoeverIsCutShortSeesItAgain()
    {
        // With the first stage and its stars marked, the first repair is the next lesson due in
        // the town.
        Tours.AddCompleteIndex([FIRST_STAGE, FIRST_STARS]);
        UserManager.Instance.SetBestStageIndex(StageModeType.Normal, 10001);
        Tours.RunLobbyTutorial();
        ObeyUntil(() => StageGame.Open<UIWindowMapDeco>() != null, "the price of the awning");
        Assert.Equal(FIRST_REPAIR, Tours.mPlayingTutorialIndex);
        // A lesson makes one repair, so nothing goes on by itself.
        Assert.False(StageGame.Open<UIWindowMapDeco>()!.mToggleAuto.On);

        // Leaves in the middle of the lesson: it must not count as done, and no star that was lent
        // for it may stay.
        ComeBack();
        Assert.False(Tours.IsCompleteStep(FIRST_REPAIR));
        Assert.Equal(0, Town.mStar);
    }

    /// <summary>The game was closed after the first repair: its lesson hid the price, and it doesn't come again.</summary>
    [Fact]
    public void WhoeverRestsBetweenLessonsFindsTheNextPrice()
    {
        ObeyUntil(() => PuzzleStageManager.Instance.IsPlayersTurn, "the first move");
        visit.WinStage();
        // Stops between two lessons, with the repair done and the new floor still to come.
        ObeyUntil(() => Tours.IsCompleteStep(FIRST_REPAIR), "the first repair");
        seen.Clear();
        ComeBack();
        ObeyUntil(() => Tours.IsCompleteStep(GARDEN) && visit.Lobby != null, "a new floor");
        Assert.Equal([FIRST_FLOOR, GARDEN], seen);
        Assert.True(UIWindowLobbyBG.mInst!.mBuyObj.Node.Active);
    }

    [Fact]
    public void TheFirstMoveIsShownAndTheRestOfTheBoardWaits()
    {
        ObeyUntil(() => PuzzleStageManager.Instance.IsPlayersTurn, "the first move");
        PuzzleStageManager stage = PuzzleStageManager.Instance;
        // Not the move that is shown. It must do nothing, and the lesson must go on.
        Touch.Drag(Cell(1, 1), Cell(1, 2));
        visit.App.StepFor(1);
        Assert.True(Tours.IsTutorialPlay());

        Touch.Drag(Cell(3, 5), Cell(3, 4));
        visit.WaitFor(() => !Tours.IsTutorialPlay() && stage.IsPlayersTurn, "the second move");
        // One move is gone, so the wrong one before it cost nothing.
        Assert.Equal(stage.CurrentStage.limitValue - 1, stage.CurrentLimit);
        // During the lesson the tiles that can't be used lie on a channel of their own. One left
        // there would stay closed for the rest of the stage.
        int closed = visit.App.Service<Channels>().Of(PuzzleBoard.CLOSED_LAYER);
        Assert.DoesNotContain(stage.CurrentPhaseBoard!.CenterLayer, tile => tile?.Node.Channel == closed);

        // Asks for the tile anew each time, since a move changes which tile lies in a cell.
        Vector2 Cell(int x, int y) => stage.CurrentPhaseBoard!.GetCenterAvailableTile(x, y)!.Node.WorldPosition;
    }

    [Fact]
    public void OneAtATimeAndOnlySomeCanBeLeft()
    {
        visit.WaitFor(() => Tours.mPlayingTutorialIndex == FIRST_STAGE, "the first tour");
        // A tour that is started while another plays is dropped, and the first one stays.
        Tours.RunStep(FURNITURE, checkComplete: true);
        Assert.Equal(FIRST_STAGE, Tours.mPlayingTutorialIndex);
        ObeyUntil(() => UIManager.Instance.GetTopUI() is TutorialStepBase, "the end of the scene");
        // The first tour can't be left with the back button, but the one about furniture below
        // can.
        visit.App.Input.Back.Raise();
        Assert.True(Tours.IsTutorialPlay());

        Tours.TutorialStepStop();
        visit.App.StepFor(1);
        Tours.RunStep(FURNITURE, checkComplete: true);
        visit.App.Input.Back.Raise();
        Assert.False(Tours.IsTutorialPlay());
        // Leaving counts as having seen it, so with checkComplete it doesn't start again.
        Assert.True(Tours.IsCompleteStep(FURNITURE));
        Tours.RunStep(FURNITURE, checkComplete: true);
        Assert.False(Tours.IsTutorialPlay());
    }

    [Fact]
    public void WhatNeedsTheServerIsPassedOverWithoutIt()
    {
        Tours.TutorialStepStop();
        LocalModeManager.Instance.SetLocalMode();
        Tours.RunStep(FURNITURE, checkComplete: true);
        Assert.False(Tours.IsTutorialPlay());
        // Marked although nothing was shown, so without the server it is skipped and doesn't wait
        // for a later time.
        Assert.True(Tours.IsCompleteStep(FURNITURE));
    }

    [Fact]
    public void WhatWasSeenHereIsKnownEverywhere()
    {
        Tours.TutorialStepStop();
        Tours.IsOff = true;
        Tours.AddCompleteIndex([FURNITURE]);
        visit.App.StepFor(1);
        // Entering a stage gives the game an occasion to send the marks. The list of those still
        // to be sent is empty once the server has them.
        visit.EnterStage();
        visit.WaitFor(() => Tours.GetLocalTutorialSynchronizeData() is [], "the server takes note");

        // Forgets the marks here, so the one found after coming back has to have come from the
        // server.
        Tours.SetCompletList([]);
        ComeBack();
        Assert.True(Tours.IsCompleteStep(FURNITURE));
    }

    /// <summary>Much may have been repaired before anybody could speak.</summary>
    [Fact]
    public void OfEachFloorOnlyTheLatestIsTold()
    {
        Tours.TutorialStepStop();
        Tours.AddCompleteIndex([FIRST_STAGE, FIRST_STARS, FIRST_REPAIR, FIRST_FLOOR]);
        // The town has reached step 6 of its last floor. The garden is finished, so its latest
        // tour is the one at 10; in the workshop 5 is the latest that is due, and 10 is still
        // ahead. The earlier ones are marked without being told.
        Town.SetFloors([90100, 91100, 92100], 6, [], [], []);
        Tours.TownTutorial();
        Assert.Equal(GARDEN + 10, Tours.mPlayingTutorialIndex);
        ObeyUntil(() => Tours.mPlayingTutorialIndex is not (0 or GARDEN + 10), "the next floor");
        Assert.Equal(WORKSHOP + 5, Tours.mPlayingTutorialIndex);
        Assert.True(Tours.IsCompleteStep(GARDEN) && Tours.IsCompleteStep(GARDEN + 5) && Tours.IsCompleteStep(WORKSHOP));
        Assert.False(Tours.IsCompleteStep(WORKSHOP + 10));
    }

    [Fact]
    public void WhoeverComesToStaySaysHello()
    {
        const short PEBBLE = 130;
        Tours.TutorialStepStop();
        // He has to be among the player's characters, not just in the result window, to be
        // somebody who stays.
        InventoryManager.Instance.SetCharacterItem(new Character { mIndex = PEBBLE, mLevel = 1 });
        UIUtils.CreateGachaResult(PEBBLE, gacha: 0, closeCallback: null);
        visit.App.StepFor(2);
        StageGame.Open<UIWindowGachaResult>()!.Close();
        // The tour of a character is 520000 and his number, here 520130, and it waits until the
        // result is closed.
        Assert.Equal(520000 + PEBBLE, Tours.mPlayingTutorialIndex);
    }

    /// <summary>The game was closed while his egg opened.</summary>
    [Fact]
    public void WhoeverCouldNotSayHelloDoesSoInTheTown()
    {
        const short PEBBLE = 130;
        Tours.TutorialStepStop();
        // The early lessons would otherwise come first in the town. Nothing here starts the hello;
        // the town has to find it by itself.
        Tours.AddCompleteIndex([FIRST_STAGE, FIRST_STARS, FIRST_REPAIR, FIRST_FLOOR]);
        InventoryManager.Instance.SetCharacterItem(new Character { mIndex = PEBBLE, mLevel = 1 });
        visit.WaitFor(() => Tours.mPlayingTutorialIndex == 520000 + PEBBLE, "his hello");
    }

    [Fact]
    public void NobodySpeaksWhileThePlayerReadsSomethingElse()
    {
        Tours.AddCompleteIndex([FIRST_STAGE, FIRST_STARS, FIRST_REPAIR, FIRST_FLOOR]);
        Tours.IsOff = true;
        // Not ComeBack, which would switch tours on before the other window is open.
        ComeBackAfter(TimeSpan.Zero);
        visit.WaitFor(() => UserManager.Instance.IsAtRest, "the end of the greeting");
        UIUtils.ShortcutsUI(Shortcuts.QUEST);
        UIWindowQuest tasks = WaitFor<UIWindowQuest>();

        Tours.IsOff = false;
        visit.App.StepFor(5);
        // Five seconds with a tour due and tours switched on, and still the open window holds it
        // back.
        Assert.False(Tours.IsTutorialPlay());

        tasks.Close();
        visit.WaitFor(() => Tours.mPlayingTutorialIndex == GARDEN, "what is said about the garden");
    }

    [Fact]
    public void NoPauseLiesUnderTheFirstLessonOfWhoeverIsElsewhere()
    {
        // The player is away from the game, which could make the stage open its pause. That window
        // would then lie under the lesson.
        visit.App.IsLeft = true;
        ObeyUntil(() => Tours.mPlayingTutorialIndex == FIRST_PAGE, "the first lesson");
        visit.App.StepFor(1);
        Assert.Null(StageGame.Open<UIStagePausePopup>());
    }

    [Fact]
    public void ALessonStaysOnItsPiecesWhenTheWindowChangesItsShape()
    {
        // Waits until the board is open to the hand and the hole is cut, since before that there
        // is no place to compare.
        ObeyUntil(() => UIManager.Instance.GetTopUI() is TutorialInGame { mClosed.Active: false, mShade.Hole.IsEmpty: false }, "a move to try");
        var lesson = (TutorialInGame)UIManager.Instance.GetTopUI()!;
        visit.App.Screen.Resize(1920, 1080);
        visit.App.StepFor(1);

        PuzzleBoard board = PuzzleStageManager.Instance.CurrentPhaseBoard!;
        // The tiles are asked where they are after the change, and their places are turned into
        // the shade's own coordinates, in which the hole is kept.
        Assert.All(lesson.mInputTileArray, cell => Assert.True(
            lesson.mShade.Hole.Contains(lesson.mShade.Node.ToLocal(board.CurrentPuzzleGrid.GetTilePos(cell)!.Value))));
    }

    [Fact]
    public void TheSkillOfWhoIsShownIsNamed()
    {
        Tours.AddCompleteIndex([FIRST_STAGE, FIRST_STARS, FIRST_REPAIR, FIRST_FLOOR]);
        visit.App.StepFor(1);
        ComeBack();
        UIWindowInven crew = UIManager.Instance.OpenModalWindow<UIWindowInven>()!;
        ObeyUntil(() => Shade?.Spot?.Node.Name == "skill", "the skill");

        string name = UIManager.Instance.FindUIWindow<TutorialStep12>(active: true)!.mSkillName.Text;
        // Checked first, because two empty names would be equal too.
        Assert.NotEmpty(name);
        Assert.Equal(((UIInvenInfoChar)crew.mTopInfo[0]).mSkillName.Text, name);
    }

    /// <summary>All that the tables hold, each where it is due.</summary>
    [Fact]
    public void EveryTourComesToItsEnd()
    {
        ComeBackWithAllDoorsOpen();
        // One class can serve many tours, and Play runs all of them. A class without rows gives an
        // empty group, for which nothing is played.
        ILookup<string, int> tours = GameTableManager.Instance.Rows<TutorialTable>().ToLookup(row => row.className, row => row.index);

        // The groups follow the windows: each is played where its subject can be seen, and what it
        // leaves open is closed before the next. Moving a name to another group can leave its tour
        // without anything to point at.
        Play(tours, "TutorialStep14", "TutorialStep8", "TutorialStep22", "TutorialStep23");
        StageGame.Open<UIWindowThemeComplete>()!.Close();
        visit.App.StepFor(1);
        Play(tours, "TutorialStep6");
        StageGame.Open<UIWindowOva>()!.Close();
        visit.App.StepFor(1);
        Play(tours, "TutorialStep15");
        StageGame.Open<UIOptionPopup>()!.Close();
        UIManager.Instance.OpenModalWindow<UIWindowInven>();
        Play(tours, "TutorialStep12");
        StageGame.Open<UIWindowGachaResult>()?.Close();
        StageGame.Open<UIWindowInven>()?.Close();
        visit.App.StepFor(1);
        UIWindowLobby.mInst!.OnStageEnter();
        Play(tours, "TutorialStep13", "TutorialStep26");
        StageGame.Open<UIWindowStageReady>()!.OnStageStart();
        ObeyUntil(() => PuzzleStageManager.Instance.IsPlayersTurn, "the first move");
        Play(tours, "TutorialInGame");
    }

    /// <summary>In the stage itself it is too late for them.</summary>
    [Fact]
    public void BoostersAreExplainedWhereTheyAreChosen()
    {
        Tours.AddCompleteIndex([FIRST_STAGE, FIRST_STARS, FIRST_REPAIR, FIRST_FLOOR, GARDEN]);
        visit.App.StepFor(1);
        ComeBack();
        visit.WaitFor(() => UserManager.Instance.IsAtRest, "the end of the greeting");
        // One below the stage from which the tour is due, so that the next stage to be entered is
        // the one that needs it.
        UserManager.Instance.SetBestStageIndex(StageModeType.Normal, (short)(GameTableManager.GetNullableData<TutorialTable>(BOOSTERS)!.Value.tutorialStart - 1));
        StageGame.Open<UIWindowLobby>()!.SetInfo(null);

        UIWindowLobby.mInst!.OnStageEnter();
        Assert.Equal(BOOSTERS, Tours.mPlayingTutorialIndex);
        ObeyUntil(() => Tours.IsCompleteStep(BOOSTERS), "the end of the page");
        visit.App.StepFor(0.5f);
        // The page must leave the player where he was, with the choice of boosters before him.
        Assert.Same(StageGame.Open<UIWindowStageReady>(), UIManager.Instance.GetTopUI());
    }

    [Fact]
    public void WhoeverIsLedToTheGuildsIsToldHowToJoinOne()
    {
        BeLed(GUILDS, GUILD_CHOICE);
        Assert.Equal(4, WaitFor<UIWindowGuild>().Node.GetAll<UIScrollItemGuildRecommend>().Count);
    }

    [Fact]
    public void WhoeverIsLedToTheOptionsIsToldWhyToLink()
    {
        // The numbers run the other way round than the tours: 500015 leads to the options, and
        // 500014 then explains them there.
        BeLed(LINK_WHERE, LINK_WHY);
        WaitFor<UIOptionPopup>();
    }

    /// <summary>One tour opens a window, and another explains it there.</summary>
    private void BeLed(int there, int explanation)
    {
        ComeBackWithAllDoorsOpen();
        // What came on the way back doesn't belong to the pair that is compared below.
        seen.Clear();

        Tours.RunStep(there, checkComplete: true);
        ObeyUntil(() => Tours.IsCompleteStep(explanation), "the explanation");
        Assert.Equal([there, explanation], seen);
    }

    private void ComeBackWithAllDoorsOpen()
    {
        Tours.AddCompleteIndex([FIRST_STAGE, FIRST_STARS, FIRST_REPAIR, FIRST_FLOOR]);
        visit.App.StepFor(1);
        ComeBack();
        visit.WaitFor(() => UserManager.Instance.IsAtRest, "the end of the greeting");
        // Far enough for the later tours and the windows they lead to. SetInfo then makes the
        // lobby take up the new progress.
        UserManager.Instance.SetBestStageIndex(StageModeType.Normal, 10030);
        StageGame.Open<UIWindowLobby>()!.SetInfo(null);
    }

    private void Play(ILookup<string, int> tours, params string[] classes)
    {
        foreach (int tour in classes.SelectMany(name => tours[name]))
        {
            // Without checkComplete a tour also runs when it is already marked, as the early ones
            // are here.
            Tours.RunStep(tour, checkComplete: false);
            Assert.Equal(tour, Tours.mPlayingTutorialIndex);
            ObeyUntil(() => !Tours.IsTutorialPlay(), $"the end of {tour}");
            Assert.True(Tours.IsCompleteStep(tour), $"{tour} isn't complete");
            visit.App.StepFor(0.5f);
        }
    }

    /// <summary>
    /// Switches tours on by the callback it hands over, so tests that want them off call
    /// ComeBackAfter themselves.
    /// </summary>
    private void ComeBack() => ComeBackAfter(TimeSpan.Zero, () => Tours.IsOff = false);

    /// <summary>
    /// Looks at the condition before each round, so the hand does nothing more once it holds. It
    /// gives up after 300 rounds of 0.3 seconds, which is 90 seconds of the game, and says which
    /// window and tour it was stuck at.
    /// </summary>
    private void ObeyUntil(Func<bool> isDone, string what)
    {
        int lost = 0;
        (string Said, float Height) bubble = default;
        for (int i = 0; !isDone(); i++)
        {
            Assert.True(i < 300, $"{what}: {UIManager.Instance.GetTopUI()?.Node.Name}, tour {Tours.mPlayingTutorialIndex}");
            visit.App.StepFor(0.3f);
            if (Tours.mPlayingTutorialIndex is > 0 and int tour && seen.LastOrDefault() != tour)
                seen.Add(tour);
            // A scene has a button of its own to skip it.
            if (UIManager.Instance.GetTopUI() is UIWindowStoryLobby)
                Assert.NotEqual(true, UIManager.Instance.FindUIWindow<TutorialStep14>(active: true)?.mSkip?.Active);
            // Counts rounds in a row in which the tour has a spot but no target for it. A target
            // may come late, so the test fails at the eighth, after about 2.4 seconds; one good
            // round starts the count again.
            lost = UIManager.Instance.GetTopUI() is TutorialStepBase { mShade.Spot: { Target: null } } ? lost + 1 : 0;
            Assert.True(lost < 8, $"{what}: what the tour points at isn't there");
            if (UIManager.Instance.GetTopUI() is TutorialStepBase { mShade.mWords: [{ ActiveInTree: true } words, ..] })
            {
                // Nobody's eyes should have to follow what they read.
                string said = words.Get<UITutorialStory>()!.mLabel!.Text;
                // The bubble may move freely when its text changes. With the same text it has to
                // stay within 50 of its last height.
                Assert.True(said != bubble.Said || Math.Abs(bubble.Height - words.Position.Y) < 50, $"the bubble jumps: {said}");
                bubble = (said, words.Position.Y);
            }
            // Comes last, so that the checks above see what the tour shows before the hand changes
            // it.
            Hand.Obey();
        }
    }
}
