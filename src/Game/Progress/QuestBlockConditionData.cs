namespace Game.Progress;

/// <summary>What was destroyed and praised in one stage, for the quests that count it.</summary>
public sealed class QuestBlockConditionData
{
    /// <summary>By the kind of block, then by its base id.</summary>
    public Dictionary<BlockType, Dictionary<int, DestoryCount>> mBlockData = [];
    public Dictionary<int, int> mComboData = [];
    public Dictionary<ComplimentType, int> mCeremonyData = [];
    public int mFloristDestoryCount;
    public int mWaffleDestoryCount;
}
