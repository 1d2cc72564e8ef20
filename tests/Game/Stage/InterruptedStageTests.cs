using Game.Puzzle.Board;

namespace Tests.Game.Stage;

/// <summary>A stage whose program was killed goes on where it stopped, and ends as it would have.</summary>
public class InterruptedStageTests
{
    private const ulong SEED = 11;

    /// <summary>Frames. Nobody is quicker.</summary>
    private const int THINKING = 12;

    [Theory]
    [InlineData(10012, 110)]
    [InlineData(10054, 110)]
    [InlineData(10060, 200)]
    [InlineData(10078, 130)]
    public async Task ItEndsAsItWouldHave(short stage, short helper)
    {
        List<string> turns = [];
        string end;
        using (StageGame whole = new(SEED, stage, helper))
            end = PlayToTheEnd(whole, turns);

        // Each game has a thread of its own, or this would take longer than all other tests.
        await Task.WhenAll(turns.Chunk(5).Select((_, i) => Task.Factory.StartNew(() => KillAfter(5 * i), TaskCreationOptions.LongRunning)));

        void KillAfter(int move)
        {
            using StageGame game = Resume(stage, helper, killed =>
            {
                for (int made = 0; made <= move; made++)
                    Move(killed);
                killed.App.Step(9 * move);
            });
            List<string> rest = [];
            Assert.Equal(end, PlayToTheEnd(game, rest));
            Assert.Equal(turns[^rest.Count..], rest);
            Assert.InRange(rest.Count, turns.Count - move - 2, turns.Count - move);
            Assert.Empty(game.Errors);
        }
    }

    [Fact]
    public void AWinWhoseFireworksAreCutOffIsAWin()
    {
        const short STAGE = 10012;
        const short HELPER = 110;
        List<string> turns = [];
        string end;
        using (StageGame whole = new(SEED, STAGE, HELPER))
            end = PlayToTheEnd(whole, turns);
        Assert.StartsWith("True", end);

        using StageGame game = Resume(STAGE, HELPER, killed =>
        {
            foreach (string _ in turns)
                Move(killed);
            killed.WaitFor(() => StageGame.Stage.CurrentPhaseBoard?.CurrentlyAwarding() == true, "the fireworks");
        });
        Assert.Equal(end, PlayToTheEnd(game, []));
    }

    [Fact]
    public void TheLobbyAsksWhetherItIsToGoOn()
    {
        string home = Directory.CreateTempSubdirectory("home-").FullName;
        string board;
        using (StageGame killed = new StageGame(SEED, home: home).Enter())
        {
            Move(killed);
            killed.WaitFor(() => StageGame.IsPlaying, "the board settles");
            killed.App.Step(THINKING);
            board = Describe();
        }
        using (StageGame game = new(seed: 77, home: home))
        {
            UIWindowDialogCommon question = Ask(game);
            question.mBGButton!.Get<TouchArea>()!.Click();
            question.OnKeyEscapeExcute();
            Assert.False(question.mIsClose);
            question.OnConfirmClick();
            game.WaitFor(() => StageGame.IsPlaying, "play goes on");
            Assert.Equal(board, Describe());
        }
        Directory.Delete(home, recursive: true);
    }

    [Fact]
    public void NothingIsPaidTwiceWhenThereWasNoBoardYet()
    {
        string home = Directory.CreateTempSubdirectory("home-").FullName;
        long hearts;
        using (StageGame killed = new StageGame(SEED, home: home).Enter())
        {
            // An advert was watched for a special block.
            AdManager.Instance.GetAdRecord(AdApiType.STAGE_BOOSTER)!.RewardCount = 1;
            killed.WaitFor(() => StageGame.Open<UIMissionAlarmPopup>() != null, "the goals are announced");
            hearts = Hearts;
        }
        using (StageGame game = new(seed: 77, home: home))
        {
            Ask(game).OnConfirmClick();
            game.WaitFor(() => StageGame.Open<UIMissionAlarmPopup>() != null, "the goals are announced again");
            Assert.True(AdManager.Instance.GetAdRecord(AdApiType.STAGE_BOOSTER)!.HasReward());
            game.WaitFor(() => StageGame.IsPlaying, "play begins");
            Assert.Equal(hearts, Hearts);
        }
        Directory.Delete(home, recursive: true);
    }

    [Fact]
    public void AHammerThatNeverCameDownIsThereAgain()
    {
        string home = Directory.CreateTempSubdirectory("home-").FullName;
        string shown;
        int left;
        using (StageGame killed = new StageGame(SEED, home: home).Enter())
        {
            killed.WaitFor(() => StageGame.IsPlaying, "play begins");
            (shown, left) = (HammersShown, Hammers - 1);
            Strike();
            killed.WaitFor(() => Hammers == left, "it is paid for");
        }
        using (StageGame game = new(seed: 77, home: home))
        {
            Ask(game).OnConfirmClick();
            game.WaitFor(() => StageGame.IsPlaying, "play goes on");
            Assert.Equal((shown, left), (HammersShown, Hammers));
            Strike();
            game.WaitFor(() => StageGame.IsPlaying && StageGame.Stage.CurrentScore.score > 0, "it comes down");
            Assert.Equal(($"{left}", left), (HammersShown, Hammers));
        }
        Directory.Delete(home, recursive: true);
    }

    [Theory]
    [InlineData("no stage at all")]
    [InlineData("")]
    public void WhatNobodyCanReadIsNoStage(string content)
    {
        using StageGame game = new(SEED, stage: 10001);
        game.WaitFor(() => StageGame.IsPlaying, "a stage");
        File.WriteAllText(FileOf(game), content);
        Assert.False(CrashPuzzleDataManager.Instance.LoadJsonCrashStageManager());
    }

    private static long Hearts => InventoryManager.Instance.GetGoodsQuantity(GoodsType.Heart);
    private static int Hammers => InventoryManager.Instance.GeSpecialItemCount((int)GoodsType.ItemToyHammer);
    private static string HammersShown => UIWindowStageScreen.Instance!.mStageHelper!.mSkillItem!.mAmount!.Text;

    /// <summary>The lobby asks whether the stage is to go on.</summary>
    private static UIWindowDialogCommon Ask(StageGame game)
    {
        game.WaitFor(() => StageGame.Open<UIWindowDialogCommon>() is { mIsClose: false }, "the question");
        game.App.Step(20);
        return StageGame.Open<UIWindowDialogCommon>()!;
    }

    private static void Strike()
    {
        SkillManager.Instance.UseSkillItem();
        Fire();
    }

    /// <summary>Uses what waits for a place at the best one.</summary>
    private static void Fire()
    {
        if (StageGame.Stage.CurrentBoosterState is not { } aiming)
            return;
        aiming.OnInput(SkillAim.Find(StageGame.Stage.CurrentPhaseBoard!, aiming));
        aiming.Fire();
    }

    /// <summary>Kills a stage after something was done in it, and goes on with it in another program.</summary>
    private static StageGame Resume(short stage, short helper, Action<StageGame> play)
    {
        byte[] file;
        using (StageGame killed = new(SEED, stage, helper))
        {
            play(killed);
            file = File.ReadAllBytes(FileOf(killed));
        }
        StageGame game = new(seed: 77, stage, helper);
        game.WaitFor(() => StageGame.IsPlaying, "another stage");
        File.WriteAllBytes(FileOf(game), file);
        UserManager.Instance.SetBestStageIndex(StageModeType.Normal, stage);
        PuzzleBoard other = StageGame.Stage.CurrentPhaseBoard!;
        Assert.True(CrashPuzzleDataManager.Instance.LoadJsonCrashStageManager());
        CrashPuzzleDataManager.Instance.SendPacketCrashStartStage(() => StageGame.Stage.OnNextStageStart(stage));
        game.WaitFor(() => StageGame.Stage.CurrentPhaseBoard is { } board && board != other, "the stage comes back");
        return game;
    }

    /// <summary>Notes how the board lies at each turn, and tells how it ended.</summary>
    private static string PlayToTheEnd(StageGame game, List<string> turns)
    {
        while (Move(game) is { } turn)
            turns.Add(turn);
        LogValue paid = LogManager.GetLogValue();
        return $"{StageGame.Stage.Referee.IsWon} {StageGame.Stage.CurrentScore.score}, "
            + $"{paid.GetLeftCount()} moves left, {paid.UseLimit} used, {paid.UseSkillCount} skills, {paid.ThreeMatchCount} matches";
    }

    /// <summary>Does what a player might, and tells how the board lay before. Null when there is nothing more to do.</summary>
    private static string? Move(StageGame game)
    {
        PuzzleStageManager stage = StageGame.Stage;
        game.WaitFor(() => StageGame.IsPlaying || StageGame.HasEnded, "the next turn", 120);
        if (StageGame.HasEnded)
            return null;
        game.App.Step(THINKING);
        string turn = Describe();
        SkillManager skills = SkillManager.Instance;
        if (skills.IsUseSkillAbleIs())
        {
            skills.UseSkill();
            Fire();
        }
        else
        {
            stage.CurrentPhaseBoard!.CurrentSuggest.OnDetectPossibleSwaps();
            stage.CurrentPhaseBoard.SimulatorInput();
        }
        game.WaitFor(() => !StageGame.IsPlaying, "something happens");
        return turn;
    }

    private static string FileOf(StageGame game) =>
        Path.Combine(game.App.Storage.Persistent, "local", SystemManager.DeviceID, "pstage.json");

    private static string Describe()
    {
        PuzzleStageManager stage = StageGame.Stage;
        IEnumerable<string> pieces =
            from layer in Enum.GetValues<TileLayer>()
            from tile in stage.CurrentPhaseBoard!.GetLayer(layer) ?? []
            select tile.GetAvailableTile() is { } there ? $"{there.BlockID}:{there.CurrentShield}" : "-";
        return $"{stage.CurrentLimit} {stage.CurrentScore.score} {SkillManager.Instance.CurrentCharSkill?.GetCurrentSkillCooltime()} "
            + $"{string.Join(',', stage.App.Rng.State)} {string.Join(' ', pieces)}";
    }
}
