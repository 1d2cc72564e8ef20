namespace Game.Core.Pools;

/// <summary>Leads a copy back to the pool that made it.</summary>
public sealed class PooledObject : Component
{
    /// <summary>None once the pool has let the copy go.</summary>
    public ObjectPoolBase? pool;

    /// <summary>Whether the copy lies in its pool; spares a search through the stored ones.</summary>
    internal bool IsStored { get; set; }
}
