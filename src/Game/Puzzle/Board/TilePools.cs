using Game.Puzzle.Levels;

namespace Game.Puzzle.Board;

/// <summary>The pools of tiles, one for each template. They outlive the levels of their board.</summary>
public sealed class TilePools : Component
{
    private const string GOAL_POST_RESOURCE = "puzzle_goal_icon";
    private const string FOLDER = "tiles/prefabs/";

    public readonly Dictionary<string, ObjectPool> Pools = [];

    public void Initialize(Level level)
    {
        AllocColorBlockPools(level);
        AllocSpecialBlockPools();
    }

    /// <summary>Each colour gets a quarter of the board.</summary>
    public void AllocColorBlockPools(Level level)
    {
        foreach (BlockColor color in level.availableColors)
        {
            if (GameTableManager.Instance.GetBlockDataByColor(color) is { } row)
                AddPool(Math.Min(level.width * level.height / 4, row.poolCount), row.resource);
        }
    }

    public void AllocSpecialBlockPools()
    {
        foreach (int index in GameTableManager.Instance.GetBlockIndexByType(BlockType.Special))
        {
            if (GameTableManager.Instance.GetBlockData(index) is { poolCount: >= 1 } row)
                AddPool(row.poolCount, row.resource);
        }
    }

    public ObjectPool? AddPool(int poolCount, string resource)
    {
        if (Pools.TryGetValue(resource, out ObjectPool? known))
            return known;
        if (LoadTemplate(resource) is not { } template)
            return null;
        ObjectPool pool = new Node(resource, Node).Add<ObjectPool>();
        pool.Initialize(Math.Max(poolCount, 1), template);
        Pools.Add(resource, pool);
        return pool;
    }

    /// <summary>Takes back everything that is out.</summary>
    public void Reset()
    {
        foreach (ObjectPool pool in Pools.Values)
            pool.Reset();
    }

    public Node? GetPoolOrAddObject(string resource) => AddPool(1, resource)?.GetObject();

    public Node? GetPoolOrInstanceObject(int tileIndex) =>
        GameTableManager.Instance.GetBlockData(tileIndex) is { } row ? GetPoolOrInstanceObject(row.resource) : null;

    public Node? GetPoolOrInstanceObject(string resource) =>
        GetPool(resource) is { } pool ? pool.GetObject() : CreateInstance(resource);

    public Node? GetInstanceObject(int tileIndex) =>
        GameTableManager.Instance.GetBlockData(tileIndex) is { } row ? CreateInstance(row.resource) : null;

    public Node? CreateInstance(string resource) => LoadTemplate(resource)?.Create(Node);

    public ObjectPool? GetPool(int tileIndex) =>
        GameTableManager.Instance.GetBlockData(tileIndex) is { } row ? GetPool(row.resource) : null;

    public ObjectPool? GetPool(string resource) => Pools.GetValueOrDefault(resource);
    public Node? GetGoalPostObject() => GetPoolOrAddObject(GOAL_POST_RESOURCE);

    public static Template? LoadTemplate(string resource) => App.Current.Assets.Load<Template>($"{FOLDER}{resource}.prefab");
}
