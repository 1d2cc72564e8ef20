namespace Shared.Rows;

/// <summary>The layers of one cell from bottom to top, then the walls on its edges.</summary>
public enum TileLayer
{
    Lowest,
    Lower,
    Center,
    Upper,
    Row,
    Column,
    All,
}
