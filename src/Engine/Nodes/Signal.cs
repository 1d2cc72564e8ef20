namespace Engine.Nodes;

/// <summary>
/// Calls its listeners at once and in the order of adding. Listeners may come and go during a call:
/// new ones wait for the next call, removed ones are skipped from then on.
/// </summary>
public sealed class Signal<T>
{
    private readonly List<Action<T>?> listeners = [];
    private int running;
    private bool holes;

    public int Count { get; private set; }

    public IDisposable Add(Action<T> listener)
    {
        listeners.Add(listener);
        Count++;
        return new Subscription(this, listener);
    }

    public void Remove(Action<T> listener)
    {
        int at = listeners.IndexOf(listener);
        if (at < 0)
            return;
        Count--;
        if (running > 0)
        {
            listeners[at] = null;
            holes = true;
        }
        else
        {
            listeners.RemoveAt(at);
        }
    }

    public void Clear()
    {
        Count = 0;
        if (running > 0)
        {
            for (int i = 0; i < listeners.Count; i++)
                listeners[i] = null;
            holes = true;
        }
        else
        {
            listeners.Clear();
        }
    }

    /// <summary>Lets another signal call this one's present listeners too.</summary>
    public void ShareWith(Signal<T> other)
    {
        foreach (Action<T>? listener in listeners)
        {
            if (listener != null)
                other.Add(listener);
        }
    }

    public void Raise(T value)
    {
        int count = listeners.Count;
        if (count == 0)
            return;
        running++;
        try
        {
            for (int i = 0; i < count; i++)
                listeners[i]?.Invoke(value);
        }
        finally
        {
            if (--running == 0 && holes)
            {
                listeners.RemoveAll(listener => listener == null);
                holes = false;
            }
        }
    }

    private sealed class Subscription(Signal<T> signal, Action<T> listener) : IDisposable
    {
        private Signal<T>? from = signal;

        public void Dispose()
        {
            from?.Remove(listener);
            from = null;
        }
    }
}

/// <summary>A <see cref="Signal{T}"/> that carries nothing.</summary>
public sealed class Signal
{
    private readonly Signal<Action?> signal = new();
    private readonly Dictionary<Action, Action<Action?>> wrapped = [];

    public int Count => signal.Count;

    public IDisposable Add(Action listener)
    {
        if (!wrapped.TryGetValue(listener, out Action<Action?>? call))
            wrapped[listener] = call = _ => listener();
        return signal.Add(call);
    }

    public void Remove(Action listener)
    {
        if (wrapped.TryGetValue(listener, out Action<Action?>? call))
            signal.Remove(call);
    }

    public void Clear()
    {
        signal.Clear();
        wrapped.Clear();
    }

    /// <summary>Lets another signal call this one's present listeners too.</summary>
    public void ShareWith(Signal other) => signal.ShareWith(other.signal);

    public void Raise() => signal.Raise(null);
}
