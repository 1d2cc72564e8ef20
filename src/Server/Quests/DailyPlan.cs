using Server.Contents;

namespace Server.Quests;

/// <summary>The quests of a weekday.</summary>
public sealed class DailyPlan : IWorldRow
{
    public static string File => "daily_quests.csv";

    /// <summary>0 is Sunday.</summary>
    public int weekday;

    /// <summary>What that day asks for.</summary>
    [RefersTo<QuestTable>] public int[]? quests;
}
