using Game.Puzzle.Board;
using Game.Puzzle.Goals;
using Game.Puzzle.Levels;
using Game.Puzzle.Pieces;

namespace Tests.Game.Stage.Skills;

/// <summary>Helpers and their skills in a stage, as a player uses them.</summary>
public class SkillPlayTests
{
    private const short CROWDED = 10060;

    public static TheoryData<short> Helpers => [100, 110, 120, 130, 140, 150, 160, 170, 180, 190, 200, 210];

    [Theory]
    [MemberData(nameof(Helpers))]
    public void ASkillKeepsTheBoardFromItsFirstToItsLastMoment(short helper)
    {
        using StageGame game = new(seed: 5, CROWDED, helper);
        game.WaitFor(() => StageGame.IsPlaying, "the stage begins");
        PuzzleStageManager stage = StageGame.Stage;
        SkillManager skills = SkillManager.Instance;
        int moves = stage.CurrentLimit;
        string before = Describe(stage.CurrentPhaseBoard!);

        Use(game);

        bool hasActed = false;
        game.WaitFor(() =>
        {
            hasActed |= skills.CurrentCharSkill!.mCurrentState == SkillState.Action;
            if (skills.IsUseSkillCoolTime())
                return true;
            Assert.False(stage.IsPlayersTurn);
            // Neither the same skill again nor anything else can come between.
            Helper.OnClickSkillUse();
            Helper.mSkillItem!.OnClickButton();
            return false;
        }, "the skill ends", 20);
        game.WaitFor(() => StageGame.IsPlaying, "play goes on");

        Assert.True(hasActed);
        Assert.Equal(1, skills.CurrentCharSkill!.Charge!.Uses);
        Assert.False(skills.IsUseSkillAbleIs());
        bool givesMoves = skills.CurrentCharSkill.Table.action == SkillActionType.AddTurn;
        Assert.Equal(givesMoves, stage.CurrentLimit > moves);
        Assert.Equal(!givesMoves, before != Describe(stage.CurrentPhaseBoard!));
        Assert.Empty(game.Errors);
    }

    [Fact]
    public void AClickOnAHelperWhoStillCollectsLeavesTimeToReadWhatHeWillDo()
    {
        using StageGame game = new(seed: 5, 10001, helper: 100);
        game.WaitFor(() => StageGame.IsPlaying, "the stage begins");
        Helper.OnClickSkillUsePress(true);
        game.App.StepFor(0.1f);
        Helper.OnClickSkillUsePress(false);
        game.App.StepFor(3);
        Assert.True(Helper.mSkillToolTip!.Active);
        game.App.StepFor(2);
        Assert.False(Helper.mSkillToolTip.Active);
    }

    [Fact]
    public void AHelperIsReadyHoweverManyPiecesFillHim()
    {
        using StageGame game = new(seed: 5, 10001);
        game.WaitFor(() => StageGame.IsPlaying, "the stage begins");
        SkillCharge charge = SkillManager.Instance.CurrentCharSkill!.Charge!;
        charge.Add(charge.Needed);
        charge.Add(1);
        game.WaitFor(() => Helper.mSkillReady!.Active, "the skill is ready", 2);
    }

    [Fact]
    public void AFullSkillIsReadyForAClimberWhoHasOnlyJustCome()
    {
        using StageGame game = new(seed: 5, stage: 10097, helper: 170);
        game.WaitFor(() => StageGame.IsPlaying, "the stage begins");
        PuzzleBoard board = StageGame.Stage.CurrentPhaseBoard!;
        while (FindClimbers() is [var climber, ..])
            climber.Destroy(isExplosion: false, isScore: false);
        game.PlayUntil(() => StageGame.IsPlaying && FindClimbers().Count > 0, "another climber comes");
        Assert.True(Helper.mSkillReady!.Active);

        List<Tile> FindClimbers() => board.CollectTopLayerTilesBySubTypes([(int)BlockSubType.ClimbHead], isAvailableColorCheck: false);
    }

    /// <summary>Rugs lie below the other pieces, where no hammer gets, and bells only ring.</summary>
    [Theory]
    [InlineData(10066)]
    [InlineData(10013)]
    public void ASkillThatWouldHitNothingIsKept(short stage)
    {
        using StageGame game = new(seed: 5, stage, helper: 170);
        game.WaitFor(() => StageGame.IsPlaying, "the stage begins");
        game.App.StepFor(2);
        Helper.OnClickSkillUse();
        Assert.True(Helper.mSkillUnTarget!.Active);
        Assert.True(SkillManager.Instance.IsUseSkillAbleIs());
    }

    [Fact]
    public void NoBlowIsWastedOnABell()
    {
        using StageGame game = new(seed: 5, stage: 10016, helper: 170);
        game.WaitFor(() => StageGame.IsPlaying, "the stage begins");
        Skill skill = SkillManager.Instance.CurrentCharSkill!;
        int crates = CountCrates();
        Use(game);
        game.WaitFor(SkillManager.Instance.IsUseSkillCoolTime, "the skill ends", 20);
        Assert.Equal(skill.ValueOf(skill.Table.targetCount), crates - CountCrates());

        static int CountCrates() => StageGame.Stage.CurrentPhaseBoard!.CollectTilesByType(BlockType.Obstacle)!
            .Count(tile => tile.GetBlockSubType() != BlockSubType.GoalCollect);
    }

    [Fact]
    public void ACastIsNotedOnceWithWhoseItWas()
    {
        using StageGame game = new(seed: 5, CROWDED, helper: 110);
        game.App.Assets.MountBuiltIn(new AssetTexts { ["settings/game_conf.json"] = """{ "mConnectDomainType": "Production" }""" });
        game.WaitFor(() => StageGame.IsPlaying, "the stage begins");
        Notes notes = new();
        LogManager.Instance.LogSenderList.Add(notes);
        Use(game);
        game.WaitFor(SkillManager.Instance.IsUseSkillCoolTime, "the skill ends", 20);
        Assert.Equal($"SkillUse CharacterID=\"{GainEvents.Name(110)}\" Level=\"{SkillManager.Instance.CurrentCharSkill!.mLevel}\"", Assert.Single(notes));
    }

    [Fact]
    public void ASkillThatReachesTheLastGoalWinsOnTheLastMove()
    {
        using StageGame game = new(seed: 5, stage: 10012, helper: 110);
        game.WaitFor(() => StageGame.IsPlaying, "the stage begins");
        PuzzleStageManager stage = StageGame.Stage;
        stage.SkillAddTurn(1 - stage.CurrentLimit, finishCallBack: null);
        Level level = stage.CurrentPhaseBoard!.CurrentLevel;
        stage.CurrentScore.InitLevel(stage.CurrentScroller!);
        foreach (var goal in level.goals.OfType<CollectBlockGoal>())
            goal.amount = Math.Min(goal.amount, 1);
        int results = 0;
        using IDisposable listener = UIEvent.AddEvent<EventStageFrameMode>(payload =>
            results += payload is IntEventData { mValue: (int)StageFrameMode.Award } ? 1 : 0);

        Use(game);
        game.WaitFor(() => stage.HasResult, "the stage is won", 40);

        Assert.Equal(1, results);
        Assert.True(stage.Referee.IsWon);
    }

    [Fact]
    public void ABombWithAnAdditionalEffectReachesAsFarAsThatSays()
    {
        const int WHOLE_BOARD = 5;
        using StageGame game = new(seed: 5, stage: 10012, helper: 110);
        game.WaitFor(() => StageGame.IsPlaying, "the stage begins");
        SkillManager skills = SkillManager.Instance;
        SkillWappingTable row = skills.CurrentCharSkill!.WappingTable;
        (row.table.efx, row.table.efxValue) = (SkillEfxType.Efx_Sup, WHOLE_BOARD);
        GameTableManager.Instance.mSkillTable[row.table.index] = row;
        skills.CreateSkill(row.table.index, level: 1);
        skills.CoolTimeMax();
        game.App.StepFor(1);
        int blocks = StageGame.Stage.CurrentPhaseBoard!.CenterLayer.Count(tile => tile.IsAvailableColorBlock());

        Use(game);
        game.WaitFor(skills.IsUseSkillCoolTime, "the skill ends", 20);

        Assert.InRange(QuestManager.Instance.GetCrashBlockCount(), blocks, int.MaxValue);
    }

    [Fact]
    public void WhoChangesHisMindKeepsTheSkill()
    {
        using StageGame game = new(seed: 5, stage: 10012, helper: 110);
        game.WaitFor(() => StageGame.IsPlaying, "the stage begins");
        game.WaitFor(() => Helper.mSkillReady!.Active, "the skill is ready", 10);
        Helper.OnClickSkillUse();
        game.App.Step(20);
        Assert.True(StageGame.Stage.BoosterMode);
        Touch.Click(StageGame.Open<UIStageInputLock>()!.Node.FindChildRecursively("back")!);
        game.WaitFor(() => StageGame.IsPlaying, "play goes on", 5);
        Assert.True(SkillManager.Instance.IsUseSkillAbleIs());
        game.App.Step(20);
        Assert.True(Helper.mSkillReady!.Active);
    }

    /// <summary>Whatever a skill is at, a stage that begins anew knows nothing of it.</summary>
    [Theory]
    [InlineData(110, 1)]
    [InlineData(110, 60)]
    [InlineData(100, 30)]
    [InlineData(100, 110)]
    [InlineData(200, 90)]
    public void ASkillEndsWithItsStage(short helper, int frames)
    {
        using StageGame game = new(seed: 5, stage: 10012, helper);
        game.WaitFor(() => StageGame.IsPlaying, "the stage begins");
        Use(game);
        game.App.Step(frames);
        StageGame.Stage.RestartGame();
        game.WaitFor(() => StageGame.IsPlaying, "the stage begins anew");
        string before = Describe(StageGame.Stage.CurrentPhaseBoard!);
        game.App.Step(200);
        Assert.Equal(before, Describe(StageGame.Stage.CurrentPhaseBoard!));
        Assert.True(StageGame.IsPlaying);
        Assert.True(SkillManager.Instance.IsUseSkillAbleIs());
        Assert.Null(StageGame.Open<UIStageInputLock>());
        Assert.Empty(game.Errors);
    }

    [Fact]
    public void HammersArePaidForAndARefusedOneGivesTheBoardBack()
    {
        using StageGame game = new StageGame(seed: 5).Enter();
        game.WaitFor(() => StageGame.IsPlaying, "the stage begins");
        int owned = Hammers;
        int moves = StageGame.Stage.CurrentLimit;
        Assert.InRange(owned, 1, 10);
        for (; owned > 0; owned--)
        {
            Assert.True(Strike(game) > 0);
            Assert.Equal(owned - 1, Hammers);
        }
        // The server knows of no more.
        Assert.Equal(0, Strike(game));
        Assert.True(SkillManager.Instance.CanSkillItemUse());
        Assert.Equal(moves, StageGame.Stage.CurrentLimit);
    }

    private static int Hammers => InventoryManager.Instance.GeSpecialItemCount((int)GoodsType.ItemToyHammer);

    /// <summary>Uses a hammer, and tells what that has scored.</summary>
    private static int Strike(StageGame game)
    {
        int before = StageGame.Stage.CurrentScore.score;
        SkillManager.Instance.UseSkillItem();
        Fire(game);
        game.WaitFor(() => StageGame.IsPlaying, "play goes on", 20);
        return StageGame.Stage.CurrentScore.score - before;
    }

    private static UIStageScreenHelper Helper => UIWindowStageScreen.Instance!.mStageHelper!;

    private static void Use(StageGame game)
    {
        game.WaitFor(() => Helper.mSkillReady!.Active, "the skill is ready", 10);
        Helper.OnClickSkillUse();
        if (StageGame.Stage.BoosterMode)
            Fire(game);
    }

    /// <summary>Taps the best place twice.</summary>
    private static void Fire(StageGame game)
    {
        PuzzleStageManager stage = StageGame.Stage;
        Tile target = SkillAim.Find(stage.CurrentPhaseBoard!, stage.CurrentBoosterState!)!;
        for (int tap = 0; tap < 2; tap++)
        {
            game.App.Step(10);
            Touch.Tap(target.Node.WorldPosition);
        }
    }

    private static string Describe(PuzzleBoard board) => string.Join(' ',
        from y in Enumerable.Range(0, board.CurrentLevel.height)
        from x in Enumerable.Range(0, board.CurrentLevel.width)
        select board.GetTopLayerTile(x, y) is { } tile ? $"{tile.BlockID}:{tile.CurrentShield}" : "-");

    private sealed class Notes : List<string>, ILogSender
    {
        public void Send(string eventName, IReadOnlyDictionary<string, LogData> parameters) =>
            Add(eventName + string.Concat(parameters.Select(it => $" {it.Key}={it.Value}")));
    }
}
