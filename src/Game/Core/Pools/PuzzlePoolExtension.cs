namespace Game.Core.Pools;

public static class PuzzlePoolExtension
{
    extension(Node? gameObject)
    {
        public bool IsPoolObject() => gameObject?.Get<PooledObject>() is { pool: not null };

        /// <summary>Gives an object back to the pool that it came from; one without a pool is destroyed.</summary>
        public void ReturnOrDestroy()
        {
            if (gameObject.Live is not { } node)
                return;
            if (node.Get<PooledObject>() is { pool: { } pool })
                pool.ReturnObject(node);
            else
                node.Destroy();
        }
    }
}
