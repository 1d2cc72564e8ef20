namespace Engine.Drawing;

/// <summary>Gives the sprites and particles below it one common place among the widgets of their panel.</summary>
public sealed class DrawGroup : Shaded
{
    private int depth;

    public int Depth
    {
        get => depth;
        set
        {
            if (depth == value)
                return;
            depth = value;
            OrderChanged();
        }
    }
}
