using Game.Puzzle.Board;
using Game.Puzzle.Pieces;

namespace Tests.Game.Stage.Hud;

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

    [Theory]
    [InlineData(10001, StageModeType.Normal)]
    [InlineData(11001, StageModeType.Challenge)]
    public void GoalsHangOnTheirSignAndEachStarHasItsMark(short stage, StageModeType mode)
    {
        using StageGame game = new(seed: 1, stage: stage, mode: mode);
        game.WaitFor(() => StageGame.IsPlaying, "the player's turn");
        Node screen = UIWindowStageScreen.Instance!.Node;

        Assert.True(screen.FindChildRecursively("bar")!.ActiveInTree);
        Assert.Equal(3, screen.GetAll<UIScoreProgressStar>().Count());
    }

    /// <summary>Two missiles are swapped at once, pieces fall, and everything that moves on the board is where it would be anyway.</summary>
    [Fact]
    public void APlayGoesOnTheSameWhileTheWindowChangesItsShape()
    {
        List<Dictionary<string, Vector2>> still = Film([(1080, 1920)]), pulled = Film([(1080, 1920), (1920, 1080), (2560, 1080), (1250, 1000)]);
        for (int i = 0; i < still.Count; i++)
        {
            Assert.Equal(still[i].Keys, pulled[i].Keys);
            Assert.All(still[i], place => Assert.InRange(Vector2.Distance(place.Value, pulled[i][place.Key]), 0, 1));
        }
    }

    [Fact]
    public void WhatIsOnItsWayToAGoalArrivesThereWhenTheGoalsHangElsewhere()
    {
        using StageGame game = new(seed: 1, stage: 10001);
        game.WaitFor(() => StageGame.IsPlaying, "the player's turn");
        Node screen = UIWindowStageScreen.Instance!.Node;
        UIGoalElement[] goals = [.. screen.GetAll<UIGoalElement>()];
        game.PlayUntil(() => screen.GetAll<UIGoalMovement>().Any(), "something on its way");
        game.App.Screen.Resize(1920, 1080);

        Dictionary<UIGoalMovement, float> left = [];
        game.WaitFor(() =>
        {
            UIGoalMovement[] flying = [.. screen.GetAll<UIGoalMovement>()];
            foreach (UIGoalMovement flight in flying)
                left[flight] = goals.Min(goal => Vector2.Distance(flight.Node.WorldPosition, goal.GetGoalPosition()));
            return flying.Length == 0;
        }, "its arrival");

        Assert.NotEmpty(left);
        Assert.All(left.Values, distance => Assert.InRange(distance, 0, 0.01f));
    }

    /// <summary>There they would hang over the board.</summary>
    [Fact]
    public void OneStormAfterTheOtherHasNoCloudsInAWideWindow()
    {
        using StageGame game = new(seed: 1, stage: 10077);
        game.App.Screen.Resize(1920, 1080);
        game.WaitFor(() => StageGame.IsPlaying, "the player's turn");
        UIWindowStageScreen screen = UIWindowStageScreen.Instance!;
        string sky = screen.mBossMode!.Image;
        Assert.NotEqual(screen.mBossPicture, sky);

        screen.InitLevel(StageGame.Stage.CurrentStage!, StageGame.Stage.CurrentMap, []);
        Assert.Equal(sky, screen.mBossMode.Image);
    }

    /// <summary>Where everything on the board is, frame by frame.</summary>
    private static List<Dictionary<string, Vector2>> Film((int Width, int Height)[] shapes)
    {
        const int FRAMES = 300, FRAMES_PER_SHAPE = 9;
        using StageGame game = new(seed: 1, stage: 10004);
        game.WaitFor(() => StageGame.IsPlaying, "the player's turn");
        List<Dictionary<string, Vector2>> film = [];
        game.PlayUntil(() =>
        {
            (int width, int height) = shapes[film.Count / FRAMES_PER_SHAPE % shapes.Length];
            game.App.Screen.Resize(width, height);
            Dictionary<string, Vector2> places = [];
            Node board = StageGame.Stage.CurrentPhaseBoard!.Node;
            Collect(board, board, "", places);
            film.Add(places);
            return film.Count >= FRAMES;
        }, "the end of the film");
        return film;
    }

    private static void Collect(Node board, Node node, string path, Dictionary<string, Vector2> places)
    {
        for (int i = 0; i < node.Children.Count; i++)
        {
            Node child = node.Children[i];
            if (!child.Active)
                continue;
            string name = $"{path}/{i} {child.Name}";
            places[name] = board.ToLocal(child.WorldPosition);
            Collect(board, child, name, places);
        }
    }

    private static Rect PlaceOfBoard(Node root)
    {
        PuzzleBoard board = StageGame.Stage.CurrentPhaseBoard!;
        Vector2[] cells = [.. board.CenterLayer.OfType<Tile>().Select(tile => root.ToLocal(board.GetTilePos(tile.mX, tile.mY)!.Value))];
        return Rect.Between(cells.Aggregate(Vector2.Min), cells.Aggregate(Vector2.Max));
    }
}
