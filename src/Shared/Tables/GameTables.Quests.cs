namespace Shared.Tables;

// Gifts of the day, passes and quests.
public partial class GameTables
{
    private const int DAYS_OF_WEEK = 7;

    /// <summary>The gifts of each day by calendar, week and day of the week, from 1.</summary>
    public Dictionary<int, Dictionary<int, Dictionary<int, AttendanceTable>>> mAttendanceTable { get => field ??= SortGifts(); private set; }

    public List<AttendancePresentTable> mPresentWrappingTable
    {
        get => field ??= [.. Rows<AttendancePresentTable>().OrderBy(row => row.index)];
        private set;
    }

    /// <summary>The steps of the pass of each month.</summary>
    public Dictionary<int, List<PlayPassTable>> mPlayPassTable { get => field ??= Group(Rows<PlayPassTable>(), row => (int)row.month); private set; }

    public Dictionary<int, QuestTable> mMissions { get => field ??= FindQuests(isForOnce: false); private set; }
    public Dictionary<int, QuestTable> mAchievements { get => field ??= FindQuests(isForOnce: true); private set; }

    public Dictionary<QuestSubType, List<QuestTable>> mAchievementDic
    {
        get => field ??= Group(mAchievements.Values.OrderBy(row => row.index), row => row.subType);
        private set;
    }

    /// <summary>The last stage that a quest asks for.</summary>
    public int mLastAchievementStageClear => mAchievementDic.GetValueOrDefault(QuestSubType.StageClear)?.Max(row => row.target) ?? 0;

    public void WrapAttendanceTables()
    {
        SetAttendanceTable();
        AttendancePresentTableWrapping();
        SetPlayPassTable();
    }

    public void SetAttendanceTable() => mAttendanceTable = null!;
    public void AttendancePresentTableWrapping() => mPresentWrappingTable = null!;
    public void SetPlayPassTable() => mPlayPassTable = null!;
    public void WrapperQuestTable() => (mMissions, mAchievements, mAchievementDic) = (null!, null!, null!);

    public Dictionary<int, AttendanceTable>? GetDicAttendanceWeek(int attendance, int week) =>
        mAttendanceTable.GetValueOrDefault(attendance)?.GetValueOrDefault(week);

    public List<AttendancePresentTable> GetAttendancePresentTable() => mPresentWrappingTable;

    public List<PlayPassTable>? GetPlayPassTable(int month) => mPlayPassTable.GetValueOrDefault(month);

    public int GetPlayPassLevel(int index) => FindNullableData<PlayPassTable>(index)?.level ?? 0;

    /// <summary>All medals that it takes to reach a step.</summary>
    public int GetNeedPlayPassMedal(int month, int index) =>
        (GetPlayPassTable(month) ?? []).TakeWhile(row => row.index <= index).Sum(row => row.medal);

    /// <summary>The step that comes next for so many medals, the last one when all are reached; 0 without a pass.</summary>
    public int GetPlayPassNextLevelIndex(int month, int medals)
    {
        int index = 0;
        foreach (PlayPassTable row in GetPlayPassTable(month) ?? [])
        {
            index = row.index;
            medals -= row.medal;
            if (medals < 0)
                break;
        }
        return index;
    }

    /// <summary>The moment at which the month of another one ends.</summary>
    public static long EndOfMonth(long time)
    {
        DateTimeOffset now = DateTimeOffset.FromUnixTimeSeconds(time);
        return new DateTimeOffset(now.Year, now.Month, 1, 0, 0, 0, TimeSpan.Zero).AddMonths(1).ToUnixTimeSeconds();
    }

    public Dictionary<int, QuestTable>? GetQuestTable(QuestType type) => type switch
    {
        QuestType.Daily => mMissions,
        QuestType.Once => mAchievements,
        _ => null,
    };

    /// <summary>The quests for once that count a thing, all of them or those for one target.</summary>
    public List<QuestTable>? GetOnceQuestTablebySubType(QuestSubType questSubType, int target = 0) =>
        mAchievementDic.GetValueOrDefault(questSubType) is { } quests && target != 0
            ? quests.FindAll(quest => quest.target == target)
            : mAchievementDic.GetValueOrDefault(questSubType);

    public int GetLastAchievementStageClear() => mLastAchievementStageClear;

    private Dictionary<int, Dictionary<int, Dictionary<int, AttendanceTable>>> SortGifts()
    {
        Dictionary<int, Dictionary<int, Dictionary<int, AttendanceTable>>> calendars = [];
        foreach (AttendanceTable row in Rows<AttendanceTable>())
        {
            if (!calendars.TryGetValue(row.attendanceNum, out var weeks))
                calendars[row.attendanceNum] = weeks = [];
            TableOf(weeks, row.week).TryAdd(DayOfWeek(row.day), row);
        }
        return calendars;
    }

    private Dictionary<int, QuestTable> FindQuests(bool isForOnce)
    {
        Dictionary<int, QuestTable> quests = [];
        foreach (QuestTable row in Rows<QuestTable>())
        {
            if (row.type == QuestType.Once == isForOnce)
                quests[row.index] = row;
        }
        return quests;
    }

    /// <summary>From 1 to 7, whatever week the day is in.</summary>
    private static int DayOfWeek(int day) => day % DAYS_OF_WEEK is not 0 and var left ? left : DAYS_OF_WEEK;
}
