namespace Shared.Tables;

/// <summary>Tables that are loaded together, in the order in which the groups are.</summary>
public enum TableGroup
{
    Configuration,
    Texts,
    Filter,
    Fonts,
    Windows,
    Stages,
    Sounds,
    Puzzle,
    Characters,
    Requirements,
    Skills,
    Quests,
    Items,
    Shop,
    Effects,
    Attendance,
    Town,
    Stories,
    Films,
    Widgets,
    Events,
    Tutorials,
    Guilds,
}
