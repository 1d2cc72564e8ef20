using Game.Puzzle.Board;

namespace Game.Tests.Stage;

/// <summary>A stage whose program was killed ends as it would have.</summary>
public class InterruptedStageTests
{
    private const ulong SEED = 11;

    [Theory]
    [InlineData(10012, 110)]
    [InlineData(10020, 170)]
    [InlineData(10034, 120)]
    [InlineData(10045, 210)]
    [InlineData(10060, 200)]
    [InlineData(10077, 150)]
    [InlineData(10090, 130)]
    [InlineData(10099, 160)]
    public void AStageThatWasKilledEndsAsItWouldHave(short stage, short helper)
    {
        Dictionary<int, string> turns = [];
        string end;
        int moves = 0;
        using (StageGame whole = new(SEED, stage, helper))
            end = PlayToTheEnd(whole, turns);
        moves = turns.Count;

        for (int kill = 0; kill < moves; kill += 3)
        {
            byte[] file;
            using (StageGame cut = new(SEED, stage, helper))
            {
                int turn = -1;
                cut.PlayUntil(() => StageGame.IsPlaying && NewTurn(ref turn) == kill, "the move");
                cut.PlayUntil(() => !StageGame.IsPlaying, "a move begins");
                cut.App.Step(10 + 13 * kill % 60);
                file = File.ReadAllBytes(PathIn(cut));
            }
            using StageGame resumed = new(seed: 77, stage, helper);
            resumed.WaitFor(() => StageGame.IsPlaying, "a stage");
            File.WriteAllBytes(PathIn(resumed), file);
            UserManager.Instance.SetBestStageIndex(StageModeType.Normal, stage);
            Assert.True(CrashPuzzleDataManager.Instance.LoadJsonCrashStageManager());
            CrashPuzzleDataManager.Instance.SendPacketCrashStartStage(() => StageGame.Stage.OnNextStageStart(stage), refused: null);
            PuzzleBoard former = StageGame.Stage.CurrentPhaseBoard!;
            resumed.WaitFor(() => StageGame.IsPlaying && StageGame.Stage.CurrentPhaseBoard != former, "play goes on");
            Dictionary<int, string> others = [];
            string otherEnd = PlayToTheEnd(resumed, others);
            foreach ((int left, string turn) in others)
                Assert.Equal(turns[left], turn);
            Assert.Equal(end, otherEnd);
            Assert.Empty(resumed.Errors);
        }

        static int NewTurn(ref int turn) => turn = StageGame.Stage.Referee.Used;
    }

    /// <summary>Notes how the board lies at each turn, by the moves left, and tells how it ended.</summary>
    private static string PlayToTheEnd(StageGame game, Dictionary<int, string> turns)
    {
        game.PlayUntil(() =>
        {
            if (StageGame.IsPlaying)
                turns.TryAdd(StageGame.Stage.CurrentLimit, Describe());
            return StageGame.Stage.HasResult;
        }, "the result");
        return $"{StageGame.Stage.Referee.IsWon} {StageGame.Stage.CurrentScore.score}";
    }

    private static string PathIn(StageGame game) => Path.Combine(game.App.Storage.Persistent, "local", SystemManager.DeviceID, "pstage.json");

    private static string Describe()
    {
        PuzzleStageManager stage = StageGame.Stage;
        PuzzleBoard board = stage.CurrentPhaseBoard!;
        IEnumerable<string> cells =
            from layer in Enumerable.Range(0, 6)
            from tile in board.GetLayer((TileLayer)layer) ?? []
            select tile.GetAvailableTile() is { } there ? $"{there.BlockID}:{there.CurrentShield}" : "-";
        return $"{stage.CurrentScore.score} {SkillManager.Instance.CurrentCharSkill?.GetCurrentSkillCooltime()} "
            + $"{string.Join(',', stage.App.Rng.State)} {string.Join(' ', cells)}";
    }
}
