namespace Game.Shell;

/// <summary>Makes scene objects from templates, and hides and destroys them.</summary>
public static class SceneObjectFactory
{
    // A hidden object goes a moment later, so that whoever still works with it this frame can finish.
    private const float DESTROY_DELAY = 0.1f;

    /// <summary>A copy at the world's origin.</summary>
    public static Node? CreateObejct(Template? template) => CreateObejct(template, Vector2.Zero, 0);

    public static Node? CreateObejct(Template? template, Vector2 position, float rotation)
    {
        if (template == null)
            return null;
        Node made = template.Create();
        made.WorldPosition = position;
        made.Rotation = rotation;
        return made;
    }

    public static Node? CreateObejct(Template? template, string name)
    {
        Node? made = CreateObejct(template);
        if (made != null)
            made.Name = name;
        return made;
    }

    /// <summary>A child of the parent, in its middle and at its size.</summary>
    public static Node? CreateObejct(Template? template, Node? parentObject)
    {
        if (template == null)
            return null;
        Node made = template.Create(parentObject);
        made.Position = Vector2.Zero;
        made.Rotation = 0;
        made.Scale = Vector2.One;
        return made;
    }

    /// <summary>A copy of the template at a path; null when there is none.</summary>
    public static Node? CreateObject(string resource, bool bundle, Node? parentObject = null)
    {
        var template = ResourcesManager.LoadCache<Template>(resource, bundle);
        return parentObject == null ? CreateObejct(template) : CreateObejct(template, parentObject);
    }

    public static void DestroyObejct(Node? gameObejct) => DestroyObejct(gameObejct, DESTROY_DELAY);

    public static void DestroyObejct(Node? gameObejct, float seconds, bool hide = true)
    {
        if (gameObejct.Live is not { } node)
            return;
        if (hide)
            node.Active = false;
        node.Destroy(Math.Max(0, seconds));
    }
}
