/*
 * Puts a boss of two by two cells on a drawn board and lets moves pass or hits fall on it. Pass
 * lets a move go by without a swap, which is what the attack interval counts. The tests follow
 * where the boss puts its k, how a hit delays that, how its life runs down, and how a raid takes
 * life and damage from the stage. Begin builds the board for the three kinds, which differ in the
 * layer they fill.
 */
using Game.Puzzle.Pieces.Bosses;
using Game.Puzzle.Pieces.Obstacles;

namespace Tests.Game.Puzzle.Pieces.Bosses;

/// <summary>D is a boss that attacks after every second move and makes two k.</summary>
public class BossBlockTests
{
    private static readonly BlockData Boss = TestPiece.Cover with
    { size = [2, 2], intervalTurn = 2, cloneBlockID = 'k', cloneBlockCount = 2, transitionStep = 3 };

    /// <summary>
    /// Left of the arrow is the board before, right of it the board after two moves. Signs written
    /// together share a cell on different layers, so Rk is a red piece under a cover and Pkm has
    /// the k between the piece and the picture m.
    /// </summary>
    [Theory]
    [InlineData(typeof(CenterBossBlock), """
        D . G  >  D D k
        . . R  >  D D R
        B Y P  >  k Y P
        """)] // it turns the nearest blocks into its own
    [InlineData(typeof(UpperBossBlock), """
        D . Gc  >  D D Gc
        . . R   >  D D Rk
        B Y P   >  Bk Y P
        """)] // it covers what isn't covered yet
    [InlineData(typeof(LowerBossBlock), """
        D . G  >  D D Gk
        . . R  >  D D R
        B Y Pm >  B Y Pkm
        """)] // it floods pictures first
    public void PutsItsOwnOnTheBoard(Type kind, string picture)
    {
        using TestBoard board = Begin(picture, kind);

        board.Pass();
        // One move is half the interval, so nothing may have appeared yet.
        Assert.DoesNotContain("k", board.Draw());
        board.Pass();

        Assert.Equal(board.After, board.Draw());
    }

    [Fact]
    public void AHitKeepsItFromItsNextAttackOnly()
    {
        using TestBoard board = Begin("D . G R\n. . B Y", typeof(CenterBossBlock));
        // The added shield lets the boss outlive the hit, so that a missing k comes from the delay
        // and not from its death.
        board.Find<BossBlock>().AddShield(5);

        board.Pass();
        board.Find<BossBlock>().ExplodeDamage(1, isBooster: false);
        board.Pass();
        Assert.DoesNotContain("k", board.Draw());

        // The hit costs one attack: nothing at the second move, but k is there by the fourth, one
        // full interval later.
        board.Pass(2);
        Assert.Contains("k", board.Draw());
    }

    /// <summary>
    /// Life starts at 3. Three hits of 1 bring it to nothing and to step 3, but only the fourth
    /// removes the boss; 2 and 2 overshoots at the second hit, and 9 at the first.
    /// </summary>
    [Theory]
    [InlineData("1 1 1 1", "1 2 3 x")]
    [InlineData("2 2", "2 x")]
    [InlineData("9", "x")]
    public void TiresAndGivesUp(string hits, string expected)
    {
        using TestBoard board = Begin("D .\n. .", typeof(CenterBossBlock));
        var boss = board.Find<BossBlock>();
        (boss.CurrentShield, boss.MaxShield) = (3, 3);

        string course = string.Join(' ', hits.Split(' ').Select(hit =>
            boss.ExplodeDamage(int.Parse(hit), isBooster: false) ? "x" : $"{boss.CurrentTransStep}"));

        Assert.Equal(expected, course);
    }

    [Fact]
    public void TheBossOfARaidBringsItsLifeAndCountsEveryHit()
    {
        using TestBoard board = Begin("D .\n. .", typeof(CenterBossBlock));
        // The index has to be set before the level is loaded again, because the boss receives its
        // raid life during loading.
        board.Stage.RaidBossBlockIndex = 'D';
        board.Board.CloseLevel();
        board.Board.LoadLevel(1);
        var boss = board.Find<BossBlock>();
        Assert.Equal((59, 100), (boss.CurrentShield, boss.MaxShield));

        boss.ExplodeDamage(2, isBooster: false);
        boss.ExplodeDamage(7, isBooster: true);
        board.Board.UseSkillDamageForRaid();

        // The plain hit of 2 takes 10, the booster takes its 7 and the skill 5, together 22. The
        // skill adds to the damage but not to the number of hits, which stays at 2.
        Assert.Equal(59 - 10 - 7 - 5, boss.CurrentShield);
        Assert.Equal((2, 22), (board.Stage.RaidHits, board.Stage.RaidTotalDamage));
    }

    [Fact]
    public void ABlastLeavesItsLifeOnItsHeart()
    {
        using PlayedStage play = new(10060, seed: 1);
        while (!play.IsAtRest)
            play.Step();
        BossBlock boss = play.Board.GetLayer(TileLayer.Upper)!.OfType<BossBlock>().First();

        boss.ExplodeLocked();
        boss.ExplodeUnlocked();

        // The number has to be drawn above each picture of the boss, so its order must exceed them
        // all once the blast has run through both of its halves.
        int number = boss.ShieldText!.Node.Get<TextRenderer>()!.Order;
        Assert.All(boss.Sprites, picture => Assert.True(picture.Order < number, picture.Image));
    }

    private static TestBoard Begin(string picture, Type kind)
    {
        // The k must lie on the layer its boss works on: a block for the centre, a cover above, a
        // floor below.
        TestPiece own = TestPiece.Piece<ObstacleBlock>('k', kind == typeof(CenterBossBlock) ? TestPiece.Obstacle
            : kind == typeof(UpperBossBlock) ? TestPiece.Cover : TestPiece.Floor);
        TestBoard board = new(picture, new TestPiece('D', kind, Boss), own,
            TestPiece.Piece<ObstacleBlock>('m', TestPiece.Obstacle with { layer = TileLayer.Lowest }));
        board.Board.CurrentLevel.availableColors.AddRange(board.Board.CurrentLevel.availableProbs.Keys);
        return board;
    }
}
