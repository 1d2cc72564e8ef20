using System.Collections.Concurrent;
using System.Globalization;

namespace Engine.Nodes;

/// <summary>
/// One world with its clocks, tree and services. It is bound to the thread that made it; several may
/// live side by side on threads of their own.
/// </summary>
public sealed partial class App : IDisposable
{
    /// <summary>The side of the design space's half height: world units are that small.</summary>
    public const float UNITS_PER_WORLD = 960;

    [ThreadStatic]
    private static App? current;

    private readonly ConcurrentQueue<Action> posted = new();
    private readonly Dictionary<Type, object> services = [];
    private readonly Stack<List<Node>> lists = new();
    private readonly RootCalls rootCalls;
    private int lastNodeId;

    public App(ulong seed = 0)
    {
        CultureInfo.CurrentCulture = CultureInfo.InvariantCulture;
        CultureInfo.CurrentUICulture = CultureInfo.InvariantCulture;
        current = this;
        Rng = new Rng(seed);
        Clocks = new Clocks();
        Scheduler = new Scheduler(Clocks);
        Tweens = new TweenList(Clocks, Scheduler);
        Stepper = new Stepper(this);
        Root = new Node(this, "root") { Scale = new(1 / UNITS_PER_WORLD) };
        Root.MakeRoot();
        rootCalls = Root.Add<RootCalls>();
    }

    public static App Current => current ?? throw new InvalidOperationException("No app runs on this thread");
    public static App? CurrentOrNone => current;

    public Node Root { get; }
    public Rng Rng { get; }
    public TweenList Tweens { get; }

    /// <summary>Whether pictures and sounds are left out, as in tests and simulations.</summary>
    public bool IsHeadless { get; init; } = true;

    /// <summary>Whether animators move what they animate. Nobody misses it where thousands of plays are only counted.</summary>
    public bool Poses { get; set; } = true;

    /// <summary>Takes the log lines of this app instead of the console.</summary>
    public Action<LogLevel, string>? LogSink { get; set; }

    /// <summary>How fast game time passes; 0 stands still.</summary>
    public float TimeScale
    {
        get => Clocks.TimeScale;
        set => Clocks.TimeScale = Math.Max(0, value);
    }

    /// <summary>Grows whenever a node or component comes, goes, hides or changes its order.</summary>
    public int TreeStamp { get; private set; }

    /// <summary>Grows whenever a node is moved, scaled or turned.</summary>
    public int PlacesStamp { get; private set; }

    /// <summary>Whether the window is minimised. Nothing is drawn then, and only the wall's time passes.</summary>
    public bool IsPaused { get; private set; }

    public Signal Paused { get; } = new();
    public Signal Resumed { get; } = new();

    /// <summary>Raised when the player turns to another program; the game may still be in sight.</summary>
    public Signal Left { get; } = new();

    /// <summary>Raised when he comes back.</summary>
    public Signal Returned { get; } = new();

    /// <summary>Whether he is still there.</summary>
    public bool IsLeft
    {
        get;
        set
        {
            bool isBack = field && !value;
            field = value;
            if (value)
                Left.Raise();
            else if (isBack)
                Returned.Raise();
        }
    }

    /// <summary>Raised when the window is closed, before the app ends.</summary>
    public Signal Quitting { get; } = new();

    /// <summary>Whether the app was asked to end; its window then closes.</summary>
    public bool HasQuit { get; private set; }

    internal Clocks Clocks { get; }
    internal Scheduler Scheduler { get; }
    internal Stepper Stepper { get; }

    /// <summary>An app without window, textures or sound, stepped by hand.</summary>
    public static App Headless(ulong seed = 0) => new(seed);

    /// <summary>Makes this app the current one of the calling thread.</summary>
    public void Bind() => current = this;

    /// <summary>Seconds on a clock since the app began.</summary>
    public double Now(Clock clock = Clock.Game) => Clocks.Now(clock) / 1_000_000.0;

    /// <summary>Seconds that this frame added to a clock.</summary>
    public float Delta(Clock clock = Clock.Game) => Clocks.Delta(clock) / 1_000_000f;

    /// <summary>The app's single instance of a class, made when first asked for.</summary>
    public T Service<T>() where T : class, new()
    {
        if (services.TryGetValue(typeof(T), out object? known))
            return (T)known;
        T made = new();
        services[typeof(T)] = made;
        return made;
    }

    public T? ServiceOrNone<T>() where T : class => services.GetValueOrDefault(typeof(T)) as T;

    /// <summary>All single instances made so far that are of a kind.</summary>
    public T[] ServicesThatAre<T>() => [.. services.Values.OfType<T>()];

    /// <summary>Puts an instance in place of the one that would be made, as tests do.</summary>
    public void Provide<T>(T service) where T : class => services[typeof(T)] = service;

    public void Forget<T>() where T : class => services.Remove(typeof(T));

    /// <summary>The first visible component of a kind in all scenes.</summary>
    public T? First<T>() where T : class => Root.Get<T>(Search.Below);

    /// <summary>Runs a call in the next frame. This is the only way in from another thread.</summary>
    public void Post(Action call) => posted.Enqueue(call);

    public void Quit() => HasQuit = true;

    /// <summary>Opens another scene: every root that is not kept is destroyed first.</summary>
    public void Open(Action<Node> build, string name = "scene")
    {
        foreach (Node root in Root.Children.ToArray())
        {
            if (!root.Kept)
                root.Destroy();
        }
        build(new Node(name, Root));
    }

    public void Dispose()
    {
        App? before = current;
        Bind();
        foreach (Node root in Root.Children.ToArray())
            root.Destroy();
        // The latest first: they were made with the help of the others.
        foreach (IDisposable service in services.Values.OfType<IDisposable>().Reverse().ToArray())
            Guard(service.Dispose);
        services.Clear();
        current = before == this ? null : before;
    }

    internal void SetPaused(bool paused)
    {
        if (IsPaused == paused)
            return;
        IsPaused = paused;
        (paused ? Paused : Resumed).Raise();
    }

    internal int NextNodeId() => ++lastNodeId;
    internal void TreeChanged() => TreeStamp++;
    internal void PlacesChanged() => PlacesStamp++;
    internal void DestroyLater(Node node, float seconds) => rootCalls.After(seconds, () => node.Destroy(), clock: Clock.Ui);

    internal List<Node> BorrowList() => lists.Count > 0 ? lists.Pop() : [];

    internal void ReturnList(List<Node> list)
    {
        list.Clear();
        lists.Push(list);
    }

    /// <summary>Owns the calls that belong to nobody below the root.</summary>
    private sealed class RootCalls : Component;
}
