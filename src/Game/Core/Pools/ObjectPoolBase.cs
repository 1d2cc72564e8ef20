namespace Game.Core.Pools;

/// <summary>
/// Keeps hidden copies of one template for the next use. Any number may be out; the limit bounds only
/// how many stay stored.
/// </summary>
public abstract class ObjectPoolBase : Component
{
    /// <summary>How many copies are made at once.</summary>
    public int mInitialSize;
    public int mLimitSize = 5;
    public Template? mPoolPrefab;

    private readonly Stack<Node> mPoolStack = new();

    /// <summary>Makes the first copies. False without a template.</summary>
    public virtual bool Initialize()
    {
        if (InvalidPoolPrefab())
            return false;
        if (mInitialSize > 0)
        {
            mLimitSize = mInitialSize;
            AddObject(mInitialSize);
        }
        return true;
    }

    /// <summary>A new copy that belongs to this pool but isn't stored in it.</summary>
    public Node? CreateInstance() => CreateInstance(active: true);

    /// <summary>A visible copy, stored or new.</summary>
    public Node? GetObject()
    {
        Node? copy = Pop() ?? CreateInstance();
        copy.SetActiveSelf(true);
        return copy;
    }

    /// <summary>Takes a copy back, or leads it to the pool that made it. What no pool made is destroyed.</summary>
    public void ReturnObject(Node? obj)
    {
        if (obj.Live is not { } copy)
            return;
        PooledObject? link = copy.Get<PooledObject>();
        if (link?.pool.Live is not { } pool)
            copy.Destroy();
        else if (pool != this)
            pool.ReturnObject(copy);
        else if (link.IsStored)
            return;
        else if (mPoolStack.Count >= mLimitSize)
            LetGo(copy, link);
        else
            Store(copy, link);
    }

    /// <summary>Takes back every visible copy that is still below the pool.</summary>
    public void Reset()
    {
        foreach (PooledObject link in Node.GetAll<PooledObject>())
        {
            if (link.Node != Node && link.Node.Active)
                ReturnObject(link.Node);
        }
    }

    /// <summary>Destroys every copy below the pool or stored in it.</summary>
    public void Clear(bool removePrefab)
    {
        while (Pop() is { } copy)
            copy.Destroy();
        foreach (PooledObject link in Node.GetAll<PooledObject>(Search.BelowWithHidden))
        {
            if (link.Exists && link.Node != Node)
                LetGo(link.Node, link);
        }
        if (removePrefab)
            mPoolPrefab = null;
    }

    /// <summary>Stores more copies, whatever the limit.</summary>
    public void AddObject(int count)
    {
        for (int i = 0; i < count && CreateInstance(active: false) is { } copy; i++)
            Store(copy, copy.Get<PooledObject>()!);
    }

    /// <summary>Takes a copy out of the store, which then no longer knows it.</summary>
    public void RemoveObject(Node obj)
    {
        if (obj.Get<PooledObject>() is not { IsStored: true } link || link.pool != this)
            return;
        link.IsStored = false;
        Node[] kept = [.. mPoolStack.Where(copy => copy != obj && copy.Exists).Reverse()];
        mPoolStack.Clear();
        foreach (Node copy in kept)
            mPoolStack.Push(copy);
    }

    public int GetPoolCount() => mPoolStack.Count;
    public bool InvalidPoolPrefab() => mPoolPrefab == null;

    private Node? CreateInstance(bool active)
    {
        if (mPoolPrefab?.Create(Node, active) is not { } copy)
            return null;
        copy.GetOrAddComponent<PooledObject>().pool = this;
        copy.Position = Vector2.Zero;
        copy.Scale = Vector2.One;
        return copy;
    }

    private void Store(Node copy, PooledObject link)
    {
        // First of all, since what runs at the hiding may give the copy back once more.
        link.IsStored = true;
        copy.Recycle();
        copy.SetParent(Node);
        copy.Position = Vector2.Zero;
        copy.Scale = Vector2.One;
        copy.Rotation = 0;
        mPoolStack.Push(copy);
    }

    private static void LetGo(Node copy, PooledObject link)
    {
        link.pool = null;
        copy.Destroy();
    }

    private Node? Pop()
    {
        while (mPoolStack.TryPop(out Node? copy))
        {
            if (!copy.Exists)
                continue;
            copy.Get<PooledObject>()!.IsStored = false;
            return copy;
        }
        return null;
    }
}
