namespace Shared.Rows;

/// <summary>The special stages of one day of the year.</summary>
public struct SpecialSchedule
{
    /// <summary>Day of the year, from 1.</summary>
    public int index;

    /// <summary>Three for the day.</summary>
    [RefersTo<SpecialStageTable>] public int[]? specialStage;
}
