using Game.Puzzle.Board;
using Game.Puzzle.Pieces;

namespace Game.Tests.Stage.Hud;

public class WideStageTests
{
    /// <summary>One window, pulled into all shapes.</summary>
    [Fact]
    public void AllButtonsAndGoalsStayInSightBesideTheBoard()
    {
        using StageGame game = new(seed: 1, stage: 10093, helper: 110);
        game.WaitFor(() => StageGame.IsPlaying, "the player's turn");
        Node screen = UIWindowStageScreen.Instance!.Node;
        Node[] parts = [.. screen.GetAll<TouchArea>().Select(button => button.Node), .. screen.GetAll<UIGoalElement>().Select(goal => goal.Node)];
        Assert.True(parts.Length >= 4, "hammer, helper, pause and a goal");
        foreach ((int width, int height) in ((int, int)[])[(1920, 1080), (1250, 1000), (2560, 1080), (1240, 1000), (1080, 1920)])
        {
            game.App.Screen.Resize(width, height);
            game.App.Step(2);
            Rect window = game.App.Screen.Whole, board = PlaceOfBoard(game.App.Root);
            Assert.True(window.Cut(board) == board, $"The board leaves a window of {width} x {height}.");
            foreach (Node part in parts)
            {
                Rect place = part.WidgetBounds(game.App.Root);
                Assert.True(window.Contains(place.Center) && place.Cut(board).IsEmpty, $"{part.Name} at {place} of {width} x {height}");
            }
        }
    }

    private static Rect PlaceOfBoard(Node root)
    {
        PuzzleBoard board = StageGame.Stage.CurrentPhaseBoard!;
        Vector2[] cells = [.. board.CenterLayer.OfType<Tile>().Select(tile => root.ToLocal(board.GetTilePos(tile.mX, tile.mY)!.Value))];
        return Rect.Between(cells.Aggregate(Vector2.Min), cells.Aggregate(Vector2.Max));
    }
}
