/*
 * Checks trains that drive along a line, the score they bring and how they hold up the board.
 * Board turns a one-row picture into a level with a line, a train of a given length and a spawner
 * for rail items. A test then hits the train, which only orders the drive, and calls LetItDrive to
 * run it to the end. Tests that look at a train in motion start the board themselves and step the
 * App until the movement begins.
 */
using Game.Puzzle.Board;
using Game.Puzzle.Levels;
using Game.Puzzle.Pieces;
using Game.Puzzle.Pieces.Obstacles;
using Game.Puzzle.Pieces.Trains;
using Game.Puzzle.Resume;

namespace Tests.Game.Puzzle.Pieces.Trains;

/// <summary>
/// The line runs through the whole first row to its last cell, the station. H and w are a train that hits drive,
/// E and v an express, r is track, g a gate and i a rail item.
/// </summary>
public class TrainBlockTests
{
    /// <summary>
    /// The score is what OnlyTheLastCarCounts expects to see once for the whole train.
    /// </summary>
    private static readonly BlockData Car = TestPiece.Obstacle with { score = 100 };
    /// <summary>
    /// Shared by track and gate, which lie in the same cells as other pieces. Track moves to the
    /// lower layer, while the gate keeps the layer of a cover.
    /// </summary>
    private static readonly BlockData Sign = TestPiece.Cover with
    {
        destructCheck = 0,
        specialExplodeCheck = 0,
        nearExplodeMatch = BlockColor.None,
    };

    /// <summary>
    /// The refID of a head names the letter of its wagons: w for H, v for E.
    /// </summary>
    private static readonly TestPiece[] Kinds =
    [
        TestPiece.Piece<GeneralTrainBlock>('H', Car with { sub = BlockSubType.GeneralTrainHead, refID = 'w' }),
        TestPiece.Piece<GeneralTrainBlock>('w', Car with { sub = BlockSubType.GeneralTrainTail }),
        TestPiece.Piece<ExpressTrainBlock>('E', Car with { sub = BlockSubType.ExpressTrainHead, refID = 'v' }),
        TestPiece.Piece<ExpressTrainBlock>('v', Car with { sub = BlockSubType.ExpressTrainTail }),
        TestPiece.Piece<ObstacleBlock>('r', Sign with { layer = TileLayer.Lower, sub = BlockSubType.TrainRail }),
        TestPiece.Piece<ObstacleBlock>('g', Sign with { sub = BlockSubType.TrainTransfer }),
        TestPiece.Piece<RailItemBlock>('i', TestPiece.Obstacle with { sub = BlockSubType.TrainRailItem }),
    ];

    /// <summary>
    /// In ". w H . ." the engine starts in cell 2 and the station is cell 4. Two hits bring the
    /// engine there, where it vanishes and leaves the wagon in cell 3; the third hit takes the
    /// wagon in as well. The number of wagons may exceed those drawn, as the rest come from
    /// tailCount.
    /// </summary>
    [Theory]
    [InlineData(0, 1, ". w H . . .  >  . w H . . .")]
    [InlineData(1, 1, ". w H R G .  >  . . w H G .")] // drives over pieces
    [InlineData(1, 1, ". w H * G .  >  . . w H G .")] // without setting them off
    [InlineData(1, 1, ". w H Rg G .  >  . . w Hg G .")] // and through gates
    [InlineData(1, 1, ". w H Rc G .  >  . w H Rc G .")] // but not through covers
    [InlineData(5, 1, ". w H . . x .  >  . . . w H x .")] // up to what is in the way
    [InlineData(3, 2, ". w H . . . .  >  . . . w w H .")] // the next wagon follows as soon as there is room
    [InlineData(4, 3, ". w H . . . . .  >  . . . w w w H .")]
    [InlineData(2, 1, ". w H . .  >  . . . w .")] // the engine is there, its wagon isn't
    [InlineData(3, 1, ". w H . .  >  . . . . .")]
    public void DrivesACellForEachHit(int hits, int wagons, string picture)
    {
        using TestBoard test = Board(picture, wagons);
        // All hits land before the board runs, so they have to add up. Each returns false, because
        // a hit moves the train instead of destroying it.
        for (int i = 0; i < hits; i++)
            Assert.False(test.Find<TrainBlock>().ExplodeDamage(1, isBooster: false));

        LetItDrive(test);

        Assert.Equal(test.After, test.Draw());
    }

    /// <summary>
    /// The second hit takes the engine into the station and must leave the score at 0. The third
    /// takes in the wagon and brings 100, not 200 for two cars.
    /// </summary>
    [Fact]
    public void OnlyTheLastCarCounts()
    {
        using TestBoard test = Board(". w H . .", wagons: 1);

        test.Find<TrainBlock>().ExplodeDamage(1, isBooster: false);
        test.Find<TrainBlock>().ExplodeDamage(1, isBooster: false);
        LetItDrive(test);
        Assert.Equal(0, test.Stage.CurrentScore.score);

        test.Find<TrainBlock>().ExplodeDamage(1, isBooster: false);
        LetItDrive(test);
        Assert.Equal(100, test.Stage.CurrentScore.score);
    }

    /// <summary>The stage mustn't be lost while a train is still on its way to win it.</summary>
    [Fact]
    public void TheEndIsCheckedOnceTheTrainHasStopped()
    {
        using TestBoard test = Board(". w H . . . .", wagons: 1);
        test.Find<TrainBlock>().ExplodeDamage(1, isBooster: false);
        test.Board.StartApplyGravityWaitAsync();

        // Waits for the start of the drive first. Otherwise the wait for its end would be met at
        // once, before the train had set off.
        Assert.True(test.App.StepUntil(test.Board.CurrentlyTlieMoving, 5));
        Assert.True(test.App.StepUntil(() => !test.Board.CurrentlyTlieMoving(), 5));
        Assert.Equal(0, test.Stage.EndChecks);

        test.Settle();
        Assert.Equal(1, test.Stage.EndChecks);
    }

    /// <summary>
    /// The second row holds the rail items, and their letter makes Board put track that isn't laid
    /// yet into the first row. A single hit of 5 sends the train off; how far it gets depends on
    /// the track alone. Pictures need six cells to match the row of items.
    /// </summary>
    [Theory]
    [InlineData(0, ". vr Er r . .  >  . r vr Er . .")]
    [InlineData(0, ". vr Er r r r  >  . r r r r r")] // all the way to the station
    [InlineData(1, "r vr Er . . .  >  r r vr Er . .")]
    public void AnExpressDrivesAsFarAsItsTrackIsLaid(int items, string picture)
    {
        const string ITEMS = "\ni i . . . .";
        using TestBoard test = Board(picture.Split('>')[0] + ITEMS, wagons: 1);
        for (int i = 0; i < items; i++)
            test.Board.ExplodeTile(isHandleMatches: false, test.Find<RailItemBlock>());

        test.Find<TrainBlock>().ExplodeDamage(5, isBooster: false);
        LetItDrive(test);

        // The expected half is joined again with single spaces, as Draw writes it, and compared
        // with the first row only, since the items below don't matter.
        Assert.Equal(string.Join(' ', picture.Split('>')[1].Split(' ', StringSplitOptions.RemoveEmptyEntries)), test.Draw().Split('\n')[0]);
    }

    [Fact]
    public void SetsOffAsTheSettingsSay()
    {
        using TestBoard test = Board(". w H . . .", wagons: 1);
        // The curve stays at 0 for the first nine tenths of its length, so a car that follows it
        // hasn't left its place after 0.3 seconds.
        PuzzleConfiguration.Instance.mEaseTrainBlockSpeedMovementCurve = new Curve((0, 0), (0.9f, 0), (1, 1));
        TrainBlock car = test.Find<TrainBlock>();
        Vector2 before = car.Node.WorldPosition;
        car.ExplodeDamage(1, isBooster: false);
        test.Board.StartApplyGravityWaitAsync();
        Assert.True(test.App.StepUntil(test.Board.CurrentlyTlieMoving, 5));

        test.App.StepFor(0.3f);
        Assert.Equal(0, Vector2.Distance(before, car.Node.WorldPosition), 0.001f);

        test.Settle();
        Assert.Equal(". . w H . .", test.Draw());
    }

    /// <summary>A train that goes on after a break drives as one that never stopped.</summary>
    [Fact]
    public void AStoredTrainGoesOn()
    {
        using TestBoard test = Board(". w H . . . . .", wagons: 3);
        // One hit before the record and three after it take the engine from cell 2 to 6. All three
        // wagons must follow, though the picture shows just one.
        test.Find<TrainBlock>().ExplodeDamage(1, isBooster: false);
        LetItDrive(test);
        LevelCache stored = new();
        test.Board.SaveLevelCache(stored);

        test.Board.LoadLevelFromCache(stored);
        for (int i = 0; i < 3; i++)
            test.Find<TrainBlock>().ExplodeDamage(1, isBooster: false);
        LetItDrive(test);

        Assert.Equal(". . . w w w H .", test.Draw());
    }

    /// <summary>However a driving train goes, the board opens again.</summary>
    [Fact]
    public void ATrainTakenAwayLetsGoOfTheBoard()
    {
        using TestBoard test = Board(". w H . . . . .", wagons: 1);
        test.Find<TrainBlock>().ExplodeDamage(3, isBooster: false);
        test.Board.StartApplyGravityWaitAsync();
        Assert.True(test.App.StepUntil(test.Board.CurrentlyTlieMoving, 5));

        // Goes through a copy, so that what DestroyTile changes in the layer can't disturb the
        // loop.
        foreach (Tile? car in test.Board.CenterLayer.ToArray())
            test.Board.DestroyTile(car, isScore: false);

        test.Settle();
        Assert.False(test.Board.CurrentlyTlieMoving());
    }

    private static void LetItDrive(TestBoard test)
    {
        test.Board.StartApplyGravityWaitAsync();
        test.Settle();
    }

    /// <summary>
    /// The callback runs when the picture has been placed and before the level is written, so it
    /// can still exchange records.
    /// </summary>
    private static TestBoard Board(string picture, int wagons) => new(picture, level =>
    {
        // The group number 1 ties together the line, the cars and the spawner below. As the line
        // is the first row, the cell numbers are simply the columns.
        level.trainRailGroups[1] = [.. Enumerable.Range(0, level.width)];
        List<LevelTile?> center = level.tileLayers[TileLayer.Center];
        // A drawn head is replaced by a record that can hold the number of wagons, while a drawn
        // wagon only gets its group. With rail items about, lower cells without drawn track get
        // dynamic track.
        for (int x = 0; x < level.width; x++)
        {
            if (center[x] is { index: 'H' or 'E' } head)
                center[x] = new TrainHeadTile { x = x, index = head.index, group = 1, tailCount = wagons };
            else if (center[x] is { index: 'w' or 'v' } wagon)
                wagon.group = 1;
            // Track that is still to be laid.
            if (picture.Contains('i'))
                level.tileLayers[TileLayer.Lower][x] ??= new TrainRailTile { x = x, index = 'r', isDynamic = true };
        }
        level.spawners.Add(new TrainRailLevelSpawner { groupID = 1, itemBlockID = 'i' });
    }, 1, Kinds);
}
