using Game.Puzzle.Board;
using Game.Puzzle.Goals;
using Game.Puzzle.Levels;

namespace Tests.Game.Puzzle.Board;

/// <summary>A stage of three phases, side by side.</summary>
public class PuzzleBoardScrollerTests
{
    [Fact]
    public void ShowsAllPhasesAndThenTheFirst()
    {
        using TestBoard test = new("R G B");
        PuzzleBoardScroller scroller = CreateBoards(test, phases: 3);
        float shown = 0;

        Assert.Equal(-scroller.GetPhasePosition(3), scroller.Node.Position);
        scroller.StartPhase(() => shown = (float)test.App.Now());
        double start = test.App.Now();
        test.App.StepUntil(() => shown > 0, 5);

        // Twice half a second of rest and 1.2 seconds of movement.
        Assert.Equal(3.4, shown - start, 0.05);
        Assert.Equal(scroller.GetPhasePosition(1), scroller.Node.Position);
    }

    [Fact]
    public void AddsUpTheGoalsOfAllPhases()
    {
        using TestBoard test = new("R G B");
        test.Board.CurrentLevel.goals.AddRange(
            [new CollectColorBlockGoal { collect = 'R', amount = 4 }, new ReachScoreGoal { score = 100 }]);
        PuzzleBoardScroller scroller = CreateBoards(test, phases: 3);

        CollectBlockGoal goal = Assert.Single(scroller.GetPhaseTotalGoalList());

        Assert.Equal(('R', 12), (goal.collect, goal.totalCount));
    }

    /// <summary>Pieces are placed in world space, and there the boards move on.</summary>
    [Fact]
    public void PiecesFallIntoTheCellsOfTheBoardOnShow()
    {
        using TestBoard test = new("""
            R G B O
            G R O B
            R O G O
            """, refill: true);
        PuzzleBoardScroller scroller = CreateBoards(test, phases: 2);
        bool isShown = false;
        scroller.StartPhase(() => scroller.NextPhase(() => isShown = true));
        Assert.True(test.App.StepUntil(() => isShown, seconds: 5));
        PuzzleBoard board = scroller.GetCurPhaseBoard()!;
        board.OnStartPhase(2);

        board.SimulatorInput();
        test.App.Step(200);

        Assert.Equal(1, board.CurrentTurnAccumulNumber);
        Assert.All(board.CenterLayer, tile =>
            Assert.Equal(board.GetTilePos(tile!.mX, tile.mY)!.Value.X, tile.Node.WorldPosition.X, 0.001f));
    }

    private static PuzzleBoardScroller CreateBoards(TestBoard test, int phases)
    {
        GameTableManager.Instance.SystemConf = new SystemConfiguration
        {
            puzzleBlockSize = 110, puzzleMaxWidth = 9, puzzlePhaseDistance = 90,
        };
        AssetTexts assets = new()
        {
            ["boards/puzzle_game_board.prefab"] = """<template><component type="PuzzleBoard"/></template>""",
        };
        for (int level = 1; level <= phases; level++)
            assets[$"levels/{level}.json"] = LevelFile.Write(test.Board.CurrentLevel);
        test.App.Assets.Mount(assets);
        PuzzleBoardScroller scroller = new Node("scroller", test.App.Root).Add<PuzzleBoardScroller>();
        test.Stage.CurrentScroller = scroller;
        test.Stage.CurrentMap = new() { mapId = [.. Enumerable.Range(1, phases)] };
        scroller.CreateBoards(test.Stage);
        Assert.Equal(phases, scroller.GetPhaseTotalCount());
        return scroller;
    }
}
