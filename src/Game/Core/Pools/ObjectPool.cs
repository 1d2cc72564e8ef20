namespace Game.Core.Pools;

/// <summary>A pool of the template that it is given.</summary>
public class ObjectPool : ObjectPoolBase
{
    public virtual bool Initialize(int poolSize, Template? poolPrefab)
    {
        mInitialSize = poolSize;
        mPoolPrefab = poolPrefab;
        return Initialize();
    }
}
