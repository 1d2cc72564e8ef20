namespace Engine.Drawing;

/// <summary>
/// Something drawn by its own layer and order, as on the board. Below a panel it is part of a group that
/// lies where its topmost node stands among the widgets; the order then counts inside the group.
/// </summary>
public abstract class Renderer : Visual
{
    public Layer Layer
    {
        get;
        set => SetOrder(ref field, value);
    } = Layer.Board;

    public int Order
    {
        get;
        set => SetOrder(ref field, value);
    }
}
