namespace Shared.Rows;

public enum MarbleBoardCellType
{
    START,
    FORWARD,
    BACK,
    DICE,
    SPECIAL,
    NORMAL,
}
