namespace Game.Stage.Result;

/// <summary>What follows for the player from a stage that the server has settled.</summary>
internal static class StageProgress
{
    /// <summary>The first stages are milestones of a new player.</summary>
    private const int LAST_MILESTONE = 23;
    private const int TUTORIAL_END = 5;

    private static UserManager User => UserManager.Instance;
    private static QuestManager Quests => QuestManager.Instance;

    /// <param name="newStars">Stars that weren't earned there before.</param>
    public static void Win(RQStageEndPacketBody report, short grade, int newStars, bool isFirst)
    {
        StageModeType mode = (StageModeType)report.mode;
        if (mode is StageModeType.Normal or StageModeType.Hard)
        {
            // Both roads share their stars.
            User.SetClearStage(new StageClearInfo { mIndex = report.stageId, mGrade = grade });
            User.SetBestStageIndex(mode, report.stageId);
            User.SetPlayPassStageData(mode, report.stageId, 0);
        }
        Quests.UpdateBlockQuest();
        Quests.UpdateQuest(QuestSubType.UseSkill, report.skillUsedCnt, 0);
        Quests.UpdatClearStarQuest(grade, newStars);
        for (int i = 0; i < report.ceremonys.Length; i++)
            Quests.UpdateQuest(QuestSubType.Ceremony, report.ceremonysCnt[i], report.ceremonys[i]);
        CountMode(mode, report, grade, isFirst);
    }

    /// <summary>The pass pays less for a stage that took several tries.</summary>
    public static void Lose(StageModeType mode, short stage)
    {
        if (User.GetPlayPassStageData(mode, stage) is { } plays)
            User.SetPlayPassStageData(mode, stage, plays.cnt + 1);
    }

    private static void CountMode(StageModeType mode, RQStageEndPacketBody report, short grade, bool isFirst)
    {
        short number = User.ConvertStageNum(report.stageId);
        switch (mode)
        {
            case StageModeType.Normal:
                Quests.UpdateQuest(QuestSubType.StageClear, 1, number);
                if (isFirst)
                    SendMilestone(number);
                break;
            case StageModeType.Hard when isFirst:
                if (number == 1)
                    AttributionManager.Instance.SendEvent("hardstage1");
                Quests.UpdateQuest(QuestSubType.hardstage, 1, 0);
                break;
            case StageModeType.Mission when grade == StagePay.ALL_STARS:
                LobbyBGManager.Instance.OnCompleteSubMission();
                break;
            case StageModeType.Mission:
                LobbyBGManager.Instance.OnProgressSubMission(grade);
                break;
            case StageModeType.Special:
                if (User.GetSpecialGradeData(report.stageId) < grade)
                    User.SetSpecialGradeData(report.stageId, grade);
                InstallTrackerManager.Instance.SendEvent("special_mission", isSendOnce: false);
                break;
            case StageModeType.Challenge:
                if (User.GetChallengeStage() == 1)
                    AttributionManager.Instance.SendEvent("challenge1");
                User.SetNextChalleng();
                Quests.UpdateQuest(QuestSubType.challenge, 1, 0);
                break;
            case StageModeType.Raid:
                Quests.UpdateQuest(QuestSubType.CoopMissionPlay, 1, 0);
                Quests.UpdateQuest(QuestSubType.SeasonContribution, report.totalDmg, 0);
                break;
        }
    }

    private static void SendMilestone(short number)
    {
        if (number <= LAST_MILESTONE)
            AttributionManager.Instance.SendEvent($"stage{number}");
        if (number == TUTORIAL_END)
            AttributionManager.Instance.SendEvent("complete_TutorialStep5");
    }
}
