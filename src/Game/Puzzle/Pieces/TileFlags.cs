namespace Game.Puzzle.Pieces;

[Flags]
public enum TileFlags
{
    Default = 0,
    Spawned = 1,
    DropSpawning = 2,
    Destructable = 4,
    Exploding = 8,
    ExplodeLocked = 16,

    /// <summary>The explosion effect has played in this life.</summary>
    ExplodePlayEffect = 32,
    Matching = 64,
    GroupMember = 128,
    Visible = 256,
}
