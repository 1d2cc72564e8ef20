/*
 * Drives the greeting that UserManager.ShowExistReturnGiftUI starts in the lobby, and checks which
 * windows come and in what order. Each test brings a visit to the lobby first and then sets what
 * the greeting reads: best stage, attendance, events, banners and gifts. Greet runs the chain,
 * closes what opens and returns the window names in order; an empty string means that nothing
 * came.
 */
using Tests.Game.Account;
using Tests.Game.Stage;

namespace Tests.Game.Lobby;

/// <summary>What greets a player comes one after the other, and always ends in a lobby that takes touches.</summary>
public sealed class GreetingTests : WorldTest
{
    [Fact]
    public void OneWindowFollowsTheOther()
    {
        using Visit visit = new(world, folder);
        visit.GoToLobby();
        UserManager user = UserManager.Instance;
        user.SetBestStageIndex(StageModeType.Normal, 10030);
        user.mArrayBannerData = [new BannerData { action = 2, linkEn = nameof(Shortcuts.STAGE), end = long.MaxValue / 2 }];

        // The gift of the day and the packs of the weekend have windows and tests of their own.
        user.SetOffAttendNew();
        user.mArrayEventMasterData = [];
        user.SetReturnGift((int)GoodsType.Gold, 500);
        // These four things make up the names expected next: reward_single for the 500 gold,
        // notice_board for the banner, then one reward_single for each of the two hearts, which
        // are not merged into one.
        user.SetReceivedItems([Heart(1), Heart(2)]);
        Assert.Equal("reward_single notice_board reward_single reward_single", Greet(visit));
        // The first round has used up the gifts, so a second one with nothing new set must stay
        // empty.
        Assert.Equal("", Greet(visit));

        // The board is read once a day.
        user.mIsLoginProcess = true;
        Assert.Equal("", Greet(visit));
    }

    /// <summary>It may come right after a stage that was given up, which seemed to be what it was for.</summary>
    [Fact]
    public void AHeartThatComesByItselfTellsWhoSendsIt()
    {
        using Visit visit = new(world, folder);
        visit.GoToLobby();
        UserManager user = UserManager.Instance;
        user.SetOffAttendNew();
        (user.mArrayEventMasterData, user.mArrayBannerData) = ([], []);
        user.SetReceivedItems([Heart(1)]);
        // Called directly and not through Greet, which would close the window before its label
        // could be read.
        user.ShowExistReturnGiftUI();

        visit.WaitFor(() => StageGame.Open<UIRewardSinglePopUp>() != null, "the heart");

        UICustomLabel sender = StageGame.Open<UIRewardSinglePopUp>()!.mLabelMsg!;
        Assert.True(sender.Node.ActiveInTree);
        Assert.Equal(GameTableManager.GetText(4802950), sender.Text);
    }

    [Fact]
    public void ANewcomerIsLeftInPeace()
    {
        using Visit visit = new(world, folder);
        visit.GoToLobby();
        Assert.Equal("", Greet(visit));
        visit.EnterStage();
        visit.WaitFor(() => StageGame.IsPlaying, "the first stage");
    }

    /// <summary>
    /// In local mode the attendance and challenge steps drop out, which leaves four names of six.
    /// The order counts too, since the names are compared as one joined string.
    /// </summary>
    [Theory]
    [InlineData(false, "A591_ReturnChk A593_NoticeChk A595_AttendanceChk A596_ChallengeChk A597_DiskChk A599_ContinueChk")]
    [InlineData(true, "A591_ReturnChk A593_NoticeChk A597_DiskChk A599_ContinueChk")]
    public void EachStepIsNotedEvenWhereThereIsNothingToShow(bool isLocal, string steps)
    {
        using Visit visit = new(world, folder);
        visit.GoToLobby();
        UserManager user = UserManager.Instance;
        user.SetBestStageIndex(StageModeType.Normal, 10030);
        user.SetOffAttendNew();
        (user.mArrayEventMasterData, user.mArrayBannerData) = ([], []);
        LocalModeManager.Instance.IsLocalMode = isLocal;
        foreach (string step in steps.Split(' '))
            LocalPrefs.SetBoolFromKey(step, false);
        // Each step's name is also a preference key. All are reset here, after GoToLobby, so that
        // nothing noted on the way to the lobby affects this round.
        LocalPrefs.SetBoolFromKey(LocalPrefs.PREFS_NEW_USER, true);
        Notes notes = [];
        LogManager.Instance.LogSenderList.Add(notes);
        Assert.Equal("", Greet(visit));
        Assert.Equal(steps, string.Join(' ', notes));
    }

    /// <summary>The windows that come, each closed by Escape.</summary>
    private static string Greet(Visit visit)
    {
        List<string> seen = [];
        UserManager.Instance.ShowExistReturnGiftUI();
        // The loop goes on through empty frames, because the next window may open some frames
        // after the last one closed.
        for (int frame = 0; frame < 200; frame++)
        {
            visit.App.Step();
            // A closed window may still be found for a while, so those with mIsClose are left out;
            // otherwise it would be counted twice. If a reward and the board stood open together,
            // Assert.Single would fail.
            UIBaseWindow[] open = [.. ((UIBaseWindow?[])[StageGame.Open<UIRewardSinglePopUp>(), StageGame.Open<UIBoardWindow>()])
                .OfType<UIBaseWindow>().Where(window => !window.mIsClose)];
            if (open.Length == 0)
                continue;
            UIBaseWindow only = Assert.Single(open);
            seen.Add(only.Node.Name);
            visit.App.StepFor(0.5f);
            UIEvent.Invoke<EventEscape>();
            // Escape has to mark the window as closed within the call itself, as no frame is
            // stepped in between.
            Assert.True(only.mIsClose);
        }
        Assert.NotNull(visit.Lobby);
        return string.Join(' ', seen);
    }

    private sealed class Notes : List<string>, ILogSender
    {
        public void Send(string eventName, IReadOnlyDictionary<string, LogData> parameters) => Add(eventName);
    }

    private static RewardItem Heart(int count) => new() { itemId = (int)GoodsType.Heart, quantity = count };
}
