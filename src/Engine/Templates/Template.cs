using System.Collections.Concurrent;

namespace Engine.Templates;

/// <summary>A node tree written in XML, of which copies are put into the scene.</summary>
public sealed class Template : IAsset<Template>
{
    private static readonly ConcurrentDictionary<Type, Func<Component>> Makers = new();

    private readonly TemplateLibrary library;
    private List<NodePlan>? nodes;

    internal Template(TemplateLibrary library, string name)
    {
        this.library = library;
        Name = name;
    }

    public string Name { get; }

    /// <summary>The library reads the text itself, since parts and the check ask for it by name too.</summary>
    public static Template? Read(AssetFile file) => App.Current.Service<TemplateLibrary>().Get(file.Path);

    /// <summary>The copy is ready for use when the call returns. An inactive one awakes at its first showing.</summary>
    public Node Create(Node? parent = null, bool active = true)
    {
        nodes ??= library.Build(Name);
        App app = App.Current;
        var made = new Node[nodes.Count];
        for (int i = 0; i < made.Length; i++)
            made[i] = MakeNode(app, nodes[i], made);
        for (int i = 0; i < made.Length; i++)
            Fill(nodes[i], made, i);
        if (!active)
            made[0].Active = false;
        made[0].SetParent(parent ?? app.Root);
        return made[0];
    }

    internal void Forget() => nodes = null;

    private static Node MakeNode(App app, NodePlan plan, Node[] made)
    {
        Node node = new(app, plan.Name)
        {
            Position = plan.Position,
            Scale = plan.Scale,
            Rotation = plan.Rotation,
            Active = plan.Active,
            Clock = plan.Clock,
        };
        if (plan.Parent >= 0)
            node.SetParent(made[plan.Parent]);
        node.Channel = plan.Channel.Length > 0 ? app.Service<Channels>().Of(plan.Channel) : node.Parent?.Channel ?? 0;
        foreach (ComponentPlan component in plan.Components)
            node.Attach(Makers.GetOrAdd(component.Type, static type => () => (Component)Activator.CreateInstance(type)!)());
        return node;
    }

    private static void Fill(NodePlan plan, Node[] made, int at)
    {
        for (int i = 0; i < plan.Components.Count; i++)
        {
            ComponentPlan from = plan.Components[i];
            Component component = made[at].Components[i];
            foreach ((Member member, object? value) in from.Values)
                member.TrySet(component, OwnCopy(value));
            foreach ((Member member, ReferencePlan[] to) in from.References)
                member.TrySet(component, Refer(member.Type, to, made));
            foreach ((Member member, Handlers call) in from.Handlers)
                call.Listen(member.Get(component)!, component);
        }
    }

    private static object? Refer(Type type, ReferencePlan[] to, Node[] made)
    {
        if (Values.ElementOf(type) is { } element)
            return Values.MakeList(type, element, [.. to.Select(one => Refer(one, made))]);
        return Refer(to[0], made);
    }

    private static object Refer(ReferencePlan to, Node[] made) =>
        to.Component < 0 ? made[to.Node] : made[to.Node].Components[to.Component];

    /// <summary>A list belongs to its copy: one that is filled later must not fill the others.</summary>
    private static object? OwnCopy(object? value) => value switch
    {
        Array array => array.Clone(),
        System.Collections.IList list => Activator.CreateInstance(list.GetType(), list),
        _ => value,
    };
}
