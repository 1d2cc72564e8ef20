using Game.Puzzle.Board;

namespace Game.Tests.Stage;

/// <summary>A stage whose program was killed ends as it would have.</summary>
public class InterruptedStageTests
{
    private const ulong SEED = 11;
    private const int THINKING = 12;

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
        List<string> turns = [];
        string end;
        using (StageGame whole = new(SEED, stage, helper))
            end = PlayToTheEnd(whole, turns);

        for (int kill = 0; kill < turns.Count - 1; kill += 3)
        {
            byte[] file;
            using (StageGame cut = new(SEED, stage, helper))
            {
                for (int turn = 0; turn <= kill; turn++)
                    Move(cut);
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
            List<string> rest = [];
            string otherEnd = PlayToTheEnd(resumed, rest);
            int first = kill;
            for (int i = 0; i < rest.Count; i++)
                Assert.True(first >= 0 && turns[first + i] == rest[i], $"kill {kill}, turn {i} from {first}: {Diff(turns, first + i, rest, i)}");
            Assert.Equal(end, otherEnd);
            Assert.Empty(resumed.Errors);
        }
    }

    /// <summary>Notes how the board lies at each turn, and tells how it ended.</summary>
    private static string PlayToTheEnd(StageGame game, List<string> turns)
    {
        while (Move(game) is { } turn)
            turns.Add(turn);
        return $"{StageGame.Stage.Referee.IsWon} {StageGame.Stage.CurrentScore.score}";
    }

    /// <summary>Does what a player might, and tells how the board lay before. Null when there is nothing more to do.</summary>
    private static string? Move(StageGame game)
    {
        PuzzleStageManager stage = StageGame.Stage;
        game.WaitFor(() => StageGame.IsPlaying || stage.HasResult, "the next turn", 120);
        if (stage.HasResult)
            return null;
        // Nobody is quicker than that.
        game.App.Step(THINKING);
        string turn = Describe();
        SkillManager skills = SkillManager.Instance;
        if (skills.IsUseSkillAbleIs())
        {
            skills.UseSkill();
            if (stage.CurrentBoosterState is { } aiming)
            {
                aiming.OnInput(SkillAim.Find(stage.CurrentPhaseBoard!, aiming));
                aiming.Fire();
            }
        }
        else
        {
            stage.CurrentPhaseBoard!.CurrentSuggest.OnDetectPossibleSwaps();
            stage.CurrentPhaseBoard.SimulatorInput();
        }
        game.WaitFor(() => !StageGame.IsPlaying, "something happens");
        return turn;
    }

    private static string Diff(List<string> a, int i, List<string> b, int j)
    {
        string[] x = a.ElementAtOrDefault(i)?.Split(' ') ?? [], y = b[j].Split(' ');
        string[] p = a.ElementAtOrDefault(i-1)?.Split(' ') ?? [];
        return x.Length + "/" + y.Length + " " + string.Join("  ", Enumerable.Range(0, Math.Min(x.Length, y.Length)).Where(k => x[k] != y[k]).Take(12).Select(k => $"{k}: {x[k]} {y[k]} (was {p.ElementAtOrDefault(k)})"));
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
