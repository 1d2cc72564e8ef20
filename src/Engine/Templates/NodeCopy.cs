/*
 * Copying a node takes two passes over one map from each original to its copy. Make first builds
 * the whole subtree with unfilled components and records nodes and components in the map; only
 * then does Fill carry over member values, so Translate finds the copy of a referenced object
 * wherever it sits in the subtree. CopyTo uses the same Fill with an empty map, so its references
 * stay on the original objects.
 */
using System.Collections;

namespace Engine.Templates;

/// <summary>
/// Copies live nodes: references and authored handlers within the subtree point into the copy, listeners added by code
/// are shared.
/// </summary>
public static class NodeCopy
{
    extension(Node node)
    {
        public Node Copy(Node? parent = null)
        {
            Dictionary<object, object> made = [];
            Node copy = Make(node, made);
            foreach ((object from, object to) in made)
            {
                if (from is Component component)
                    Fill(component, (Component)to, made);
            }
            // Without a given parent the copy becomes a sibling of the original, or goes under the
            // app's root when the original has no parent.
            copy.SetParent(parent ?? node.Parent ?? node.App.Root);
            return copy;
        }
    }

    extension<T>(T component) where T : Component
    {
        /// <summary>Adds a component of the same class and settings to another node.</summary>
        public T CopyTo(Node node)
        {
            var copy = (T)Activator.CreateInstance(component.GetType(), nonPublic: true)!;
            node.Attach(copy);
            Fill(component, copy, []);
            // Comes after Fill, so the component awakes with its settings in place.
            node.Awaken(copy);
            return copy;
        }
    }

    private static Node Make(Node from, Dictionary<object, object> made)
    {
        Node to = new(from.App, from.Name)
        {
            Position = from.Position,
            Scale = from.Scale,
            Rotation = from.Rotation,
            Active = from.Active,
            Channel = from.Channel,
            Clock = from.Clock,
        };
        made[from] = to;
        foreach (Component component in from.Components)
        {
            var copy = (Component)Activator.CreateInstance(component.GetType(), nonPublic: true)!;
            made[component] = copy;
            to.Attach(copy);
        }
        foreach (Node child in from.Children)
            Make(child, made).SetParent(to);
        return to;
    }

    private static void Fill(Component from, Component to, Dictionary<object, object> made)
    {
        foreach (Member member in Member.Of(from.GetType()).Values)
        {
            if (from.IsDerived(member.Info.Name))
                continue;
            object? value = member.Get(from);
            // A signal is not replaced: the copy keeps its own object and only receives listeners.
            if (Handlers.IsSignal(member.Type))
                Share(value!, member.Get(to)!, made);
            else
                member.TrySet(to, Translate(value, made));
        }
    }

    private static object? Translate(object? value, Dictionary<object, object> made)
    {
        if (value == null)
            return null;
        if (made.TryGetValue(value, out object? copied))
            return copied;
        // Lists are rebuilt item by item: of two listed nodes, one inside the subtree and one
        // outside, only the first is swapped for its copy.
        if (value is not IList list || Values.ElementOf(value.GetType()) is not { } element)
            return value;
        return Values.MakeList(value.GetType(), element, [.. list.Cast<object?>().Select(item => Translate(item, made))]);
    }

    private static void Share(object from, object to, Dictionary<object, object> made)
    {
        // The listener type is known only at run time, so the generic method is closed by
        // reflection: a signal with type argument int needs Action<int>. The function passed along
        // gives a component's copy, or null for one outside the map.
        Type listener = from is Signal ? typeof(Action) : typeof(Action<>).MakeGenericType(from.GetType().GetGenericArguments());
        typeof(Handlers).GetMethod(nameof(Handlers.Share))!.MakeGenericMethod(listener)
            .Invoke(null, [from, to, (Func<Component, Component?>)(known => made.GetValueOrDefault(known) as Component)]);
    }
}
