namespace Shared.Rows;

/// <summary>Whether a task comes back on another day.</summary>
public enum QuestType
{
    Daily,
    Once,
    MAX,
}
