namespace Shared.Rows;

/// <summary>What runs out in a stage.</summary>
public enum LimitType
{
    Moves,
    Time,
}
