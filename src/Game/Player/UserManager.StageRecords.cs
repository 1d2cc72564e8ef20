namespace Game.Player;

// How well the stages were played.
public sealed partial class UserManager
{
    /// <summary>Stages lost in a row, all of them the same one.</summary>
    public int ConsDefeats { get; private set; }
    public int ConsDefeatStage { get; private set; }

    public void SetClearStage(StageCleared stageInfo) =>
        SetClearStage(new StageClearInfo { mGrade = stageInfo.grade, mIndex = stageInfo.stageId });

    /// <summary>Remembers a won stage. A worse play than before changes nothing.</summary>
    public void SetClearStage(StageClearInfo stageInfo)
    {
        if (GetClearStage(stageInfo.mIndex) is not { } known || known.mGrade < stageInfo.mGrade)
            Stages.mNormalStageClearList[stageInfo.mIndex] = stageInfo;
    }

    /// <summary>How well a stage was played; null when it hasn't been won.</summary>
    public StageClearInfo? GetClearStage(int stageID) => Stages.mNormalStageClearList.GetValueOrDefault((short)stageID);
    public Dictionary<short, StageClearInfo> GetClearStageList() => Stages.mNormalStageClearList;
    public int GetClearStageCount() => Stages.mNormalStageClearList.Count;
    public void StageListClear() => Stages.mNormalStageClearList.Clear();
    public int GetStage3Grade() => Stages.mNormalStageClearList.Values.Count(stage => stage.mGrade == 3);
    public int GetTotalStageGrade() => Stages.mNormalStageClearList.Values.Sum(stage => stage.mGrade);

    /// <summary>Counts defeats on one stage. After some of them its board gets kinder.</summary>
    public void SetConsDefeat(short result, short stage)
    {
        if (result == StageEndData.WON || stage != ConsDefeatStage)
            ConsDefeatFromServerSync(stage, count: 0);
        else
            ConsDefeats++;
    }

    public void ConsDefeatFromServerSync(short stage, short count) => (ConsDefeatStage, ConsDefeats) = (stage, count);

    /// <summary>Counts the defeats at the end of what was played without the server.</summary>
    public void ConsDefeatFromLocalSync(List<StageLocalData> stageList)
    {
        ConsDefeatFromServerSync(stage: 0, count: 0);
        for (int i = stageList.Count - 1; i >= 0 && stageList[i].stageId == stageList[^1].stageId; i--)
        {
            if (stageList[i].endData is not { } end)
                continue;
            if (end.result == StageEndData.WON)
                return;
            ConsDefeatFromServerSync(stageList[i].stageId, (short)(ConsDefeats + 1));
        }
    }
}
