namespace Game.Core.Extensions;

/// <summary>Finds, adds, removes and copies components.</summary>
public static class ComponentExtensions
{
    public static void SetActiveSelf(this Component? component, bool active) => component.Live?.Node.SetActiveSelf(active);

    public static T GetOrAddComponent<T>(this Node obj) where T : Component, new() => obj.Get<T>() ?? obj.Add<T>();

    public static bool RemoveComponent<T>(this Node obj) where T : Component => obj.RemoveComponent(obj.Get<T>());

    public static bool RemoveComponent(this Node obj, Component? component)
    {
        component?.Node.Remove(component);
        return component != null;
    }

    /// <summary>Removes the first one at or below the object.</summary>
    public static bool RemoveComponentInChildren<T>(this Node obj) where T : Component =>
        obj.RemoveComponent(obj.Get<T>(Search.Below));

    /// <summary>Destroys every object at or below this one that carries the component.</summary>
    public static void DestroyIncludeChildren<T>(this Node? obj) where T : Component
    {
        foreach (T component in obj.Live?.GetAll<T>() ?? [])
            component.Node.Destroy();
    }

    public static T CopyComponent<T>(this T original, Node destination) where T : Component => original.CopyTo(destination);
}
