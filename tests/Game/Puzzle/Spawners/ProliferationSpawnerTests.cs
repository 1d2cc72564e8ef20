using Game.Puzzle.Board;
using Game.Puzzle.Levels;
using Game.Puzzle.Pieces.Obstacles;
using Game.Puzzle.Resume;

namespace Tests.Game.Puzzle.Spawners;

/// <summary>V spreads after every second move, into cells that let it; W is a can above it, o any colour.</summary>
public class ProliferationSpawnerTests
{
    [Theory]
    [InlineData(1, "x V o", "x V o")]
    [InlineData(2, "x V o", "x V V")]
    [InlineData(4, "V o o", "V V V")]
    [InlineData(2, "V o x VW o", "V V x VW o")] // what is watered spreads last
    [InlineData(2, "x x VW o", "x x VW V")]
    public void Spreads(int moves, string before, string after)
    {
        using TestBoard test = Board(before);

        for (int i = 0; i < moves; i++)
            Move(test);

        Assert.Equal(after, Draw(test));
    }

    /// <summary>Also when the stage was interrupted between the cut and the end of the move.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void AMoveThatCutsItStopsIt(bool isInterrupted)
    {
        using TestBoard test = Board("o V x V o");
        Move(test);

        test.At(1, 0)!.Destroy(isExplosion: true, isScore: false);
        if (isInterrupted)
        {
            LevelCache stored = new();
            test.Board.SaveLevelCache(stored);
            test.Board.LoadLevelFromCache(stored);
        }
        Move(test);

        Assert.Equal("o . x V o", Draw(test));
    }

    /// <summary>A board without a possible move is shuffled, so the colours tell nothing.</summary>
    private static string Draw(TestBoard test) =>
        string.Concat(test.Draw().Select(letter => "BGOPRY".Contains(letter) ? 'o' : letter));

    private static void Move(TestBoard test)
    {
        test.Stage.SetLimit(test.Stage.CurrentLimit - 1);
        test.Board.GetEvent<LevelRearrangeEndEvent>()!.Invoke(true);
    }

    private static TestBoard Board(string picture) => new(picture.Replace('o', 'R'), level =>
    {
        foreach (BlockColor color in level.availableProbs.Keys)
            level.availableColors.Add(color);
        level.spawners.Add(new ProliferationLevelSpawner { groupID = 1, blockID = 'V' });
    }, 1, [.. Growable(),
        TestPiece.Piece<ProliferationBlock>('V', TestPiece.Obstacle with { sub = BlockSubType.Proliferation, intervalTurn = 2 }),
        TestPiece.Piece<ObstacleBlock>('W', TestPiece.Cover with { sub = BlockSubType.Dispensor })]);

    private static IEnumerable<TestPiece> Growable() =>
        TestPiece.Common.Where(piece => piece.Row.type == BlockType.Normal)
            .Select(piece => piece with { Row = piece.Row with { proliferationCheck = 1 } });
}
