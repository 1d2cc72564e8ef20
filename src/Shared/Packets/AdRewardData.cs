namespace Shared.Packets;

/// <summary>How many adverts the player has watched today, by what they give.</summary>
public struct AdRewardData
{
    /// <summary>When the counts begin anew, in server seconds.</summary>
    public long expire;
    public short dailyQuestCnt;
    public short stageContCnt;
    public short stageBoosterCnt;
    public short stageScoreCnt;
    public short stageGoldCnt;
    public short charPieceCnt;
}
