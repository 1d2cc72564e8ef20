namespace Engine.Nodes;

/// <summary>For callbacks that come no more than once.</summary>
public static class Once
{
    /// <summary>Calls what is there, if anything. It is forgotten first, since it may leave another in its place.</summary>
    public static void Call(ref Action? callback)
    {
        Action? call = callback;
        callback = null;
        call?.Invoke();
    }

    /// <inheritdoc cref="Call(ref Action?)"/>
    public static void Call<T>(ref Action<T>? callback, T told)
    {
        Action<T>? call = callback;
        callback = null;
        call?.Invoke(told);
    }
}
