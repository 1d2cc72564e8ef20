namespace Game.Quests;

/// <summary>The player's quests, by what they count.</summary>
public sealed class UserQuest
{
    /// <summary>When the quests of each day are over, in server seconds.</summary>
    public long[]? mExpire;

    /// <summary>One entry for each day.</summary>
    public List<Dictionary<QuestSubType, List<QuestGroup>>> mMission = [];

    /// <summary>Quests that can be done once.</summary>
    public Dictionary<QuestSubType, List<QuestGroup>> mAchievements = [];
}
