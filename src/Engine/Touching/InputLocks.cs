namespace Engine.Touching;

/// <summary>
/// Reasons why the player may not touch anything now. Each has a key, and the last one gone gives the
/// touches free again.
/// </summary>
public sealed class InputLocks
{
    private readonly Dictionary<object, Hold> holds = [];

    /// <summary>Things on this layer and above can be touched all the same; none when nothing can.</summary>
    public Layer? FreeFrom { get; set; }

    public bool Any => holds.Count > 0;

    /// <summary>Any code may release the key. With an owner, the lock also goes when that is hidden.</summary>
    public IDisposable Add(object key, Component? owner = null)
    {
        var hold = new Hold(this, key);
        holds[key] = hold;
        owner?.Own(hold);
        return hold;
    }

    public void Release(object key) => holds.Remove(key);

    internal bool Stop(Node node) => Any && !(FreeFrom is { } free && LayerOf(node) >= free);

    private static Layer LayerOf(Node node)
    {
        for (var at = node; at != null; at = at.Parent)
        {
            if (at.Get<Panel>() is { Layer: not Layer.Inherited } panel)
                return panel.Layer;
        }
        return Layer.Default;
    }

    private sealed class Hold(InputLocks locks, object key) : IDisposable
    {
        // The same key may have been taken anew since; that lock is another's.
        public void Dispose()
        {
            if (locks.holds.GetValueOrDefault(key) == this)
                locks.holds.Remove(key);
        }
    }
}
