using Game.Puzzle.Board;
using Game.Tools;
using Game.Simulation;

namespace Scenes;

/// <summary>A stage of the game that plays itself, without anything around the board.</summary>
public sealed class BoardScene : VisualScene
{
    private const short STAGE = 10012;

    private PuzzleSimulateTask task = null!;

    protected override void Build(Node root)
    {
        LoadedGame.Prepare();
        Node boards = new("boards", root);
        new Node("effects", boards).Add<FxPools>();
        boards.Add<PuzzleBoardScroller>();
        task = new PuzzleSimulateTask { CurrentProperty = PuzzleSimulateProperty.OneStage(STAGE, plays: 1000) };
        PuzzleSimulator.Instance.mPSimulateTasks = [task];
        PuzzleSimulator.Instance.StartEvent();
    }

    public override IEnumerable<SceneStep> Steps()
    {
        yield return Check("the board stands", () => task.CurrentPhaseBoard != null);
        int limit = task.CurrentLimit;
        yield return Wait(4);
        yield return Check("moves were made", () => task.CurrentLimit < limit);
    }
}
