namespace Engine.Drawing;

/// <summary>The layers of the picture, from the bottom. A panel without one of its own takes the layer above it in the tree.</summary>
public enum Layer
{
    Inherited = -1,
    Board,
    Default,
    Back,
    Middle,
    Top,
}
