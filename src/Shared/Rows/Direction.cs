namespace Shared.Rows;

/// <summary>A side of the stage on which stories are told.</summary>
public enum Direction
{
    None = -1,
    Left,
    Right,
}
