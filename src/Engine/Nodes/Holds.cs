namespace Engine.Nodes;

/// <summary>Counts who wants something to last: it is over when the last of them has let go.</summary>
public class Holds
{
    private int count;

    public bool Any => count > 0;

    /// <summary>Raised when the first hold was taken and when the last one went.</summary>
    public Signal Changed { get; } = new();

    /// <summary>Lasts until it is disposed of.</summary>
    public IDisposable Hold()
    {
        if (++count == 1)
            Changed.Raise();
        return new One(this);
    }

    private sealed class One(Holds holds) : IDisposable
    {
        private Holds? from = holds;

        public void Dispose()
        {
            if (from is not { } held)
                return;
            from = null;
            if (--held.count == 0)
                held.Changed.Raise();
        }
    }
}
