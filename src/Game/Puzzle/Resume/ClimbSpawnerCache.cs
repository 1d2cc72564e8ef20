/*
 * Records the turn of a climb spawner's last wave and its climbers' cells, by which
 * InitializeFromCache finds the heads again on the upper layer.
 */
using Game.Puzzle.Spawners;

namespace Game.Puzzle.Resume;

public sealed class ClimbSpawnerCache : SpawnerCache
{
    public int lastSpawnTurnNumber;

    /// <summary>The cells of the climbers under way.</summary>
    public List<int> climbTiles = [];

    public ClimbSpawnerCache() { }

    public ClimbSpawnerCache(ClimbBlockSpawner spawner) => Update(spawner);

    public override void Update(TileSpawner spawner)
    {
        base.Update(spawner);
        if (spawner is not ClimbBlockSpawner climb)
            return;
        lastSpawnTurnNumber = climb.mLastSpawnTurnNumber;
        // A new list of plain numbers, untouched by later changes to ClimbBlocks.
        climbTiles = [.. climb.ClimbBlocks.Select(head => head.GetCoord())];
    }
}
