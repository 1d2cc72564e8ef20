namespace Shared.Rows;

/// <summary>What a field of the marble board does: sends the figure on or back, gives dice, or only what lies on it.</summary>
public enum MarbleBoardCellType
{
    START,
    FORWARD,
    BACK,
    DICE,
    SPECIAL,
    NORMAL,
}
