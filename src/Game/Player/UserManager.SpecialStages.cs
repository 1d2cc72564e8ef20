namespace Game.Player;

// The stages of the day.
public sealed partial class UserManager
{
    private const long DAY = 86400;

    private UserSpecialMissionStage? Special => mUserData?.mStage.mSpecialStageInfo;

    public void SetSpecialMissionStage(long expire, SpecialMission[]? today, SpecialMission[]? tomorrow) =>
        SetSpecialMissionStage(new UserSpecialMissionStage { mExpire = expire, mToday = today, mTomorrow = tomorrow });

    public void SetSpecialMissionStage(UserSpecialMissionStage info) => Stages.mSpecialStageInfo = info;

    public bool SpecialMissionExpire() => Special == null || GetCurrentServerTimeLong() > Special.mExpire;

    /// <summary>Fetches the stages when those of today aren't known. The callback runs in any case.</summary>
    public void RequestSpecialStageData(Action<RSCallBackData> responseCallback)
    {
        if (SpecialMissionExpire())
            WebManager.Instance.RequestSpecialMissionAllSend(responseCallback);
        else
            responseCallback(new RSCallBackData(code: 0, success: true));
    }

    /// <summary>Hands over the day of the year, the end of the day and its stages, once; an end of 0 when there are none.</summary>
    public void GetSpecialStageData(Action<short, long, SpecialMission[]?> callBack)
    {
        short day = GetDayOfYear();
        if (Special is not { } known)
        {
            callBack(0, 0, null);
            return;
        }
        long late = GetCurrentServerTimeLong() - known.mExpire;
        if (late <= 0)
            callBack(day, known.mExpire, known.mToday);
        else if (late < DAY)
            callBack(day, known.mExpire + DAY, known.mTomorrow);
        else
            WebManager.Instance.RequestSpecialMissionAllSend(reply => callBack(
                day, reply.success ? Special?.mExpire ?? 0 : 0, reply.success ? Special?.mToday : null));
    }

    /// <summary>Those of this day, also when it has begun since the server told of them.</summary>
    private SpecialMission[] SpecialNow => Special is not { } known ? []
        : (GetCurrentServerTimeLong() <= known.mExpire ? known.mToday : known.mTomorrow) ?? [];

    public bool HasSpecialStages => SpecialNow.Length > 0;

    public short GetSpecialGradeData(int stageid) => SpecialNow.FirstOrDefault(stage => stage.id == stageid).grade;

    public void SetSpecialGradeData(int stageid, short grade)
    {
        SpecialMission[] today = SpecialNow;
        int at = Array.FindIndex(today, stage => stage.id == stageid);
        if (at >= 0)
            today[at].grade = grade;
    }
}
