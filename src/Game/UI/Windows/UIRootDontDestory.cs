namespace Game.UI.Windows;

/// <summary>Holds all windows and their view, from scene to scene. What lies below lives in real time.</summary>
public sealed class UIRootDontDestory : Component
{
    public static Node? GetTransform() => App.Current.First<UIRootDontDestory>()?.Node;
    public static float GetScale() => GetTransform()?.Scale.X ?? 1;
    public static View? GetUIMainCamera() => GetTransform()?.Get<View>(Search.BelowWithHidden);

    internal static UIRootDontDestory GetOrCreate()
    {
        App app = App.Current;
        if (app.First<UIRootDontDestory>() is { } root)
            return root;
        var node = new Node("UIRoot", app.Root) { Kept = true, Clock = Clock.Ui };
        new Node("camera", node).Add<View>();
        return node.Add<UIRootDontDestory>();
    }
}
