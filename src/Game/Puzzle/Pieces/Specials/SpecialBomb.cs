using Game.Puzzle.Board;

namespace Game.Puzzle.Pieces.Specials;

/// <summary>A line or area bomb. The row names the cells that it reaches.</summary>
public sealed class SpecialBomb : SpecialBlock
{
    private const float LOCKED_TIME = 0.075f;

    public override List<Tile> Explode(bool isHandleMatches)
    {
        List<Tile> explosionTiles = base.Explode(isHandleMatches);
        explosionTiles.AddIfNotContains(this);
        if (GameTableManager.GetNullableData<BlockExplodeRangeData>(TileData.explodeRange) is not { } range)
            return explosionTiles;

        // Walls go last: what stands in the cells must be hit while its wall still stands.
        List<Tile> walls = [];
        foreach ((int x, int y) in Board.CurrentLevel.GetRange(range, mX, mY))
            HitCell(x, y, explosionTiles, walls);
        explosionTiles.AddRange(walls);
        return explosionTiles;
    }

    public override IEnumerator<Wait> Explode(bool isHandleMatches, List<Tile> explodeTiles)
    {
        PlayExplosionReady();
        Lock(Explode(isHandleMatches), explodeTiles);
        yield return Wait.Seconds(Board.CurrentlyAwarding() ? Board.AwardedExplodeDelayTime : LOCKED_TIME);
        PlayExplosionDelay();
    }

    private void HitCell(int x, int y, List<Tile> explosionTiles, List<Tile> walls)
    {
        explosionTiles.AddIfNotContains(Board.GetSpecialExplodeTile(x, y, TileData.explodeType));
        BlockAnchor way = PuzzleBlockExtension.GetDirection(mX, mY, x, y);
        walls.AddRangeNotContains(Board.GetGeneralExplodePartition(x, y, way));
    }
}
