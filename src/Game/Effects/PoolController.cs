namespace Game.Effects;

/// <summary>Pools of ready objects by id. An object says by its name which one it belongs to.</summary>
public sealed class PoolController
{
    private readonly Dictionary<int, PoolList<Node>> mPoolDic = [];
    private readonly Dictionary<int, Node> mResourceDic = [];
    private readonly Dictionary<int, Node> mParentDic = [];

    public void AddPool(int index, Node obj)
    {
        if (!mPoolDic.TryGetValue(index, out PoolList<Node>? pool))
            mPoolDic[index] = pool = new PoolList<Node>();
        pool.Add(obj);
    }

    public void AddPoolList(int name, Node obj) => AddPool(name, obj);
    public Node? GetPoolUse(int index) => mPoolDic.GetValueOrDefault(index)?.Use();
    public void AddResource(int index, Node obj) => mResourceDic[index] = obj;

    public Node? GetResource(int index)
    {
        Node? resource = mResourceDic.GetValueOrDefault(index).Live;
        if (resource == null)
            mResourceDic.Remove(index);
        return resource;
    }

    /// <summary>Hides an object and frees it for the next use.</summary>
    public void Collect(Node obj)
    {
        if (!int.TryParse(obj.Name, out int index) || !mPoolDic.TryGetValue(index, out PoolList<Node>? pool))
            return;
        obj.Active = false;
        pool.Collect(obj);
    }

    public void GiveBackParent(Node obj, string parentName, int index) => obj.SetParent(GetParentObject(parentName, index));

    public Node GetParentObject(string parentName, int index)
    {
        if (mParentDic.GetValueOrDefault(index).Live is { } known)
            return known;
        Node made = new($"{parentName}/{index}", EffectManager.Instance.Node) { WorldPosition = Vector2.Zero };
        return mParentDic[index] = made;
    }

    public void Clear()
    {
        mPoolDic.Clear();
        mResourceDic.Clear();
        mParentDic.Clear();
    }

    public void AllDestoryObject()
    {
        foreach (PoolList<Node> pool in mPoolDic.Values)
            DestoryObjectPool(pool);
        mPoolDic.Clear();
    }

    public void DestoryObjectPool(PoolList<Node> list)
    {
        for (int i = list.GetAvailableCount() - 1; i >= 0; i--)
            list.GetAvailableObject(i)!.Destroy();
        for (int i = list.GetUsedCount() - 1; i >= 0; i--)
            list.GetUsedObject(i)!.Destroy();
        list.Dispose();
    }
}
