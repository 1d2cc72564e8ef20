/*
 * Adds the present colour of a ColorChangeBlock to the common piece record; a tile of another kind
 * leaves it unchanged.
 */
using Game.Puzzle.Pieces;

namespace Game.Puzzle.Resume;

public sealed class ColorChangeTileCache : TileCache
{
    public BlockColor color;

    public ColorChangeTileCache() { }

    public ColorChangeTileCache(ColorChangeBlock tile) => Update(tile);

    public override void Update(Tile tile)
    {
        base.Update(tile);
        if (tile is ColorChangeBlock block)
            color = block.color;
    }
}
