using Game.Puzzle.Pieces;
using Shared.Packets.Wire;

namespace Game.Puzzle.Resume;

/// <summary>What a stored stage keeps of a piece.</summary>
[Variants(typeof(TileCache), typeof(ObstacleTileCache), typeof(BucketBlockCache), typeof(ClimbTileCache), typeof(ColorChangeTileCache),
    typeof(GeneratorBlockCache), typeof(ManualColorTransformBlockCache), typeof(TrainTileCache))]
public class TileCache
{
    public int x;
    public int y;

    /// <summary>The block id.</summary>
    public int index;
    public int shield;
    public int group;

    /// <summary>Pieces act one after the other, the oldest first.</summary>
    public int age;

    public TileCache() { }

    public TileCache(Tile tile) => Update(tile);

    public virtual void Update(Tile tile)
    {
        x = tile.mX;
        y = tile.mY;
        index = tile.BlockID;
        shield = tile.CurrentShield;
        group = tile.GroupID;
        age = tile.Age;
    }
}
