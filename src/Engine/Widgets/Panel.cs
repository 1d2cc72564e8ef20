using System.Numerics;

namespace Engine.Widgets;

/// <summary>Sorts, fades and clips the widgets below it as one.</summary>
public class Panel : Shaded, IFaded
{
    public Layer Layer
    {
        get;
        set => SetOrder(ref field, value);
    } = Layer.Inherited;

    /// <summary>Panels of a layer lie on each other in this order; equal ones as in the tree.</summary>
    public int Order
    {
        get;
        set => SetOrder(ref field, value);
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
        get;
        set => SetLooks(ref field, value);
    }

    /// <summary>The visible part in the panel's own space, before <see cref="ClipOffset"/>. Setting it turns clipping on.</summary>
    public Rect Clip
    {
        get;
        set
        {
            SetLooks(ref field, value);
            Clips = true;
        }
    }

    /// <summary>Scrolling moves the panel one way and its window the other.</summary>
    public Vector2 ClipOffset
    {
        get;
        set => SetLooks(ref field, value);
    }

    /// <summary>How far inside the edges things begin to fade out.</summary>
    public Vector2 Softness
    {
        get;
        set => SetLooks(ref field, value);
    }

    /// <summary>The visible part in the panel's own space.</summary>
    public Rect ClipArea => Clip.Moved(ClipOffset);

    /// <summary>The clipping panel around this one, if any.</summary>
    internal Panel? Outer { get; set; }
    internal ClipBox ClipNow { get; set; }
    internal int ClipStamp { get; set; }

    protected internal override bool IsDerived(string member) => (member == nameof(Clip) && !Clips) || base.IsDerived(member);

    /// <summary>Whether a point of the world is cut away by this panel or one around it.</summary>
    public bool Hides(Vector2 world)
    {
        DrawOrder.Refresh();
        for (Panel? panel = this; panel != null; panel = panel.Outer)
        {
            if (panel.Clips && !panel.ClipArea.Contains(panel.Node.ToLocal(world)))
                return true;
        }
        return false;
    }
}
