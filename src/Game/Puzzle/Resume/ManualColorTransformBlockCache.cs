/*
 * Adds the NearMatchColor of a ManualColorTransformBlock to the obstacle record.
 */
using Game.Puzzle.Pieces;
using Game.Puzzle.Pieces.Obstacles;

namespace Game.Puzzle.Resume;

public sealed class ManualColorTransformBlockCache : ObstacleTileCache
{
    /// <summary>
    /// Stays None until Update meets such a block, so an empty record names no colour.
    /// </summary>
    public BlockColor nearMatchColor = BlockColor.None;

    public ManualColorTransformBlockCache() { }

    public ManualColorTransformBlockCache(ManualColorTransformBlock tile) => Update(tile);

    public override void Update(Tile tile)
    {
        base.Update(tile);
        if (tile is ManualColorTransformBlock block)
            nearMatchColor = block.NearMatchColor;
    }
}
