namespace Shared.Rows;

/// <summary>Up to which normal stage the game is open from a given time on.</summary>
public struct StageScheduleTable
{
    public int index;

    /// <summary>The last one that can be played.</summary>
    [RefersTo<NormalStageTable>] public int openStage;

    /// <summary>Server time in seconds.</summary>
    public long openTime;
}
