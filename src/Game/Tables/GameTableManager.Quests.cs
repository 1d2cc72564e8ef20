namespace Game.Tables;

// Quests, gifts of the day, and the pass of the month that the server's calendar shows.
public sealed partial class GameTableManager
{
    public void LoadQuestTable()
    {
        Load(TableGroup.Quests);
        WrapperQuestTable();
        QuestManager.Instance.MakeAchievementsData();
    }

    public void LoadAttendanceTable()
    {
        Load(TableGroup.Attendance);
        WrapAttendanceTables();
    }

    public List<PlayPassTable>? GetPlayPassTable() => GetPlayPassTable(Month);
    public int GetNeedPlayPassMedal(int index) => GetNeedPlayPassMedal(Month, index);
    public long GetPlayPassEndDateOfMonth() => EndOfMonth(ServerTime);

    private static int Month => ServerClock.Time.Month;
}
