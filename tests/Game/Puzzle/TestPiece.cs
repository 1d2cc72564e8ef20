using Game.Puzzle.Levels;
using Game.Puzzle.Pieces;
using Game.Puzzle.Pieces.Obstacles;
using Game.Puzzle.Pieces.Specials;

namespace Tests.Game.Puzzle;

/// <summary>A letter of a drawn board and the piece that it stands for. The letter's code is the block id.</summary>
public sealed record TestPiece(char Letter, Type Class, BlockData Row)
{
    /// <summary>A row with which a test begins: it fills a cell and breaks at the first hit by a blast or match.</summary>
    public static readonly BlockData Obstacle = new()
    {
        type = BlockType.Obstacle,
        color = BlockColor.None,
        layer = TileLayer.Center,
        destructCheck = 1,
        specialExplodeCheck = 1,
        nearExplodeMatch = BlockColor.Random,
        overlapExplodeMatch = BlockColor.None,
    };

    /// <summary>An obstacle on top of a piece, which it holds and keeps from matching.</summary>
    public static readonly BlockData Cover = Obstacle with { layer = TileLayer.Upper };

    /// <summary>An obstacle on the floor: matches above it clear it.</summary>
    public static readonly BlockData Floor = Obstacle with
    {
        layer = TileLayer.Lower,
        nearExplodeMatch = BlockColor.None,
        overlapExplodeMatch = BlockColor.Random,
    };

    public static readonly BlockData Special = new()
    {
        type = BlockType.Special,
        color = BlockColor.None,
        layer = TileLayer.Center,
        moveCheck = 1,
        matchCheck = 1,
        destructCheck = 1,
        selectExplodeCheck = 1,
        specialExplodeCheck = 1,
        nearExplodeMatch = BlockColor.None,
        overlapExplodeMatch = BlockColor.None,
    };

    /// <summary>What every drawn board knows.</summary>
    internal static readonly TestPiece[] Common =
    [
        Color('B', BlockColor.Blue), Color('G', BlockColor.Green), Color('O', BlockColor.Orange),
        Color('P', BlockColor.Purple), Color('R', BlockColor.Red), Color('Y', BlockColor.Yellow),
        Piece<SpecialBomb>('-', Special with { sub = BlockSubType.Horizontal, explodeRange = 1, matching = 4, recipe = [0] }),
        Piece<SpecialBomb>('|', Special with { sub = BlockSubType.Vertical, explodeRange = 2, matching = 5, recipe = [0] }),
        Piece<SpecialBomb>('*', Special with { sub = BlockSubType.SmallBomb, explodeRange = 3, matching = 6, recipe = [0] }),
        Piece<MissileBomb>('!', Special with { sub = BlockSubType.Missile, explodeRange = 4, matching = 7, recipe = [0] }),
        Piece<RainbowBomb>('@', Special with { type = BlockType.Rainbow, matching = 8, recipe = [0] }),
        Piece<PartitionBlock>('_', Wall(TileLayer.Row, BlockSubType.RowLine)),
        Piece<PartitionBlock>(']', Wall(TileLayer.Column, BlockSubType.ColLine)),
        Piece<ObstacleBlock>('x', Obstacle),
        Piece<ObstacleBlock>('c', Cover),
        Piece<ObstacleBlock>('f', Floor),
    ];

    public int Id => Letter;

    /// <summary>For pieces about which the level says more than where they stand.</summary>
    public Func<LevelTile>? Record { get; init; }

    public static TestPiece Piece<T>(char letter, BlockData row) where T : Tile => new(letter, typeof(T), row);

    private static TestPiece Color(char letter, BlockColor color) => Piece<ColorBlock>(letter, new BlockData
    {
        type = BlockType.Normal,
        sub = (BlockSubType)((int)color + 1),
        color = color,
        layer = TileLayer.Center,
        moveCheck = 1,
        matchCheck = 1,
        destructCheck = 1,
        specialExplodeCheck = 1,
        nearExplodeMatch = BlockColor.None,
        overlapExplodeMatch = BlockColor.None,
        score = 10,
    });

    private static BlockData Wall(TileLayer layer, BlockSubType sub) => Obstacle with
    {
        type = BlockType.Partition,
        layer = layer,
        sub = sub,
        nearExplodeMatch = BlockColor.None,
    };
}
