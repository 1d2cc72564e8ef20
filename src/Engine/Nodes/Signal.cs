namespace Engine.Nodes;

/// <summary>
/// Calls its listeners at once and in the order of adding. Listeners may come and go during a call:
/// new ones wait for the next call, removed ones are skipped from then on. One that fails keeps none from being called.
/// </summary>
public sealed class Signal<T> : SignalBase<Action<T>>
{
    public void Raise(T value)
    {
        int count = Begin();
        for (int i = 0; i < count; i++)
        {
            try
            {
                this[i]?.Invoke(value);
            }
            catch (Exception error)
            {
                Report(error);
            }
        }
        End();
    }
}

/// <summary>A <see cref="Signal{T}"/> that carries nothing.</summary>
public sealed class Signal : SignalBase<Action>
{
    public void Raise()
    {
        int count = Begin();
        for (int i = 0; i < count; i++)
        {
            try
            {
                this[i]?.Invoke();
            }
            catch (Exception error)
            {
                Report(error);
            }
        }
        End();
    }
}

/// <summary>The listeners of a signal.</summary>
public abstract class SignalBase<TListener> where TListener : Delegate
{
    private readonly List<Subscription?> listeners = [];
    private int running;
    private bool holes;

    public int Count { get; private set; }

    private protected TListener? this[int at] => listeners[at]?.Listener;

    public IDisposable Add(TListener listener)
    {
        Subscription subscription = new(this, listener);
        listeners.Add(subscription);
        Count++;
        return subscription;
    }

    public void Remove(TListener listener)
    {
        int at = 0;
        while (at < listeners.Count && listeners[at]?.Listener != listener)
            at++;
        RemoveAt(at);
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

    /// <summary>Lets another signal call this one's present listeners too, but for those that somebody took care of.</summary>
    internal void ShareWith(SignalBase<TListener> other, Predicate<TListener> isDone)
    {
        foreach (Subscription? subscription in listeners)
        {
            if (subscription != null && !isDone(subscription.Listener))
                other.Add(subscription.Listener);
        }
    }

    /// <summary>How many listeners this call has. None of them moves until its end.</summary>
    private protected int Begin()
    {
        running++;
        return listeners.Count;
    }

    private protected static void Report(Exception error) => Log.Error("A listener failed", error);

    private protected void End()
    {
        if (--running > 0 || !holes)
            return;
        listeners.RemoveAll(listener => listener == null);
        holes = false;
    }

    private void RemoveAt(int at)
    {
        if (at < 0 || at >= listeners.Count)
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

    private sealed class Subscription(SignalBase<TListener> signal, TListener listener) : IDisposable
    {
        public TListener Listener => listener;

        // The same listener may have been added anew since; that one is another's.
        public void Dispose() => signal.RemoveAt(signal.listeners.IndexOf(this));
    }
}
