namespace Shared.Rows;

/// <summary>A task of the season, which earns pieces of its picture.</summary>
public sealed class EventSeasonQuestTable : QuestTable;
