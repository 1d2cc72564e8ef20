namespace Game.Puzzle.Board;

/// <summary>Something that happens on one board. The board drops all listeners when its level closes or its phase ends.</summary>
public abstract class BoardEventBase
{
    public abstract void RemoveAllListeners();
}

/// <summary>A board event with one payload. Listeners may come and go while it is raised.</summary>
public abstract class BoardEvent<T> : BoardEventBase
{
    private readonly Signal<T> signal = new();

    public int ListenerCount => signal.Count;

    /// <summary>Give the result to <see cref="Component.Own"/>, and the listener goes with its piece.</summary>
    public IDisposable AddListener(Action<T> listener) => signal.Add(listener);
    public void RemoveListener(Action<T> listener) => signal.Remove(listener);
    public void Invoke(T value) => signal.Raise(value);
    public override void RemoveAllListeners() => signal.Clear();
}

/// <summary>A board event without payload.</summary>
public abstract class BoardEvent : BoardEventBase
{
    private readonly Signal signal = new();

    public int ListenerCount => signal.Count;
    public IDisposable AddListener(Action listener) => signal.Add(listener);
    public void RemoveListener(Action listener) => signal.Remove(listener);
    public void Invoke() => signal.Raise();
    public override void RemoveAllListeners() => signal.Clear();
}
