using System.Text.Json;
using Game.Puzzle.Board;
using Game.Puzzle.Pieces.Obstacles;
using Game.Puzzle.Resume;

namespace Tests.Game.Puzzle.Resume;

/// <summary>Stages of the game are left in the middle, restored and played to their end.</summary>
public class RunningStageTests
{
    private const int MOVES_BEFORE = 6;

    private static readonly JsonSerializerOptions WithFields = new() { IncludeFields = true };

    [Theory]
    [InlineData(10030)] // honey
    [InlineData(10036)] // machines
    [InlineData(10038)] // a train
    [InlineData(10044)] // paint pots
    [InlineData(10060)] // a bucket and a boss who floods the floor
    [InlineData(10068)] // locks and rugs
    [InlineData(10074)] // pieces that change their colour
    [InlineData(10080)] // two more bosses
    [InlineData(10084)] // mice
    [InlineData(10092)] // vines, an express and the track that it needs
    [InlineData(10094)] // flower pots
    [InlineData(10098)] // climbers and what drops in
    public void GoesOnWhereItWasLeft(short stage)
    {
        using PlayedStage play = new(stage, seed: 3);
        while (play.Task.MoveCount < MOVES_BEFORE || !play.IsAtRest || IsClimbing(play.Board))
            play.Step();

        LevelCache stored = new();
        Assert.True(play.Board.SaveLevelCache(stored));
        string left = Describe(play.Board);
        play.Board.LoadLevelFromCache(stored);

        Assert.Equal(left, Describe(play.Board));
        while (!play.IsOver)
            play.Step();
        Assert.Equal(0, play.Task.StuckCount);
        Assert.Empty(play.Errors);
    }

    /// <summary>Climbers go on while the player thinks; restored ones stand in their cells at once.</summary>
    private static bool IsClimbing(PuzzleBoard board) => board.GetLayer(TileLayer.Upper)!.Exists(tile =>
        tile is ClimbHeadBlock && tile.IsAvailable() && tile.Node.WorldPosition != board.GetTilePos(tile.mX, tile.mY));

    /// <summary>Every piece with all that a record keeps, where it is seen and in which cells it stands.</summary>
    private static string Describe(PuzzleBoard board)
    {
        List<string> lines = [];
        for (TileLayer layer = TileLayer.Lowest; layer < TileLayer.All; layer++)
        {
            foreach (var (cell, slot) in (board.GetLayer(layer) ?? []).Index())
            {
                if (slot.GetAvailableTile() is not { } tile || tile.GetCache() is not { } record)
                    continue;
                record.Update(tile);
                string kept = JsonSerializer.Serialize(record, record.GetType(), WithFields);
                lines.Add($"{layer} {cell}: {tile.GetType().Name} at {tile.Node.WorldPosition:0.000} {kept}");
            }
        }
        return string.Join('\n', lines);
    }
}
