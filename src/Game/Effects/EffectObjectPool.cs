namespace Game.Effects;

/// <summary>A pool that a template brings along for one effect. Copies are made on demand.</summary>
public sealed class EffectObjectPool : ObjectPoolBase
{
    public int mIndex;

    public int GetIndex() => mIndex;

    protected override void OnCreated() => mPoolPrefab = EffectManager.Instance.GetResource(mIndex);
}
