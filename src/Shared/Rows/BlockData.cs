namespace Shared.Rows;

/// <summary>A kind of piece: what it looks like, what it answers to and what it leaves behind. Flags are on at 1.</summary>
public struct BlockData
{
    public BlockType type;
    public BlockSubType sub;
    public BlockColor color;
    public TileLayer layer;

    /// <summary>Nothing reads it.</summary>
    [Sparse] public BlockAnchor dirType;
    public ExplodeType explodeType;

    /// <summary>Can be swapped, and falls.</summary>
    public byte moveCheck;

    /// <summary>Can be matched by colour. What covers a piece needs it too, or nothing below it can.</summary>
    public byte matchCheck;

    /// <summary>Can be broken at all.</summary>
    public byte destructCheck;

    /// <summary>What grows may spread over it.</summary>
    public byte proliferationCheck;

    /// <summary>Goes off as soon as it is made, as what comes of two special pieces does.</summary>
    public byte genExplodeCheck;

    /// <summary>Goes off at a tap.</summary>
    public byte selectExplodeCheck;

    /// <summary>Nothing reads it: <see cref="nearExplodeMatch"/> tells.</summary>
    [Sparse] public byte nearExplodeCheck;

    /// <summary>Blasts break it, not only matches.</summary>
    public byte specialExplodeCheck;

    /// <summary>Pieces on lower rows are drawn over those above.</summary>
    [Sparse] public byte alignSortCheck;

    /// <summary>Flies to the goals when a blast destroys it.</summary>
    public byte collectCheck;

    /// <summary>Moves from one action of the piece to the next.</summary>
    public int intervalTurn;

    /// <summary>What it leaves or throws out: what lies in a parcel, grows in a pot, comes from a boss.</summary>
    [RefersTo<BlockData>] public int cloneBlockID;

    /// <summary>How many at a time.</summary>
    public int cloneBlockCount;

    public int index;
    [TextId] public int name;

    /// <summary>Shared by all variants of one piece; goals and hints count by it.</summary>
    public int baseID;

    /// <summary>The piece that belongs to it, such as a mouse's box or a climber's rope.</summary>
    [RefersTo<BlockData>] public int refID;

    /// <summary>Which cells its blast reaches, or which it covers.</summary>
    [RefersTo<BlockExplodeRangeData>] public int explodeRange;

    /// <summary>Points for destroying it.</summary>
    public int score;

    /// <summary>Hits that the piece takes, one step each.</summary>
    public int transitionStep;

    /// <summary>The match rule that makes this piece.</summary>
    [RefersTo<BlockMatchData>] public int matching;

    /// <summary>How many are made before a stage begins, so that none has to be made in the middle of it.</summary>
    public int poolCount;

    /// <summary>Width and height in cells; none for a single cell.</summary>
    public int[]? size;

    /// <summary>Pieces that the match must contain. A first entry of 0 stands for any match of the rule.</summary>
    [RefersTo<BlockData>] public int[]? recipe;

    /// <summary>Nothing reads it: <see cref="explodeType"/> tells.</summary>
    [Sparse] public byte penetrateCheck;

    /// <summary>Colour of a match beside the piece that hits it; Random stands for all.</summary>
    public BlockColor nearExplodeMatch;

    /// <summary>Colour of a match on top of the piece that hits it; Random stands for all.</summary>
    public BlockColor overlapExplodeMatch;

    /// <summary>Where it comes onto the board.</summary>
    [RefersTo<EffectTable>] public int genFX;

    /// <summary>Where it goes without a burst, as a train does at its station.</summary>
    [RefersTo<EffectTable>] public int destroyFX;

    /// <summary>Where it does something to others.</summary>
    [RefersTo<EffectTable>] public int attackFX;

    /// <summary>Where it is hit and stays: the first, or by kind of blow for trains.</summary>
    [RefersTo<EffectTable>] public int[]? damageFX;

    /// <summary>The third is its burst; the first two aren't read.</summary>
    [RefersTo<EffectTable>] public int[]? explodeFX;

    /// <summary>Where it reaches a step, from the first on.</summary>
    [RefersTo<EffectTable>] public int[]? transitionFX;

    /// <summary>The look of each step, as its animator counts them.</summary>
    public int[]? transitionAnimStep;

    [Picture] public string icon;

    /// <summary>Its template.</summary>
    [TemplatePath("tiles/prefabs")] public string resource;

    /// <summary>Of the points that rise from it, such as #7FC4FF.</summary>
    public string scoreColor;

    /// <summary>Bosses are the large pieces that turn others into something of their own.</summary>
    public readonly bool IsBoss => layer == TileLayer.Upper && size is [2, 2] && cloneBlockID > 0;

    /// <summary>Whoever breaks obstacles finds it: it lies neither on the floor nor below that.</summary>
    public readonly bool IsInReach => type == BlockType.Obstacle && layer is TileLayer.Center or TileLayer.Upper && destructCheck > 0;
}
