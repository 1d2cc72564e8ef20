namespace Engine.Drawing;

/// <summary>Gives the sprites and particles below it one common place among the widgets of their panel.</summary>
public sealed class DrawGroup : Shaded
{
    public int Depth
    {
        get;
        set => SetOrder(ref field, value);
    }
}
