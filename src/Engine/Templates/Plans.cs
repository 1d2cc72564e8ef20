using System.Numerics;

namespace Engine.Templates;

/// <summary>What a copy of a template sets on one node.</summary>
internal sealed class NodePlan(string name, int parent)
{
    public string Name { get; set; } = name;
    public int Parent { get; } = parent;
    public Vector2 Position { get; set; }
    public Vector2 Scale { get; set; } = Vector2.One;
    public float Rotation { get; set; }
    public bool Active { get; set; } = true;
    public string Channel { get; set; } = "";
    public Clock? Clock { get; set; }
    public List<ComponentPlan> Components { get; } = [];
}

/// <summary>What a copy of a template sets on one component.</summary>
internal sealed class ComponentPlan(Type type)
{
    public Type Type { get; } = type;
    public List<(Member Member, object? Value)> Values { get; } = [];
    public List<(Member Member, ReferencePlan[] To)> References { get; } = [];
    public List<(Member Member, Handlers Call)> Handlers { get; } = [];

    public bool Sets(Member member) => Values.Exists(entry => entry.Member == member && entry.Value is not (null or ""))
        || References.Exists(entry => entry.Member == member) || Handlers.Exists(entry => entry.Member == member);
}

/// <summary>A node of the same copy, or a component on it.</summary>
internal readonly record struct ReferencePlan(int Node, int Component);
