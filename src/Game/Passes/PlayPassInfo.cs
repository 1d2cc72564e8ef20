namespace Game.Passes;

/// <summary>The pass that pays for medals.</summary>
public sealed class PlayPassInfo
{
    // Gifts that were taken.
    public List<short> mFreeReward = [];
    public List<short> mPaidReward = [];

    /// <summary>Medals towards the next step.</summary>
    public short mCurrMedal;
    public short mTotalMedal;

    // How often the stages were played that bring medals; null until the server tells.
    public List<PlayPassStageData>? mNormalStageData;
    public List<PlayPassStageData>? mSpecialStageData;
}
