using System.Numerics;

namespace Engine.Nodes;

/// <summary>A named place in the tree with components and children. What it hides or destroys, it does at once.</summary>
public sealed partial class Node : ILiving
{
    private readonly List<Component> components = [];
    private readonly List<Node> children = [];
    private string name;
    private bool active = true;
    private bool isGoing;
    private bool isRecycled;
    private Clock nearestClock;
    private int clockStamp = -1;

    /// <summary>Makes a node of the current app, which comes to life when it gets a parent in the tree.</summary>
    public Node(string name = "", Node? parent = null) : this(App.Current, name)
    {
        if (parent != null)
            SetParent(parent);
    }

    internal Node(App app, string name)
    {
        App = app;
        this.name = name;
        Id = app.NextNodeId();
    }

    public App App { get; }
    public int Id { get; }
    public bool Exists { get; private set; } = true;
    public bool ActiveInTree { get; private set; }
    public Node? Parent { get; private set; }
    public IReadOnlyList<Node> Children => children;
    public IReadOnlyList<Component> Components => components;

    /// <summary>Which views show the node and which searches by touch find it.</summary>
    public int Channel { get; set; }

    /// <summary>The clock of animators, tweens and particles from here down; none means the one above.</summary>
    public Clock? Clock
    {
        get;
        set
        {
            field = value;
            App.TreeChanged();
        }
    }

    /// <summary>A root so marked outlives the loading of another scene.</summary>
    public bool Kept { get; set; }

    /// <summary>Grows when the node goes back to a pool or is destroyed: what was started for an earlier life knows by it.</summary>
    public int Life { get; private set; }

    public Clock NearestClock
    {
        get
        {
            if (clockStamp == App.TreeStamp)
                return nearestClock;
            clockStamp = App.TreeStamp;
            return nearestClock = Clock ?? Parent?.NearestClock ?? Timing.Clock.Game;
        }
    }

    public string Name
    {
        get => name;
        set
        {
            if (Exists)
                name = value;
        }
    }

    public bool Active
    {
        get => active;
        set
        {
            if (!Exists || active == value || (value && isRecycled))
                return;
            active = value;
            App.TreeChanged();
            Refresh();
        }
    }

    /// <summary>The place among the parent's children.</summary>
    public int Index
    {
        get => Parent?.children.IndexOf(this) ?? 0;
        set
        {
            if (Parent == null || !Exists)
                return;
            Parent.children.Remove(this);
            Parent.children.Insert(Math.Clamp(value, 0, Parent.children.Count), this);
            App.TreeChanged();
        }
    }

    /// <summary>Moves below another node. The local placement starts anew unless the world's is to be kept.</summary>
    public void SetParent(Node? parent, bool keepWorld = false)
    {
        if (!Exists || isGoing || parent == Parent || parent is { Exists: false })
            return;
        if (parent != null && parent.IsBelow(this))
            throw new InvalidOperationException($"'{name}' can't go below itself");
        // By way of the nearest node above both, since a window that opens from nothing has no inside in the world.
        Matrix3x2 kept = !keepWorld ? default : parent == null ? WorldMatrix : this.MatrixTo(parent);
        bool wasInTree = Parent != null;
        Parent?.children.Remove(this);
        Parent = parent;
        parent?.children.Add(this);
        if (keepWorld)
            PlaceAs(kept);
        else if (wasInTree)
            ResetPlacement();
        else
            PlacementChanged();
        App.TreeChanged();
        Refresh();
    }

    public bool IsBelow(Node other)
    {
        for (Node? node = this; node != null; node = node.Parent)
        {
            if (node == other)
                return true;
        }
        return false;
    }

    /// <summary>The component can be found and has run its first hook when the call returns.</summary>
    public T Add<T>() where T : Component, new()
    {
        T component = new();
        Add(component);
        return component;
    }

    /// <summary>Adds an existing component, which awakes with its node.</summary>
    public void Add(Component component)
    {
        Attach(component);
        Awaken(component);
    }

    public void Remove(Component component)
    {
        if (component.Node != this || !component.Exists)
            return;
        End(component);
        components.Remove(component);
        App.TreeChanged();
    }

    /// <summary>Hides now and destroys, at once or after some seconds. A destroyed node is gone from the tree and from searches.</summary>
    public void Destroy(float after = 0)
    {
        if (!Exists)
            return;
        if (after > 0)
        {
            Active = false;
            App.DestroyLater(this, after);
            return;
        }
        isGoing = true;
        Parent?.children.Remove(this);
        Parent = null;
        App.TreeChanged();
        Refresh();
        if (Exists)
            DestroyTree();
    }

    /// <summary>Puts the node away for a later use: hidden, with everything ended that it had started.</summary>
    public void Recycle()
    {
        if (!Exists || isRecycled)
            return;
        // A hook that shows the node again would bring it back from the pool.
        isRecycled = true;
        Active = false;
        EndLife();
        isRecycled = false;
    }

    public override string ToString() => Exists ? name : $"{name} (destroyed)";

    internal void Attach(Component component)
    {
        if (!Exists)
            throw new InvalidOperationException($"'{name}' is destroyed and takes no {component.GetType().Name}");
        component.Node = this;
        component.Exists = true;
        components.Add(component);
        App.TreeChanged();
    }

    internal void MakeRoot() => ActiveInTree = true;

    private void EndLife()
    {
        Life++;
        foreach (Component component in components.ToArray())
            component.StopAll();
        for (int i = 0; i < children.Count; i++)
            children[i].EndLife();
    }

    private void DestroyTree()
    {
        Exists = false;
        Life++;
        foreach (Component component in components.ToArray())
            End(component);
        while (children.Count > 0)
        {
            Node child = children[^1];
            children.RemoveAt(children.Count - 1);
            child.Parent = null;
            child.DestroyTree();
        }
    }

    private static void End(Component component)
    {
        if (!component.Exists || component.IsEnding)
            return;
        component.IsEnding = true;
        HideComponent(component);
        component.StopAll();
        component.LetGo(all: true);
        if (component.Created)
            component.CallDestroyed();
        component.Exists = false;
        // The last hook may have started something once more.
        component.StopAll();
        component.LetGo(all: true);
    }
}
