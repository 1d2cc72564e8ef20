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

    public short GetSpecialGradeData(int stageid) =>
        Special?.mToday?.FirstOrDefault(stage => stage.id == stageid).grade ?? 0;

    public void SetSpecialGradeData(int stageid, short grade)
    {
        SpecialMission[] today = Special?.mToday ?? [];
        int at = Array.FindIndex(today, stage => stage.id == stageid);
        if (at >= 0)
            today[at].grade = grade;
    }
}
