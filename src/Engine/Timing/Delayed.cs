namespace Engine.Timing;

/// <summary>A call that comes later, also while its owner is hidden; disposing it calls it off.</summary>
internal sealed class Delayed(Component owner, Action call, string? key) : IDisposable
{
    public string? Key => key;
    public bool Pending { get; private set; } = true;

    public void Dispose()
    {
        if (!Pending)
            return;
        Pending = false;
        owner.Forget(this);
    }

    public void Call()
    {
        if (!Pending)
            return;
        Dispose();
        try
        {
            call();
        }
        catch (Exception error)
        {
            Log.Error($"A delayed call of {owner.GetType().Name} on '{owner.Node.Name}' failed", error);
        }
    }
}
