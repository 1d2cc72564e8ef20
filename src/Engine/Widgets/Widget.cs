using System.Numerics;

namespace Engine.Widgets;

/// <summary>A rectangle of the interface with a size and a place among the widgets of its panel.</summary>
public abstract class Widget : Visual
{
    private Vector2? size;
    private Vector2? pivot;

    /// <summary>The size is right whenever it is read: what is out of date is laid out first.</summary>
    public virtual Vector2 Size
    {
        get => size ?? RestSize;
        set
        {
            if (size == value)
                return;
            size = value;
            OnResized();
        }
    }

    public float Width
    {
        get => Size.X;
        set => Size = new Vector2(value, Size.Y);
    }

    public float Height
    {
        get => Size.Y;
        set => Size = new Vector2(Size.X, value);
    }

    /// <summary>The point that lies on the node, as a share of the size: (0, 0) is bottom left.</summary>
    public Vector2 Pivot
    {
        get => pivot ?? RestPivot;
        set
        {
            if (pivot == value)
                return;
            pivot = value;
            OnResized();
        }
    }

    /// <summary>Higher widgets of a panel cover lower ones; equal ones lie as in the tree.</summary>
    public int Depth
    {
        get;
        set => SetOrder(ref field, value);
    }

    /// <summary>The rectangle in the node's own space.</summary>
    public Rect Box
    {
        get
        {
            Vector2 now = Size;
            Vector2 at = Pivot * now;
            return new Rect(-at.X, -at.Y, now.X, now.Y);
        }
    }

    /// <summary>The rectangle in another node's space. It also holds while a window opens from nothing.</summary>
    public Rect Bounds(Node relativeTo) => Box.Through(Node.MatrixTo(relativeTo));

    protected internal override bool IsDerived(string member) => member switch
    {
        nameof(Width) or nameof(Height) => true,
        nameof(Size) => size == null,
        nameof(Pivot) => pivot == null,
        _ => base.IsDerived(member),
    };

    /// <summary>The size until another is set.</summary>
    protected virtual Vector2 RestSize => Vector2.Zero;

    /// <summary>The pivot until another is set.</summary>
    protected virtual Vector2 RestPivot => new(0.5f, 0.5f);

    protected virtual void OnResized() => Redraw();
}
