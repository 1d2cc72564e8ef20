namespace Engine.Drawing;

/// <summary>
/// Something drawn by its own layer and order, as on the board. Below a panel it is part of a group that
/// lies where its topmost node stands among the widgets; the order then counts inside the group.
/// </summary>
public abstract class Renderer : Visual
{
    private Layer layer = Layer.Board;
    private int order;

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
}
