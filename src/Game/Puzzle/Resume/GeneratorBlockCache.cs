/*
 * Adds a generator's two state flags to the obstacle record, read together after the base fields;
 * a tile of another kind leaves them unchanged.
 */
using Game.Puzzle.Pieces;
using Game.Puzzle.Pieces.Obstacles;

namespace Game.Puzzle.Resume;

public sealed class GeneratorBlockCache : ObstacleTileCache
{
    public bool isTerminated;
    public bool isGenerate;

    public GeneratorBlockCache() { }

    public GeneratorBlockCache(GeneratorBlock tile) => Update(tile);

    public override void Update(Tile tile)
    {
        base.Update(tile);
        if (tile is GeneratorBlock block)
            (isTerminated, isGenerate) = (block.IsTerminated, block.IsGenerate);
    }
}
