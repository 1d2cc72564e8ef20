/*
 * Runs the game in visits to one world and one folder, and compares what the client holds with
 * what the server gives back. A Visit is one run of the game; a later visit to the same folder
 * knows only what the earlier one left on disk or on the server. IsCut breaks or mends the line,
 * SetLocalMode puts the game into play without a server, and OnClickOffline leads back. The way
 * back takes time, so WaitFor lets the app run until a condition holds, and only then is the state
 * compared.
 */
using Server;
using Tests.Game.Account;
using Tests.Game.Net;
using Tests.Game.Stage;

namespace Tests.Game.Player;

/// <summary>The player's record, the save on his computer and the town's books say the same, whatever happens to the line.</summary>
public sealed class ReturnTests : WorldTest
{
    private static UserManager User => UserManager.Instance;
    private static LocalModeManager Save => LocalModeManager.Instance;

    [Fact]
    public void ANewcomerGetsHisPurse()
    {
        using Visit visit = new(world, folder);
        visit.GoToLobby();

        Assert.Equal((100L, 5, 2), (InventoryManager.Instance.GetGoodsQuantity(GoodsType.Diamond),
            User.GetTotalHeart(), InventoryManager.Instance.GatherCharacter()));
        // The gift may come after the lobby has opened, so it is waited for before the save is
        // compared with the record.
        visit.WaitFor(() => User.GetTotalAttend() == 1, "the gift of the first day");
        Assert.Equal((User.GetUserKey(), true, (short)5), (Save.UserKey, User.IsHaveUserkey(), Save.Heart));
    }

    /// <summary>The town only tells of what is there.</summary>
    [Fact]
    public void WhatWasUsedUpElsewhereIsGoneOnReturn()
    {
        const int TICKET = (int)GoodsType.GuildRaidSkillTicket, PIECES = (int)GoodsType.MysteryPiece;
        using Visit visit = new(world, folder);
        visit.GoToLobby();
        // Both items are set in the client's inventory alone. The server's answer on return
        // doesn't mention them, so the client itself must drop what is missing from it: the ticket
        // goes from 1 to 0, and the pieces lose their entry in the save.
        InventoryManager.Instance.SetSpecialItem(TICKET, total: 1);
        InventoryManager.Instance.SetPiecesItem(PIECES, totalCount: 3);
        Save.SetLocalMode();
        Save.OnClickOffline(callbackOnline: null, isAsk: false);
        visit.WaitFor(() => !LocalModeManager.IsLocal, "the way back");
        Assert.Equal((0, false), (InventoryManager.Instance.GeSpecialItemCount(TICKET), Save.DicPieces.ContainsKey(PIECES)));
    }

    [Fact]
    public void StagesFromBeforeThereWereAccountsAreTakenOverOnce()
    {
        using (Visit first = new(world, folder, () =>
        {
            // These keys must be in place before the game starts, so they are written in the
            // action handed to the visit. The best stage becomes the last one won plus one, 10004,
            // and the stars are the sum of the grades, 3 + 1 = 4; stage 10002 has no grade and
            // adds nothing.
            LocalPrefs.SetIntFromKey("LAST_STAGE_WON", 10003);
            LocalPrefs.SetIntFromKey("STAGE_GRADE_10001", 3);
            LocalPrefs.SetIntFromKey("STAGE_GRADE_10003", 1);
        }))
        {
            first.GoToLobby();
            Assert.Equal((10004, 4, 5), (User.GetBestStageNormal(), LobbyBGManager.Instance.mStar, User.GetTotalHeart()));
            // With the key gone, the next start finds nothing to take over, and the 10004 and 4 of
            // the second visit come from what was stored the first time.
            Assert.False(LocalPrefs.HasKey("LAST_STAGE_WON"));
        }
        using Visit second = new(world, folder);
        second.GoToLobby();
        Assert.Equal((10004, 4), (User.GetBestStageNormal(), LobbyBGManager.Instance.mStar));
    }

    [Fact]
    public void WhatWasWonWithoutTheServerIsToldToItOnReturn()
    {
        using (Visit visit = new(world, folder))
        {
            visit.GoToLobby();
            visit.IsCut = true;
            Save.SetLocalMode();
            Win(10001);
            Win(10002);
            // A win leaves two entries, its start and its end, so two wins make four.
            Assert.Equal(4, Save.ListLocal.Count);
            visit.App.Step();
        }
        // This visit starts without a line, so the 10003 it shows can only come from the save that
        // the first visit left in the folder.
        using (Visit alone = new(world, folder, isCut: true))
        {
            alone.WaitFor(() => LocalModeManager.IsLocal && alone.Lobby != null, "the lobby without a server");
            Assert.Equal(10003, User.GetBestStageNormal());
            Win(10003);

            alone.IsCut = false;
            Save.OnClickOffline(callbackOnline: null, isAsk: false);
            alone.WaitFor(() => !LocalModeManager.IsLocal, "the way back");
            // An empty list means that the entries of both visits, six in all, have been handed
            // over and won't be told again.
            Assert.Empty(Save.ListLocal);
        }
        using Visit last = new(world, folder, () => Directory.Delete(Path.Combine(folder, "LocalMode"), recursive: true));
        // The local save was deleted before this start, so the numbers are the server's own: three
        // stages won with three stars each make 9, and the next stage is 10004.
        last.GoToLobby();
        Assert.Equal((10004, 9), (User.GetBestStageNormal(), LobbyBGManager.Instance.mStar));
    }

    /// <summary>Whether the line was cut before the start or breaks in play, and whether the player asks for the way back or a repair does.</summary>
    [Theory]
    [InlineData(false, false)]
    [InlineData(true, false)]
    [InlineData(false, true)]
    public void RepairsAfterTheWayBackStandInTheTownsBooks(bool isInPlay, bool isByRepair)
    {
        // The wins remembered before this first start give the player the stars that the repairs
        // below cost.
        using (Visit first = new(world, folder, () => Visit.RememberWins(10)))
            first.GoToLobby();
        int steps, stars;
        using (Visit visit = new(world, folder, isCut: !isInPlay))
        {
            visit.WaitFor(() => visit.Lobby != null, "the lobby");
            // A visit that began with a line is put into local mode here, so from this point the
            // cases differ only in how they began.
            Save.SetLocalMode();
            visit.IsCut = false;
            // If a repair is to lead back, the game is still in local mode when BuyStep is called
            // below, though the line is whole again.
            if (!isByRepair)
            {
                Save.OnClickOffline(callbackOnline: null, isAsk: false);
                visit.WaitFor(() => !LocalModeManager.IsLocal, "the way back");
            }
            LobbyBGManager town = LobbyBGManager.Instance;
            town.IsSelectedAutoBuying = true;
            // The callback starts the next purchase when one is done, so a single call goes on
            // through three steps while automatic buying is selected.
            UIWindowMapDeco.BuyStep(_ => town.CheckAutoBuyStart());
            visit.WaitFor(() => town.mStep >= 3, "three repairs");
            town.EndAutoBuy();
            // Ending the automatic buying doesn't cut short a repair under way. Steps and stars
            // are read only after it, or they could differ from what the server has booked.
            visit.WaitFor(() => !town.IsDirectingBuyStep, "the end of the work");
            (steps, stars) = (town.mStep, town.mStar);
        }
        using Visit last = new(world, folder);
        last.GoToLobby();
        Assert.Equal((stars, steps), (LobbyBGManager.Instance.mStar, LobbyBGManager.Instance.mStep));
    }

    [Fact]
    public void TryingAgainIsWhatItSays()
    {
        using Visit visit = new(world, folder);
        visit.GoToLobby();
        Save.SetLocalMode();
        UINetworkErrorPopup popup = UINetworkErrorPopup.OpenModal()!;
        // Touch.Click tells whether the touch landed; it is tried again until it does.
        visit.WaitFor(() => Touch.Click(popup.Node.FindChildRecursively("again")!), "a touch");
        visit.WaitFor(() => !LocalModeManager.IsLocal, "the way back");
    }

    [Fact]
    public void OnlyWhatCanBeAskedAgainIsOffered()
    {
        using Visit visit = new(world, folder);
        visit.GoToLobby();
        visit.IsCut = true;
        WebManager.Instance.RequestUserMemo("Hello", callback: null);
        // The button's node is called "again" in both cases of this test, so only its text tells
        // the player what pressing it will do.
        Assert.Equal(GameTableManager.GetText(100000080), ReadError(visit).mButtonName!.Text);
        visit.Click(ReadError(visit), "again");
        visit.App.StepFor(1);

        UIUtils.CreateFriendUI();
        // The request for the friends gets another text than the memo. Pressing the button with
        // the line mended must send that request again, for the window opens without a second call
        // of CreateFriendUI.
        Assert.Equal(GameTableManager.GetText(100000145), ReadError(visit).mButtonName!.Text);
        visit.IsCut = false;
        visit.Click(ReadError(visit), "again");
        visit.WaitFor(() => StageGame.Open<UIWindowFriend>() != null, "the friends whom he wanted to see");
    }

    /// <summary>Whether the town knows his computer, though that remembers nothing any more.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void WhoeverBeganAloneComesBackInTheMiddleOfAStageAndWinsIt(bool isKnown)
    {
        if (isKnown)
        {
            string former = Path.Combine(folder, "former");
            using (Visit first = new(world, former))
                first.GoToLobby();
            // Only the device file is copied, not the save beside it: the server can recognise the
            // computer, while the game starts in a folder that knows of no player.
            File.Copy(Path.Combine(former, "device"), Path.Combine(folder, "device"));
        }
        using (Visit visit = new(world, folder, isCut: true))
        {
            visit.GoToLobbyAlone();
            visit.EnterStage();
            visit.WaitFor(() => StageGame.IsPlaying, "the player's turn");
            // The line is mended in the middle of the stage, so the start was made without the
            // server and the win comes after the way back. Both must end up in the same account.
            visit.IsCut = false;
            visit.Click(UIWindowStageScreen.Instance!, "offline");
            visit.WaitFor(() => !LocalModeManager.IsLocal, "the way back");
            visit.WinStage();
        }
        using Visit next = new(world, folder);
        next.GoToLobby();
        // The 5 hearts show that the win gave back the one which entering the stage had cost.
        Assert.Equal((10002, 3, 5), (User.GetBestStageNormal(), LobbyBGManager.Instance.mStar, User.GetTotalHeart()));
    }

    /// <summary>Whether the server has heard of it or not.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void AWinCountsOnceAlthoughTheGameWasClosedBeforeTheAnswer(bool isHeard)
    {
        const short STAGE = 10001;
        using (Visit visit = new(world, folder))
        {
            visit.GoToLobby();
            bool hasBegun = false;
            WebManager.Instance.RequestStageStart(
                StageModeType.Normal, STAGE, specialDay: 0, adBoosterOn: 0, adScoreOn: 0, bossKey: 0, continuCrash: 0, _ => hasBegun = true);
            visit.WaitFor(() => hasBegun, "the stage");
            // Cut before the end is sent, the server never hears of the win; otherwise it hears,
            // but the game is closed before the answer is read.
            visit.IsCut = !isHeard;
            // The callback fails the test if it is called, which proves that the game was closed
            // before an answer reached it.
            WebManager.Instance.RequestStageEnd(
                StageModeType.Normal, STAGE, result: 1, score: 1_000_000, eventScore: 0, bossKey: 0, _ => Assert.Fail("Nobody waits for the answer."));
            // No frame runs between the request and this event, so the win has to be kept for the
            // next start while quitting.
            visit.App.Quitting.Raise();
        }
        // The first start settles the win; the second shows that it isn't told again and that
        // nothing was lost in settling it.
        for (int start = 0; start < 2; start++)
        {
            using Visit later = new(world, folder);
            later.GoToLobby();
            Assert.Equal((10002, 3), (User.GetBestStageNormal(), LobbyBGManager.Instance.mStar));
            Assert.Empty(Save.ListLocal);
        }
    }

    /// <summary>The town was renewed while he played, and understands only games like itself.</summary>
    [Fact]
    public void WhatAnOldGameCantTellIsSettledByTheNewOne()
    {
        const short STAGE = 10001;
        using (Visit visit = new(world, folder))
        {
            visit.GoToLobby();
            bool hasBegun = false;
            WebManager.Instance.RequestStageStart(
                StageModeType.Normal, STAGE, specialDay: 0, adBoosterOn: 0, adScoreOn: 0, bossKey: 0, continuCrash: 0, _ => hasBegun = true);
            visit.WaitFor(() => hasBegun, "the stage");
            // Creating the fake server is enough to make it answer from here on, so the object
            // isn't kept. It refuses the end of the stage, whose start the real one has already
            // booked.
            _ = new FakeServer { Answer = (_, _) => FakeServer.Reply(code: (int)ResponseError.VERSION_WRONG) };
            WebManager.Instance.RequestStageEnd(
                StageModeType.Normal, STAGE, result: 1, score: 1_000_000, eventScore: 0, bossKey: 0, callback: null);
            visit.WaitFor(() => Visit.Open<UIWindowDialogCommon>() != null, "the word of a new version");
            Assert.StartsWith("A new version of the game is ready.", Visit.Open<UIWindowDialogCommon>()!.mDescription!.Text);
            visit.App.Quitting.Raise();
        }
        using Visit later = new(world, folder);
        // The new visit talks to the world again and must bring the refused win along, or the best
        // stage would still be 10001.
        later.GoToLobby();
        Assert.Equal((10002, 3), (User.GetBestStageNormal(), LobbyBGManager.Instance.mStar));
    }

    [Fact]
    public void TheGameGoesOnWhenTheLineBreaksAndSaysSo()
    {
        using Visit visit = new(world, folder);
        visit.GoToLobby();
        visit.IsCut = true;
        visit.EnterStage();
        visit.WaitFor(() => StageGame.Open<UIWindowDialogOffline>() != null, "the notice");
        visit.Click(StageGame.Open<UIWindowDialogOffline>()!, "confirm");
        visit.WaitFor(() => StageGame.IsPlaying, "the player's turn");

        // Entering took one of 5 hearts and left one entry, the start; the end of the stage is
        // still to be played.
        Assert.Equal((4, 1), (User.GetTotalHeart(), Save.ListLocal.Count));
    }

    [Fact]
    public void ThePlayerIsAskedBackWhenTheServerAnswersByTheTimeHeCanRead()
    {
        using Visit visit = new(world, folder);
        visit.GoToLobby();
        // The line is never cut here: the game is in local mode although the server can be
        // reached, and the question must come by itself.
        Save.SetLocalMode();
        visit.WaitFor(() => StageGame.Open<UIWindowDialogOffline>() != null, "the question");
        // It isn't enough that the window is open: its parts for this case must be showing as soon
        // as it can be found.
        Assert.All(StageGame.Open<UIWindowDialogOffline>()!.mObjsOffline, part => Assert.True(part.Active));
    }

    /// <summary>Whether the line was cut before the start or breaks in play.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void WhoHasNoHeartsReadsSoWithoutAServerToo(bool isInPlay)
    {
        using (Visit first = new(world, folder))
            first.GoToLobby();
        using Visit alone = new(world, folder, isCut: !isInPlay);
        if (isInPlay)
        {
            alone.GoToLobby();
            alone.IsCut = true;
            Save.SetLocalMode();
        }
        alone.GoToLobbyAlone();
        InventoryManager.Instance.SetGoodsQuantity(GoodsType.Heart, 0, questCheck: false);

        // HasHeart doesn't only answer; when there is no heart it also opens the dialog that is
        // read next.
        Assert.False(UIUtils.HasHeart());
        UIWindowDialogCommon dialog = StageGame.Open<UIWindowDialogCommon>()!;
        Assert.Equal(GameTableManager.GetText(1200015), dialog.mDescription!.Text);
        alone.App.StepFor(1);
        dialog.OnConfirmClick();
        alone.WaitFor(() => StageGame.Open<UINetworkErrorPopup>() != null, "why there are none");
        // Confirming must lead to the popup about the network, not to a passing toast.
        Assert.Null(StageGame.Open<UIWindowToast>());
    }

    /// <summary>Its file was deleted, or another town has taken its place.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void WhomTheTownDoesntKnowAnyMoreIsToldSoAndBeginsAnew(bool isInPlay)
    {
        long key;
        using (Visit before = new(world, folder))
        {
            before.GoToLobby();
            key = User.GetUserKey();
            before.IsCut = true;
            Save.SetLocalMode();
            // This win exists only in the local save, as the line is cut. It must not turn up in
            // the account that the other world opens.
            Win(10001);
        }
        using World other = new(new TownClock().Town);
        using Visit visit = new(other, folder, isCut: isInPlay);
        // A visit begun without a line learns that the player is unknown only on the way back; the
        // other learns it while logging in.
        if (isInPlay)
        {
            visit.WaitFor(() => visit.Lobby != null, "the lobby without a server");
            visit.IsCut = false;
            Save.OnClickOffline(callbackOnline: null, isAsk: false);
        }
        visit.WaitFor(() => StageGame.Open<UIWindowDialogCommon>() != null, "the news");
        Assert.Equal(GameTableManager.GetText(100001106), StageGame.Open<UIWindowDialogCommon>()!.mDescription!.Text);
        visit.App.StepFor(1);
        StageGame.Open<UIWindowDialogCommon>()!.OnConfirmClick();
        // From play the game returns to the title and waits for a press; from the login it goes on
        // to the lobby by itself.
        if (isInPlay)
        {
            visit.WaitFor(() => visit.Title != null, "the title");
            visit.App.StepFor(1);
            visit.Click(visit.Title!, "play");
        }
        visit.WaitFor(() => visit.Lobby != null, "the lobby");

        Assert.Equal((10001, 0, false), (User.GetBestStageNormal(), LobbyBGManager.Instance.mStar, LocalModeManager.IsLocal));
        // The other world gives out the same key, so the key alone can't tell the old player from
        // the new one. The old save is therefore set aside under a name made of the key and
        // "until".
        Assert.Equal(key, User.GetUserKey());
        Assert.Single(Directory.GetDirectories(Path.Combine(folder, "LocalMode"), $"{key}-until-*"));
    }

    /// <summary>
    /// Lets the app run on after the popup has appeared, then fetches it anew, so the caller gets
    /// the one that is open now and ready for a click.
    /// </summary>
    private static UINetworkErrorPopup ReadError(Visit visit)
    {
        visit.WaitFor(() => StageGame.Open<UINetworkErrorPopup>() != null, "the news");
        visit.App.StepFor(1);
        return StageGame.Open<UINetworkErrorPopup>()!;
    }

    /// <summary>
    /// Records a won stage in the local save without playing it. The start must come before the
    /// end, as in play, and the two make two entries in ListLocal. The highest possible score
    /// brings the full three stars.
    /// </summary>
    private static void Win(short stage)
    {
        Save.AddStageStart(StageModeType.Normal, stage, bContinuCrash: false);
        Save.AddStageEndData(StageModeType.Normal, stage, new StageEndData { result = 1, starScore = int.MaxValue }, newHeart: 1);
    }
}
