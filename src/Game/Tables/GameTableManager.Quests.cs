namespace Game.Tables;

// Quests, gifts of the day, and the pass of the month that the server's calendar shows.
public sealed partial class GameTableManager
{
    public void LoadQuestTable()
    {
        Load(TableGroup.Quests);
        WrapperQuestTable();
    }

    public void LoadAttendanceTable()
    {
        Load(TableGroup.Attendance);
        WrapAttendanceTables();
    }

    public List<PlayPassTable>? GetPlayPassTable() => GetPlayPassTable(Month);
    public int GetNeedPlayPassMedal(int index) => GetNeedPlayPassMedal(Month, index);

    /// <summary>The step that the player's medals lead to next.</summary>
    public int GetPlayPassNextLevelIndex() => GetPlayPassNextLevelIndex(Month, UserManager.Instance.GetPlayPassTotalMedalCount());

    public long GetPlayPassEndDateOfMonth() => EndOfMonth(ServerTime);

    private static int Month => UserManager.Instance.GetCurrentServerDateTime().Month;
}
