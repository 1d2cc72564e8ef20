namespace Game.Effects;

/// <summary>Shows effects by their id: from a pool when the id has one, else as a fresh copy.</summary>
public sealed class EffectManager : MonoSingleton<EffectManager>
{
    internal const int EFFECT_MATCHING_LOCKED = 119034;
    internal const int EFFECT_EXPLOSION_DARK = 119036;

    private readonly Dictionary<int, ObjectPoolBase> mEffectPool = [];

    /// <summary>Below it go the effects of a running stage that have no pool.</summary>
    public Component? mFxPools;

    private Node DefaultParent => mFxPools.Live?.Node ?? Node;

    public void Initialize() { }

    public void RegistFxFools(Component? fxPools) => mFxPools = fxPools;

    /// <summary>Makes the pool that the effect's row asks for.</summary>
    public void AddPool(int resource, Node parent)
    {
        if (FindRow(resource) is { } row)
            AddPool(parent, row.poolCount, resource);
    }

    public void AddPool(Node parent, int poolCount, int resource)
    {
        if (poolCount < 1 || GetPool(resource) != null)
            return;
        EffectPool pool = new Node(resource.ToString(), parent).Add<EffectPool>();
        pool.Initialize(poolCount, resource);
        mEffectPool[resource] = pool;
    }

    public ObjectPoolBase? GetPool([RefersTo<EffectTable>] int effectIndex) => mEffectPool.GetValueOrDefault(effectIndex).Live;

    /// <summary>The effect with its sound and lifetime. The position is a local one.</summary>
    public Node? GetPoolOrInstanceObject([RefersTo<EffectTable>] int effectIndex, Node? parent = null, Vector2? position = null)
    {
        Node? effect = GetPool(effectIndex) is { } pool
            ? pool.GetObject()
            : CreateInstance(effectIndex, parent ?? DefaultParent);
        SetOption(effect, effectIndex);
        if (effect != null && position is { } place)
            effect.Position = place;
        return effect;
    }

    public Node? CreateInstance([RefersTo<EffectTable>] int effectIndex, Node? parent) => Place(GetResource(effectIndex), parent);

    /// <summary>Plays the sound and starts the lifetime of the effect's row.</summary>
    public void SetOption(Node? effectObject, int effectIndex)
    {
        if (effectObject == null || FindRow(effectIndex) is not { } row)
            return;
        if (row.fxSound > 0)
            SoundManager.Instance.PlaySound(row.fxSound);
        if (row.lifeTime > 0)
            effectObject.GetOrAddComponent<AutoKillPooled>().time = row.lifeTime;
    }

    /// <summary>The effect's template. Asking for it is also what makes it ready beforehand.</summary>
    public Template? GetResource([RefersTo<EffectTable>] int index) =>
        FindRow(index) is { } row
        ? ResourcesManager.LoadCache<Template>($"{ResourceUtils.EFFECT_PREFABS_DIR}/{row.fxResource}", row.bundle == 1)
        : null;

    public Node? GetMatchingLockedPool() => GetPoolOrInstanceObject(EFFECT_MATCHING_LOCKED);
    public Node? GetExplosionDarkPool() => GetPoolOrInstanceObject(EFFECT_EXPLOSION_DARK);

    public void EffectPoolReset()
    {
        foreach (ObjectPoolBase pool in mEffectPool.Values)
            pool.Live?.Reset();
    }

    public void Clear()
    {
        foreach (ObjectPoolBase pool in mEffectPool.Values)
            pool.Live?.Clear(removePrefab: true);
        mEffectPool.Clear();
    }

    /// <summary>The show of a skill, in the board's size whatever the parent's scale.</summary>
    public Node? CreateSkillEffectPrefab(int index, Node? parent = null)
    {
        if (index == 0 || GameTableManager.GetNullableData<SkillDirectingTable>(index) is not { } row)
            return null;
        if (Place(ResourcesManager.LoadBundle<Template>($"{ResourceUtils.CHARACTER_DIR}/{row.resourcePath}"), parent) is not { } show)
            return null;
        show.Name = index.ToString();
        float scale = (DefaultParent.ToLocal(show.ToWorld(Vector2.UnitX)) - DefaultParent.ToLocal(show.WorldPosition)).Length();
        if (scale > 0)
            show.Scale /= scale;
        show.SetActiveSelf(true);
        return show;
    }

    /// <summary>Reads the templates of these effects, one in each frame.</summary>
    public IEnumerator<Wait> PreLoadingEffect(IReadOnlyList<int> preLoadData)
    {
        foreach (int index in preLoadData)
        {
            GetResource(index);
            yield return Wait.Frame;
        }
        yield return Wait.Frame;
    }

    public IEnumerator<Wait> PreLoadingEffectInStage() => PreLoadingEffect(GameTableManager.Instance.mPreStageLoading);

    private static EffectTable? FindRow(int index) =>
        index == 0 ? null : GameTableManager.GetNullableData<EffectTable>(index);

    private Node? Place(Template? template, Node? parent) => SceneObjectFactory.CreateObejct(template, parent.Live ?? Node);
}
