/*
 * Finds components by type and nodes by name, by walking the lists of components and children
 * afresh on each call, with nothing cached. Upward searches follow Parent, while downward ones
 * recurse through the children in list order, so Index decides which of several hits comes first.
 * Hidden means a child's own active flag, not ActiveInTree: the starting node is searched even
 * when it is hidden itself.
 */
namespace Engine.Nodes;

/// <summary>Searches go depth-first, the node itself first, and take the first hit.</summary>
public sealed partial class Node
{
    public T? Get<T>(Search where = Search.Here) where T : class
    {
        if (where == Search.Above)
        {
            for (Node? node = this; node != null; node = node.Parent)
            {
                if (node.Here<T>() is { } found)
                    return found;
            }
            return null;
        }
        return where == Search.Here ? Here<T>() : Below<T>(withHidden: where == Search.BelowWithHidden);
    }

    /// <summary>Every hit below, the node's own first.</summary>
    public List<T> GetAll<T>(Search where = Search.Below) where T : class
    {
        List<T> found = [];
        Collect(found, withHidden: where == Search.BelowWithHidden);
        return found;
    }

    /// <summary>
    /// Appends without clearing, so one list can gather from several nodes.
    /// </summary>
    public void Collect<T>(List<T> into, bool withHidden = false) where T : class
    {
        foreach (Component component in components)
        {
            if (component is T hit)
                into.Add(hit);
        }
        foreach (Node child in children)
        {
            // A skipped child takes its whole subtree with it, active nodes included.
            if (withHidden || child.active)
                child.Collect(into, withHidden);
        }
    }

    /// <summary>Follows a path such as "window/title", through hidden nodes too. "." is the node itself, ".." its parent.</summary>
    public Node? Find(string path)
    {
        Node? node = this;
        foreach (Range part in path.AsSpan().Split('/'))
        {
            ReadOnlySpan<char> step = path.AsSpan()[part];
            // Empty steps are passed over, so "/a//b" leads to the same node as "a/b".
            if (step is "" or ".")
                continue;
            // From a node without a parent, ".." gives null and ends the search.
            node = step is ".." ? node.Parent : node.Child(step);
            if (node == null)
                return null;
        }
        return node;
    }

    /// <summary>The first node of that name below, however deep.</summary>
    public Node? FindDeep(string name, bool withHidden = true)
    {
        foreach (Node child in children)
        {
            if (!withHidden && !child.active)
                continue;
            // This node's own name is not tested. A match deep under the first child wins over the
            // second child itself.
            if (child.name == name)
                return child;
            if (child.FindDeep(name, withHidden) is { } found)
                return found;
        }
        return null;
    }

    private Node? Child(ReadOnlySpan<char> name)
    {
        foreach (Node child in children)
        {
            if (name.SequenceEqual(child.name))
                return child;
        }
        return null;
    }

    private T? Here<T>() where T : class
    {
        foreach (Component component in components)
        {
            // Enabled is not asked, so disabled components are found too.
            if (component is T found)
                return found;
        }
        return null;
    }

    private T? Below<T>(bool withHidden) where T : class
    {
        if (Here<T>() is { } here)
            return here;
        foreach (Node child in children)
        {
            if ((withHidden || child.active) && child.Below<T>(withHidden) is { } found)
                return found;
        }
        return null;
    }
}
