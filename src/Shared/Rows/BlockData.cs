namespace Shared.Rows;

/// <summary>A kind of piece: what it looks like, what it answers to and what it leaves behind. Flags are on at 1.</summary>
public struct BlockData
{
    public BlockType type;
    public BlockSubType sub;
    public BlockColor color;
    public TileLayer layer;
    [Sparse] public BlockAnchor dirType;
    public ExplodeType explodeType;

    /// <summary>Can be swapped, and falls.</summary>
    public byte moveCheck;
    public byte matchCheck;
    public byte destructCheck;
    public byte proliferationCheck;
    public byte genExplodeCheck;
    public byte selectExplodeCheck;
    [Sparse] public byte nearExplodeCheck;
    public byte specialExplodeCheck;

    /// <summary>Pieces on lower rows are drawn over those above.</summary>
    [Sparse] public byte alignSortCheck;

    /// <summary>Flies to the goals when a blast destroys it.</summary>
    public byte collectCheck;

    /// <summary>Moves from one action of the piece to the next.</summary>
    public int intervalTurn;
    [RefersTo<BlockData>] public int cloneBlockID;
    public int cloneBlockCount;

    public int index;
    [TextId] public int name;

    /// <summary>Shared by all variants of one piece; goals and hints count by it.</summary>
    public int baseID;
    [RefersTo<BlockData>] public int refID;
    [RefersTo<BlockExplodeRangeData>] public int explodeRange;
    public int score;

    /// <summary>Hits that the piece takes, one step each.</summary>
    public int transitionStep;

    /// <summary>The match rule that makes this piece.</summary>
    [RefersTo<BlockMatchData>] public int matching;
    public int poolCount;

    /// <summary>Width and height in cells; none for a single cell.</summary>
    public int[]? size;

    /// <summary>Pieces that the match must contain. A first entry of 0 stands for any match of the rule.</summary>
    [RefersTo<BlockData>] public int[]? recipe;
    [Sparse] public byte penetrateCheck;

    /// <summary>Colour of a match beside the piece that hits it; Random stands for all.</summary>
    public BlockColor nearExplodeMatch;

    /// <summary>Colour of a match on top of the piece that hits it; Random stands for all.</summary>
    public BlockColor overlapExplodeMatch;

    [RefersTo<EffectTable>] public int genFX;
    [RefersTo<EffectTable>] public int destroyFX;
    [RefersTo<EffectTable>] public int attackFX;
    [RefersTo<EffectTable>] public int[]? damageFX;
    [RefersTo<EffectTable>] public int[]? explodeFX;
    [RefersTo<EffectTable>] public int[]? transitionFX;
    public int[]? transitionAnimStep;

    [Picture] public string icon;
    [TemplatePath("tiles/prefabs")] public string resource;
    public string scoreColor;

    /// <summary>Bosses are the large pieces that turn others into something of their own.</summary>
    public readonly bool IsBoss => layer == TileLayer.Upper && size is [2, 2] && cloneBlockID > 0;
}
