namespace Game.Effects;

/// <summary>A pool of one effect.</summary>
public class EffectPool : ObjectPoolBase
{
    public int EffectIndex { get; private set; }

    public virtual bool Initialize(int size, int index)
    {
        mInitialSize = size;
        EffectIndex = index;
        mPoolPrefab = EffectManager.Instance.GetResource(index);
        return Initialize();
    }
}
