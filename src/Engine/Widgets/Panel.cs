using System.Numerics;
using Engine.Drawing;

namespace Engine.Widgets;

/// <summary>Sorts, fades and clips the widgets below it as one.</summary>
public class Panel : Shaded
{
    private Layer layer = Layer.Inherited;
    private int order;
    private bool clips;
    private Rect clip;
    private Vector2 clipOffset;
    private Vector2 softness;

    public Layer Layer
    {
        get => layer;
        set
        {
            if (layer == value)
                return;
            layer = value;
            OrderChanged();
        }
    }

    /// <summary>Panels of a layer lie on each other in this order; equal ones as in the tree.</summary>
    public int Order
    {
        get => order;
        set
        {
            if (order == value)
                return;
            order = value;
            OrderChanged();
        }
    }

    public float Alpha
    {
        get => OwnAlpha;
        set
        {
            if (OwnAlpha == value)
                return;
            OwnAlpha = value;
            LooksChanged();
        }
    }

    /// <summary>Whether what reaches over <see cref="Clip"/> is cut off, for eye and finger.</summary>
    public bool Clips
    {
        get => clips;
        set => Set(ref clips, value);
    }

    /// <summary>The visible part in the panel's own space, before <see cref="ClipOffset"/>. Setting it turns clipping on.</summary>
    public Rect Clip
    {
        get => clip;
        set
        {
            Set(ref clip, value);
            Clips = true;
        }
    }

    /// <summary>Scrolling moves the panel one way and its window the other.</summary>
    public Vector2 ClipOffset
    {
        get => clipOffset;
        set => Set(ref clipOffset, value);
    }

    /// <summary>How far inside the edges things begin to fade out.</summary>
    public Vector2 Softness
    {
        get => softness;
        set => Set(ref softness, value);
    }

    /// <summary>The visible part in the panel's own space.</summary>
    public Rect ClipArea => clip.Moved(clipOffset);

    /// <summary>The clipping panel around this one, if any.</summary>
    internal Panel? Outer { get; set; }
    internal ClipBox ClipNow { get; set; }
    internal int ClipStamp { get; set; }

    /// <summary>Whether a point of the world is cut away by this panel or one around it.</summary>
    public bool Hides(Vector2 world)
    {
        DrawOrder.Refresh();
        for (Panel? panel = this; panel != null; panel = panel.Outer)
        {
            if (panel.clips && !panel.ClipArea.Contains(panel.Node.ToLocal(world)))
                return true;
        }
        return false;
    }

    private void Set<T>(ref T field, T value) where T : IEquatable<T>
    {
        if (field.Equals(value))
            return;
        field = value;
        LooksChanged();
    }
}
