using Game.Puzzle.Board;

namespace Game.Stage.Hud;

/// <summary>Boards lie side by side. In a wide window the neighbours would be seen, so they fade as they leave the middle.</summary>
public sealed class UIBoardsInSight : Component
{
    /// <summary>Up to here from the middle a board is seen clearly, in units.</summary>
    private const float CLEAR = 300;
    private const float GONE = 1000;

    private PuzzleBoardScroller? scroller;

    protected override void OnCreated() => scroller = Node.Get<PuzzleBoardScroller>();

    protected override void OnLateFrame()
    {
        if (scroller?.PuzzleBoards is not { Count: > 1 } boards)
            return;
        foreach (PuzzleBoard board in boards)
        {
            float away = MathF.Abs(Node.Position.X - scroller.RelativeOffset.X + board.Node.Position.X);
            board.Node.GetOrAddComponent<Area>().Alpha = Math.Clamp((GONE - away) / (GONE - CLEAR), 0, 1);
        }
    }
}
