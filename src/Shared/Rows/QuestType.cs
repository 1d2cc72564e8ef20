namespace Shared.Rows;

public enum QuestType
{
    Daily,
    Once,
    MAX,
}
