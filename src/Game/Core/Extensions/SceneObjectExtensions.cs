namespace Game.Core.Extensions;

/// <summary>Shows, finds and marks objects of the scene. A missing object is passed over.</summary>
public static class SceneObjectExtensions
{
    public static void SetActiveSelf(this Node? obj, bool active)
    {
        if (obj != null)
            obj.Active = active;
    }

    public static void SetLayer(this Node? obj, string? layerName, bool recursively = false)
    {
        if (obj != null && !layerName.IsNullOrEmpty())
            obj.SetLayer(App.Current.Service<Channels>().Of(layerName), recursively);
    }

    public static void SetLayer(this Node? obj, int layer, bool recursively = false)
    {
        if (recursively)
            obj.SetLayerRecursively(layer);
        else if (obj != null)
            obj.Channel = layer;
    }

    public static void SetLayerRecursively(this Node? node, int layer)
    {
        if (node == null)
            return;
        node.Channel = layer;
        foreach (Node child in node.Children)
            child.SetLayerRecursively(layer);
    }

    /// <summary>Sets the layer only of objects that carry the component.</summary>
    public static void SetComponentLayer<T>(this Node? obj, int layer) where T : Component
    {
        if (obj is not { Active: true })
            return;
        foreach (T component in obj.GetAll<T>())
            component.Node.Channel = layer;
    }

    /// <summary>The root of that name in a scene.</summary>
    public static Node? FindRootObject(this Node? scene, string name) => scene.FindChildTransform(name, recursively: false);

    public static Node? FindChildObject(this Node? obj, string name, bool recursively = true) =>
        obj.FindChildTransform(name, recursively);

    /// <summary>The child of that name or path, hidden or not. Direct children go before deeper ones.</summary>
    public static Node? FindChildTransform(this Node? node, string name, bool recursively = true) =>
        recursively ? node?.FindChildRecursively(name) : node?.Find(name);

    public static Node? FindChildRecursively(this Node node, string name)
    {
        if (node.Find(name) is { } found)
            return found;
        foreach (Node child in node.Children)
        {
            if (child.FindChildRecursively(name) is { } deeper)
                return deeper;
        }
        return null;
    }

    /// <summary>Unlike <see cref="FindChildObject"/>, looks at direct children only unless told otherwise.</summary>
    public static T? FindChildComponent<T>(this Node? obj, string name, bool recursively = false) where T : class =>
        obj.FindChildObject(name, recursively)?.Get<T>();

    public static void SetActiveChild(this Node? node, bool active, string excludeName)
    {
        foreach (Node child in node?.Children.ToArray() ?? [])
        {
            if (!child.Name.Contains(excludeName))
                child.Active = active;
        }
    }

    /// <summary>Shows or hides the first child whose name contains the text.</summary>
    public static void SetActiveChildWithName(this Node? node, bool active, string childName) =>
        node?.Children.FirstOrDefault(child => child.Name.Contains(childName)).SetActiveSelf(active);

    /// <summary>Shows one of the objects, or none when the index lies outside.</summary>
    public static void ShowGroupArrayObject(this Node?[]? objects, int index)
    {
        for (int i = 0; i < objects?.Length; i++)
            objects[i].SetActiveSelf(i == index);
    }

    /// <summary>Calls every visible component at or below the object that takes part; there may be none.</summary>
    public static void BroadcastDontReceiverMessage<T>(this Node? obj, Action<T> message) where T : class
    {
        if (obj is not { Active: true })
            return;
        foreach (T receiver in obj.GetAll<T>())
            message(receiver);
    }
}
