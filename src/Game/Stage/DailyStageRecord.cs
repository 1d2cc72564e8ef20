namespace Game.Stage;

/// <summary>The stages of the day, and how well the player was in them.</summary>
public static class DailyStageRecord
{
    extension(UserManager user)
    {
        private UserSpecialMissionStage? Special => user.mUserData?.mStage.mSpecialStageInfo;

        public void SetSpecialMissionStage(long expire, SpecialMission[]? today, SpecialMission[]? tomorrow) =>
            user.SetSpecialMissionStage(new UserSpecialMissionStage { mExpire = expire, mToday = today, mTomorrow = tomorrow });

        public void SetSpecialMissionStage(UserSpecialMissionStage info) => user.Data.mStage.mSpecialStageInfo = info;

        public bool SpecialMissionExpire() => user.Special is not { } known || user.GetCurrentServerTimeLong() > known.mExpire;

        /// <summary>Fetches the stages when those of today aren't known. The callback runs in any case.</summary>
        public void RequestSpecialStageData(Action<RSCallBackData> responseCallback)
        {
            if (user.SpecialMissionExpire())
                WebManager.Instance.RequestSpecialMissionAllSend(responseCallback);
            else
                responseCallback(new RSCallBackData(code: 0, success: true));
        }

        /// <summary>Hands over the day of the year, the end of the day and its stages, once; an end of 0 when there are none.</summary>
        public void GetSpecialStageData(Action<short, long, SpecialMission[]?> callBack)
        {
            short day = user.GetDayOfYear();
            if (user.Special is not { } known)
            {
                callBack(0, 0, null);
                return;
            }
            long late = user.GetCurrentServerTimeLong() - known.mExpire;
            if (late <= 0)
                callBack(day, known.mExpire, known.mToday);
            else if (late < TimeSpan.SecondsPerDay)
                callBack(day, known.mExpire + TimeSpan.SecondsPerDay, known.mTomorrow);
            else
                WebManager.Instance.RequestSpecialMissionAllSend(reply => callBack(
                    day, reply.success ? user.Special?.mExpire ?? 0 : 0, reply.success ? user.Special?.mToday : null));
        }

        /// <summary>Those of this day, also when it has begun since the server told of them.</summary>
        private SpecialMission[] SpecialNow => user.Special is not { } known ? []
            : (user.GetCurrentServerTimeLong() <= known.mExpire ? known.mToday : known.mTomorrow) ?? [];

        public bool HasSpecialStages => user.SpecialNow.Length > 0;

        public short GetSpecialGradeData(int stageid) => user.SpecialNow.FirstOrDefault(stage => stage.id == stageid).grade;

        public void SetSpecialGradeData(int stageid, short grade)
        {
            SpecialMission[] today = user.SpecialNow;
            int at = Array.FindIndex(today, stage => stage.id == stageid);
            if (at >= 0)
                today[at].grade = grade;
        }
    }

    [Hears]
    private static void Hear(RSUserLobbyPacketBody lobby) =>
        UserManager.Instance.SetSpecialMissionStage(lobby.smExpire, lobby.smToday, lobby.smTomorrow);
}
