/*
 * Base record of a spawner: its group and its index there, the pair by which LevelCache looks it
 * up. Subclasses override Update, call this one first and then add their own state.
 */
using Game.Puzzle.Spawners;
using Shared.Packets.Wire;

namespace Game.Puzzle.Resume;

/// <summary>What a stored stage keeps of a spawner.</summary>
[Variants(typeof(SpawnerCache), typeof(AssignementSpawnerCache), typeof(ClimbSpawnerCache), typeof(GeneratorSpawnerCache),
    typeof(ProliferationSpawnerCache))]
public class SpawnerCache
{
    public int index;
    public int group;

    public SpawnerCache() { }

    public SpawnerCache(TileSpawner spawner) => Update(spawner);

    public virtual void Update(TileSpawner spawner)
    {
        index = spawner.Index;
        group = spawner.GetGroupID();
    }
}
