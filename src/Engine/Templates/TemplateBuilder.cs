/*
 * Turns the XML of one template, with the parts it uses expanded in place, into a flat list of
 * node plans in which each parent stands before its children. Build reads the elements from the
 * root down and keeps references aside as paths, resolves these once all nodes exist, and checks
 * handlers and required members last. Faulty content does not stop the reading: it is collected in
 * Problems, and the plans are still filled as far as possible. The node list, the pending
 * references and the stack of open templates are shared by all steps, so a builder serves for one
 * Build.
 */
using System.Numerics;
using System.Xml;
using System.Xml.Linq;

namespace Engine.Templates;

/// <summary>Reads a template's XML once into plans that can be copied without looking anything up by name.</summary>
internal sealed class TemplateBuilder(TemplateLibrary library, bool checksRules = false)
{
    /// <summary>Where an element comes from and what its "$name" placeholders stand for.</summary>
    private sealed record Scope(string File, Dictionary<string, string> Fill);

    /// <summary>
    /// Attributes that describe the node itself. Any other attribute is a placeholder on a
    /// template's root, and a component member on an element named after a component.
    /// </summary>
    private static readonly HashSet<string> NodeAttributes =
        ["name", "at", "scale", "rotation", "active", "channel", "clock", "template", "type"];

    /// <summary>
    /// Reference members wait here as written, since a path may lead to a node that has not been
    /// read yet.
    /// </summary>
    private readonly List<(int Node, ComponentPlan Component, Member Member, string Paths, XElement At, Scope Scope)> references = [];
    /// <summary>
    /// Names of the templates being expanded, the outermost pushed first. A name met again while
    /// still in here would expand without end, as when A uses B and B uses A.
    /// </summary>
    private readonly Stack<string> open = new();

    public List<NodePlan> Nodes { get; } = [];
    public List<ContentProblem> Problems { get; } = [];

    public void Build(string name, XElement root)
    {
        open.Push(name);
        Scope scope = new(name, []);
        ReadDefaults(root, scope);
        int node = AddNode(root, scope, -1);
        // The root is named after the last part of the template's name, whatever its own name
        // attribute says: "menu/button" gives "button", and a name without a slash is taken whole.
        Nodes[node].Name = name[(name.LastIndexOf('/') + 1)..];
        ReadChildren(root, scope, node);
        foreach ((int at, ComponentPlan component, Member member, string paths, XElement element, Scope from) in references)
            Resolve(at, component, member, paths, element, from);
        // Must follow the resolving, because a required reference counts as set only once Resolve
        // has added it to the component's plan.
        CheckHandlersAndRequired(root, scope);
    }

    private void ReadChildren(XElement element, Scope scope, int node)
    {
        foreach (XElement child in element.Elements())
        {
            if (child.Name.LocalName == "component")
                AddComponent(Text(child, "type", scope), child, scope, node);
            else if (child.Name.LocalName == "use")
                UsePart(child, scope, node);
            else
                AddChild(child, scope, node);
        }
    }

    /// <summary>
    /// An element not called "node" is a short form: it makes a node and puts the component of that
    /// name on it, both fed from the same attributes.
    /// </summary>
    private void AddChild(XElement element, Scope scope, int parent)
    {
        int node = AddNode(element, scope, parent);
        if (element.Name.LocalName != "node")
            AddComponent(element.Name.LocalName, element, scope, node);
        else
            RefuseOthers(element, scope);
        ReadChildren(element, scope, node);
    }

    /// <summary>
    /// Expands another template below the parent. The part is read in a scope of its own, so its
    /// placeholders don't mix with those of the user, while the texts written on the use element
    /// are filled from the user's scope.
    /// </summary>
    private void UsePart(XElement use, Scope scope, int parent)
    {
        string name = Text(use, "template", scope);
        if (open.Contains(name))
        {
            Report(use, scope, $"template '{name}' uses itself");
            return;
        }
        if (library.ReadXml(name) is not { } part)
        {
            Report(use, scope, $"there is no template '{name}'");
            return;
        }
        open.Push(name);
        Scope inner = new(name, []);
        ReadDefaults(part, inner);
        List<XAttribute> overrides = [];
        foreach (XAttribute attribute in use.Attributes())
        {
            // An attribute that the part declares as a placeholder fills it. One that is neither
            // that nor a node attribute is kept as an override of some component's member.
            if (inner.Fill.ContainsKey(attribute.Name.LocalName))
                inner.Fill[attribute.Name.LocalName] = Filled(attribute, scope);
            else if (!NodeAttributes.Contains(attribute.Name.LocalName))
                overrides.Add(attribute);
        }
        int node = AddNode(part, inner, parent);
        Nodes[node].Name = name[(name.LastIndexOf('/') + 1)..];
        // The part's root was placed from its own attributes by AddNode; placing it again lets the
        // attributes of the use element win, its name included.
        Place(Nodes[node], use, scope);
        ReadChildren(part, inner, node);
        // Overrides need the part's children to exist, yet must come before the children of the
        // use element, because Override searches up to the end of the node list and would reach
        // those too.
        foreach (XAttribute attribute in overrides)
            Override(attribute, use, scope, node);
        ReadChildren(use, scope, node);
        open.Pop();
    }

    /// <summary>Sets a member of the part's first component that has it, from the part's root down.</summary>
    private void Override(XAttribute attribute, XElement use, Scope scope, int root)
    {
        // Nodes are appended as they are read, so from the root's index to the end of the list
        // there is only the part, parents before children.
        for (int node = root; node < Nodes.Count; node++)
        {
            foreach (ComponentPlan component in Nodes[node].Components)
            {
                if (Member.Find(component.Type, attribute.Name.LocalName) is not { } member)
                    continue;
                // What the part itself set is dropped first, or both settings would be applied to
                // the copy. For a signal, an empty override text thus leaves no handler at all.
                component.Values.RemoveAll(entry => entry.Member == member);
                component.Handlers.RemoveAll(entry => entry.Member == member);
                references.RemoveAll(entry => entry.Component == component && entry.Member == member);
                Assign(component, member, Filled(attribute, scope), use, scope, node);
                return;
            }
        }
        Report(use, scope, $"nothing in the used template has a member '{attribute.Name.LocalName}'");
    }

    /// <summary>Attributes of a template's root are its placeholders with their defaults.</summary>
    private static void ReadDefaults(XElement root, Scope scope)
    {
        foreach (XAttribute attribute in root.Attributes())
        {
            if (!NodeAttributes.Contains(attribute.Name.LocalName))
                scope.Fill[attribute.Name.LocalName] = attribute.Value;
        }
    }

    private int AddNode(XElement element, Scope scope, int parent)
    {
        NodePlan plan = new(element.Name.LocalName, parent);
        Nodes.Add(plan);
        Place(plan, element, scope);
        return Nodes.Count - 1;
    }

    private void Place(NodePlan plan, XElement element, Scope scope)
    {
        foreach (XAttribute attribute in element.Attributes())
        {
            string text = Filled(attribute, scope);
            // A text that can't be parsed is reported and the plan keeps the value it had.
            Try(element, scope, () =>
            {
                switch (attribute.Name.LocalName)
                {
                    case "name": plan.Name = text; break;
                    case "at": plan.Position = (Vector2)Values.Parse(typeof(Vector2), text)!; break;
                    case "scale": plan.Scale = (Vector2)Values.Parse(typeof(Vector2), text)!; break;
                    case "rotation": plan.Rotation = (float)Values.Parse(typeof(float), text)!; break;
                    case "active": plan.Active = (bool)Values.Parse(typeof(bool), text)!; break;
                    case "channel": plan.Channel = text; break;
                    case "clock": plan.Clock = (Clock)Values.Parse(typeof(Clock), text)!; break;
                }
            });
        }
    }

    private void AddComponent(string type, XElement element, Scope scope, int node)
    {
        if (ComponentTypes.Find(type) is not { } found)
        {
            Report(element, scope, $"there is no component '{type}'");
            return;
        }
        ComponentPlan component = new(found);
        Nodes[node].Components.Add(component);
        foreach (XAttribute attribute in element.Attributes())
        {
            string name = attribute.Name.LocalName;
            // On a "component" element only "type" is held back, so a component's own member
            // called "scale" can be set there. On a short-form element "scale" belongs to the
            // node.
            if (NodeAttributes.Contains(name) && (element.Name.LocalName != "component" || name == "type"))
                continue;
            if (Member.Find(found, name) is { } member)
                Assign(component, member, Filled(attribute, scope), element, scope, node);
            else
                Report(element, scope, $"{found.Name} has no member '{name}'");
        }
    }

    /// <summary>
    /// Sorts a member by its type: signals become handlers, nodes and components become paths to
    /// resolve later, and the rest is parsed at once. For a list, the type of its elements decides
    /// whether it holds references.
    /// </summary>
    private void Assign(ComponentPlan component, Member member, string text, XElement element, Scope scope, int node)
    {
        if (Handlers.IsSignal(member.Type))
        {
            if (text.Length > 0)
                component.Handlers.Add((member, new Handlers(text)));
        }
        else if (IsReference(Values.ElementOf(member.Type) ?? member.Type))
        {
            references.Add((node, component, member, text, element, scope));
        }
        else
        {
            Try(element, scope, () =>
            {
                object? value = ParseValue(member.Type, text);
                component.Values.Add((member, value));
                // A broken content rule is only reported; the value stays in the plan. Rules are
                // looked at only when the builder was made to check them.
                foreach (string problem in checksRules ? ContentRuleAttribute.Problems(member.Info, value) : [])
                    Report(element, scope, $"{member.Name}: {problem}");
            });
        }
    }

    /// <summary>
    /// Template names are handled here and not in Values, since they need the library. An empty
    /// text means no template.
    /// </summary>
    private object? ParseValue(Type type, string text)
    {
        if (type == typeof(Template))
            return text.Length == 0 ? null : Known(text);
        return Values.ElementOf(type) == typeof(Template)
            ? Values.MakeList(type, typeof(Template), [.. Values.Split(text).Select(Known)])
            : Values.Parse(type, text);
    }

    /// <summary>
    /// Get hands out the template without building its plans, so templates may name each other, or
    /// themselves, as values without recursion. The exception becomes a problem in Try.
    /// </summary>
    private Template Known(string name) => library.Has(name)
        ? library.Get(name)!
        : throw new FormatException($"there is no template '{name}'");

    /// <summary>
    /// A plain interface counts as a reference too; Locate then looks for a component that
    /// implements it. Generic interfaces are left to the parser.
    /// </summary>
    private static bool IsReference(Type type) =>
        type == typeof(Node) || typeof(Component).IsAssignableFrom(type) || (type.IsInterface && !type.IsGenericType);

    private void Resolve(int from, ComponentPlan component, Member member, string paths, XElement at, Scope scope)
    {
        Type? element = Values.ElementOf(member.Type);
        // Only a list is split. For a single reference the whole text is one path, so node names
        // in it may contain spaces.
        string[] all = element == null ? [paths] : Values.Split(paths);
        List<ReferencePlan> found = [];
        foreach (string path in all.Where(path => path.Length > 0))
        {
            if (Locate(from, path, element ?? member.Type) is { } reference)
                found.Add(reference);
            else
                Report(at, scope, $"{member.Name}: there is no '{path}' with a {(element ?? member.Type).Name}");
        }
        // A list is recorded even when nothing was found, so the copy gets an empty one. A single
        // reference is left out instead, because the template reads its first entry when filling.
        if (found.Count > 0 || element != null)
            component.References.Add((member, [.. found]));
    }

    /// <summary>
    /// Follows a path from the node that holds the component. In "panel/icon", "panel" may lie at
    /// any depth below the start, but "icon" must be a direct child of it. In "../icon" the first
    /// step is spent on "..", so "icon" must be a direct child of the parent. A step above the root
    /// gives -1 and ends the search with null.
    /// </summary>
    private ReferencePlan? Locate(int from, string path, Type type)
    {
        int node = from;
        bool first = true;
        foreach (string step in path.Split('/', StringSplitOptions.RemoveEmptyEntries))
        {
            node = step switch
            {
                "." => node,
                ".." => Nodes[node].Parent,
                _ => ChildNamed(node, step, deep: first),
            };
            first = false;
            if (node < 0)
                return null;
        }
        // A component index of -1 stands for the node itself.
        if (type == typeof(Node))
            return new ReferencePlan(node, -1);
        int component = Nodes[node].Components.FindIndex(plan => type.IsAssignableFrom(plan.Type));
        return component < 0 ? null : new ReferencePlan(node, component);
    }

    /// <summary>A direct child; for the first step of a path any node below of that name will do.</summary>
    private int ChildNamed(int node, string name, bool deep)
    {
        // A direct child wins over a deeper node of the same name; among equals the one read first
        // is taken.
        int child = Nodes.FindIndex(plan => plan.Parent == node && plan.Name == name);
        if (child >= 0 || !deep)
            return child;
        return Nodes.FindIndex(plan => plan.Name == name && IsBelow(plan, node));
    }

    private bool IsBelow(NodePlan plan, int node)
    {
        // Ends at the root, whose parent is -1, since each parent has a lower index than its
        // child. The node itself does not count as below itself.
        for (int parent = plan.Parent; parent >= 0; parent = Nodes[parent].Parent)
        {
            if (parent == node)
                return true;
        }
        return false;
    }

    /// <summary>
    /// Plans don't keep the element they came from, so problems found here carry the line of the
    /// root and name the node in the text.
    /// </summary>
    private void CheckHandlersAndRequired(XElement root, Scope scope)
    {
        for (int i = 0; i < Nodes.Count; i++)
        {
            foreach (ComponentPlan component in Nodes[i].Components)
            {
                foreach ((Member member, Handlers call) in component.Handlers)
                    CheckHandler(i, component, member, call, root, scope);
                foreach (Member member in Member.Of(component.Type).Values)
                {
                    if (member.IsRequired && !component.Sets(member))
                        Report(root, scope, $"'{Nodes[i].Name}': {component.Type.Name} needs '{member.Name}'");
                }
            }
        }
    }

    /// <summary>
    /// Looks for the handler's method on the sender's node and then on each node above. The first
    /// component that has it decides: its method is checked against the signal, and nothing further
    /// up is considered.
    /// </summary>
    private void CheckHandler(int node, ComponentPlan sender, Member member, Handlers call, XElement root, Scope scope)
    {
        bool hasScripts = false;
        for (int i = node; i >= 0; i = Nodes[i].Parent)
        {
            foreach (ComponentPlan component in Nodes[i].Components)
            {
                // Only components from outside the engine's assembly, on nodes above the sender,
                // count as scripts. Without one, a missing method is not reported.
                hasScripts |= i != node && component.Type.Assembly != typeof(Component).Assembly;
                if (Handlers.FindMethod(component.Type, call.Method) is not { } method)
                    continue;
                if (call.Problem(method, sender.Type) is { } problem)
                    Report(root, scope, $"'{Nodes[node].Name}' {member.Name}: {problem}");
                return;
            }
        }
        // A part without behaviour of its own is used below a window that has the method.
        if (hasScripts)
            Report(root, scope, $"'{Nodes[node].Name}' {member.Name}: nothing above has a method {call.Method}");
    }

    private void RefuseOthers(XElement element, Scope scope)
    {
        foreach (XAttribute attribute in element.Attributes())
        {
            if (!NodeAttributes.Contains(attribute.Name.LocalName))
                Report(element, scope, $"a node has no '{attribute.Name.LocalName}'");
        }
    }

    private static string Text(XElement element, string attribute, Scope scope) =>
        element.Attribute(attribute) is { } found ? Filled(found, scope) : "";

    private static string Filled(XAttribute attribute, Scope scope)
    {
        string text = attribute.Value;
        if (!text.Contains('$'))
            return text;
        // Longer names go first: with placeholders "size" and "sizeMax", replacing "$size" first
        // would turn "$sizeMax" into the value of "size" followed by "Max". Unknown placeholders
        // stay in the text as written.
        foreach ((string name, string value) in scope.Fill.OrderByDescending(entry => entry.Key.Length))
            text = text.Replace('$' + name, value);
        return text;
    }

    /// <summary>
    /// Only a FormatException becomes a problem, so parsers must use it for bad content; other
    /// exceptions pass through and end the build.
    /// </summary>
    private void Try(XElement element, Scope scope, Action read)
    {
        try
        {
            read();
        }
        catch (FormatException error)
        {
            Report(element, scope, error.Message);
        }
    }

    /// <summary>
    /// The line is known because the library parses with line info; an element made in code reports
    /// 0.
    /// </summary>
    private void Report(XElement element, Scope scope, string what) =>
        Problems.Add(new ContentProblem(scope.File, ((IXmlLineInfo)element).LineNumber, what));
}
