namespace Game.Quests;

/// <summary>What was destroyed and praised in one stage, for the quests that count it.</summary>
public sealed class QuestBlockConditionData
{
    /// <summary>By the kind of block, then by its base id.</summary>
    public Dictionary<BlockType, Dictionary<int, DestoryCount>> mBlockData = [];
    public Dictionary<int, int> mComboData = [];
    public Dictionary<ComplimentType, int> mCeremonyData = [];
    public int mFloristDestoryCount;
    public int mWaffleDestoryCount;

    public void AddBlockData(int blockTableIndex, bool isAward)
    {
        if (GameTableManager.Instance.GetBlockData(blockTableIndex) is not { } block)
            return;
        if (!mBlockData.TryGetValue(KindOf(block), out Dictionary<int, DestoryCount>? counts))
            mBlockData[KindOf(block)] = counts = [];
        if (!counts.TryGetValue(block.baseID, out DestoryCount? count))
            counts[block.baseID] = count = new DestoryCount();
        if (isAward)
            count.mAwardCount++;
        else
            count.mCount++;
    }

    /// <summary>How many of the block and its variants were destroyed in play.</summary>
    public int GetBlockData(int blockIndex) => GameTableManager.Instance.GetBlockData(blockIndex) is { } block
        ? mBlockData.GetValueOrDefault(KindOf(block))?.GetValueOrDefault(block.baseID)?.mCount ?? 0
        : 0;

    public void AddCeremonys(ComplimentType type) => mCeremonyData[type] = mCeremonyData.GetValueOrDefault(type) + 1;

    private static BlockType KindOf(in BlockData block) => block.type == BlockType.Rainbow ? BlockType.Special : block.type;
}
