namespace Game.Core;

/// <summary>A service that lives on a node of its own, for those that take steps or run routines.</summary>
public abstract class MonoSingleton<T> : Component where T : MonoSingleton<T>, new()
{
    /// <summary>The living instance: the known one, else one that a scene brought along, else a new one.</summary>
    public static T Instance
    {
        get
        {
            App app = App.Current;
            return app.ServiceOrNone<T>().Live ?? FindOrCreate(app);
        }
    }

    /// <summary>Whether the service was asked for before. It may have been destroyed since.</summary>
    public static bool IsInstance() => App.Current.ServiceOrNone<T>() != null;

    /// <summary>Whether the service goes with its scene.</summary>
    public virtual bool IsDestroy() => false;

    /// <summary>Calls after some seconds, or at once when there is nothing to wait for.</summary>
    public void DelayAction(float delay, Action? callback, Clock clock = Clock.Game)
    {
        if (callback == null)
            return;
        if (delay <= 0)
            callback();
        else
            After(delay, callback, clock: clock);
    }

    public void DelayAction(Wait wait, Action? callback)
    {
        if (callback != null)
            Run(CallAfter(wait, callback));
    }

    private static IEnumerator<Wait> CallAfter(Wait wait, Action callback)
    {
        yield return wait;
        callback();
    }

    private static T FindOrCreate(App app)
    {
        T service = app.First<T>() ?? new Node("_" + typeof(T).Name, app.Root).Add<T>();
        app.Provide(service);
        if (!service.IsDestroy())
            KeepRoot(service.Node);
        return service;
    }

    private static void KeepRoot(Node node)
    {
        while (node.Parent is { Parent: not null } parent)
            node = parent;
        node.Kept = true;
    }
}
