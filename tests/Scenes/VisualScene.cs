namespace Scenes;

/// <summary>
/// A small stage for one facility. A person opens it in a window and plays with it; the tests run its steps
/// without one. What matters is checked in the steps, so both see the same.
/// </summary>
public abstract class VisualScene
{
    /// <summary>The name it is opened by.</summary>
    public string Name => GetType().Name.Replace("Scene", "").ToLowerInvariant();

    protected App App { get; private set; } = null!;
    protected Node Root { get; private set; } = null!;

    public void Open(App app)
    {
        App = app;
        app.Open(root =>
        {
            Root = root;
            Build(root);
        }, Name);
    }

    /// <summary>Puts up the stage below the given node.</summary>
    protected abstract void Build(Node root);

    /// <summary>What happens by itself, one after the other. Without any, the scene only has to open.</summary>
    public virtual IEnumerable<SceneStep> Steps() => [];

    protected static SceneStep Do(string name, Action act) => new(name, act, null);

    /// <summary>Waits for the condition, for two seconds at most; it has failed then.</summary>
    protected static SceneStep Check(string name, Func<bool> holds) => new(name, null, holds);

    protected SceneStep Wait(float seconds)
    {
        double? end = null;
        return new SceneStep($"wait {seconds} s", null, () => App.Now(Clock.Ui) >= (end ??= App.Now(Clock.Ui) + seconds))
        {
            Patience = seconds + 1,
        };
    }
}

/// <summary>Something done, something that must become true, or both.</summary>
public sealed record SceneStep(string Name, Action? Act, Func<bool>? Holds)
{
    /// <summary>Seconds until a condition counts as failed.</summary>
    public float Patience { get; init; } = 2;
}
