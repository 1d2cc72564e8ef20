namespace Game.Core.Pools;

/// <summary>Ready objects that are either in use or free. None is ever made or destroyed here.</summary>
public sealed class PoolList<T> : IDisposable where T : class
{
    private readonly List<T> usePool = [];
    private readonly List<T> availablePool = [];

    public void Add(T obj) => availablePool.AddIfNotContains(obj);

    /// <summary>The object that has been free longest, or null.</summary>
    public T? Use()
    {
        if (availablePool.Count == 0)
            return null;
        T item = availablePool[0];
        availablePool.RemoveAt(0);
        usePool.AddIfNotContains(item);
        return item;
    }

    public void Collect(T item)
    {
        usePool.Remove(item);
        availablePool.AddIfNotContains(item);
    }

    public bool IsUsed(T item) => usePool.Contains(item);
    public int GetAvailableCount() => availablePool.Count;
    public int GetUsedCount() => usePool.Count;
    public T? GetUsedObject(int index) => usePool.IsInOfRange(index) ? usePool[index] : null;
    public T? GetAvailableObject(int index) => availablePool.IsInOfRange(index) ? availablePool[index] : null;

    public void Clear()
    {
        usePool.Clear();
        availablePool.Clear();
    }

    public void Dispose() => Clear();
}
