namespace Game.Core.Extensions;

/// <summary>Sets the pictures, colours and order of sprites, mostly those of pieces.</summary>
public static class SpriteExtensions
{
    /// <summary>Colours the sprites of the direct, visible children.</summary>
    public static void SetSpriteColor(this Node? obj, Color color)
    {
        foreach (Node child in obj?.Children ?? [])
        {
            if (child.Active)
                child.Get<SpriteRenderer>()?.Tint = color;
        }
    }

    public static void SetSortingOrder(this Node? obj, int sortingOrder)
    {
        foreach (SpriteRenderer sprite in obj?.GetAll<SpriteRenderer>() ?? [])
            sprite.Order = sortingOrder;
    }

    public static void SetSortingOrder(this Renderer?[]? renderers, int sortingOrder)
    {
        for (int i = 0; i < renderers?.Length; i++)
            renderers[i]?.Order = sortingOrder;
    }

    /// <summary>Moves the renderers to an order without changing how they lie among themselves.</summary>
    public static void SetSortingOrder(this Renderer?[]? renderers, int[] orders, int sorting)
    {
        for (int i = 0; i < renderers?.Length && i < orders.Length; i++)
            renderers[i]?.Order = sorting + orders[i];
    }

    /// <summary>The highest order, at least 0.</summary>
    public static int GetMaxSortingOrder(this Renderer?[]? renderers)
    {
        int highest = 0;
        for (int i = 0; i < renderers?.Length; i++)
            highest = Math.Max(highest, renderers[i]?.Order ?? 0);
        return highest;
    }

    public static void SetSortingLayer(this Renderer?[]? renderers, Layer sortingLayerID)
    {
        for (int i = 0; i < renderers?.Length; i++)
            renderers[i]?.Layer = sortingLayerID;
    }

    public static void SetBlockSprite(this Node? obj, string? sprName) =>
        obj?.Get<SpriteRenderer>(Search.Below).SetBlockSprite(sprName);

    /// <summary>Shows the sprite of a piece by its file's name. An unknown one leaves the picture as it is.</summary>
    public static void SetBlockSprite(this SpriteRenderer? spriteRenderer, string? sprName)
    {
        string name = sprName?.Contains('.') == true ? Path.GetFileNameWithoutExtension(sprName) : sprName ?? "";
        if (spriteRenderer != null && spriteRenderer.Image != name && spriteRenderer.App.Assets.Sprite(name) != null)
            spriteRenderer.Image = name;
    }

    /// <summary>Colours every widget of a kind at or below the object, the hidden ones too.</summary>
    public static void SetChildrensColor<T>(this Node? obj, Color color) where T : Widget
    {
        foreach (T widget in obj?.GetAll<T>(Search.BelowWithHidden) ?? [])
            widget.Tint = color;
    }
}
