namespace Shared.Rows;

/// <summary>What a piece is in principle.</summary>
public enum BlockType
{
    Empty,
    Normal,
    Special,
    Rainbow,
    Obstacle,
    Partition,
    Hole,
}
