namespace Game.Player;

// The pass that pays for medals, and the stages that bring them.
public sealed partial class UserManager
{
    /// <summary>The first stage that brings medals, as long as no settings say it.</summary>
    private const int FIRST_PASS_STAGE = 10010;

    private PlayPassInfo PlayPass => Data.mPlayPassInfo;

    public void SetPlayPassInfo(
        short[]? free, short[]? paid, short currMedal, short totalMedal,
        PlayPassStageData[]? normalStageData, PlayPassStageData[]? specialStageData)
    {
        PlayPass.mFreeReward = [.. free ?? []];
        PlayPass.mPaidReward = [.. paid ?? []];
        PlayPass.mCurrMedal = currMedal;
        PlayPass.mTotalMedal = totalMedal;
        PlayPass.mNormalStageData = [.. normalStageData ?? []];
        PlayPass.mSpecialStageData = [.. specialStageData ?? []];
        if (PlayPass.mNormalStageData.Count == 0)
            PlayPass.mNormalStageData.Add(new PlayPassStageData { id = FirstPassStage });
    }

    public short GetPlayPassCurrMedalCount() => PlayPass.mCurrMedal;
    public short GetPlayPassTotalMedalCount() => PlayPass.mTotalMedal;

    /// <summary>Gifts that were taken.</summary>
    public List<short> GetPlayPassReward(bool isFree) => isFree ? PlayPass.mFreeReward : PlayPass.mPaidReward;
    public bool IsPlayPassRewardReceived(short index, bool isFree) => GetPlayPassReward(isFree).Contains(index);
    public void AddPlayPassReceiveItem(short index, bool isFree) => AddOnce(GetPlayPassReward(isFree), index);

    /// <summary>Whether the player has this month's pass. One that he bought ends with its month.</summary>
    public bool IsOwnedPlayPassPaidItem() =>
        GetInventoryItem(ItemType.Special, GameTableManager.Instance.ContentsConf?.playpassId ?? 0) is SpecialItem pass
        && (pass.mExpire == 0 || pass.mExpire > GetCurrentServerTimeLong());

    /// <summary>How often a stage was played that the pass pays for; null for any other stage.</summary>
    public PlayPassStageData? GetPlayPassStageData(StageModeType mode, int index) => PassStages(mode)?.Find(stage => stage.id == index);

    public void SetPlayPassStageData(StageModeType mode, int index, int count)
    {
        if (index < GameTableManager.Instance.ContentsConf?.eventStart)
            return;
        if (mode is StageModeType.Normal or StageModeType.Hard)
            PlayPass.mNormalStageData = [new PlayPassStageData { id = (short)index, cnt = (short)count }];
        else if (GetPlayPassStageData(mode, index) is { } stage)
            stage.cnt = (short)count;
    }

    private static short FirstPassStage => (short)(GameTableManager.Instance.ContentsConf?.eventStart + 1 ?? FIRST_PASS_STAGE);

    private List<PlayPassStageData>? PassStages(StageModeType mode) => mode switch
    {
        StageModeType.Normal or StageModeType.Hard => PlayPass.mNormalStageData,
        StageModeType.Special => PlayPass.mSpecialStageData,
        _ => null,
    };

    private static void AddOnce(List<short> taken, short index)
    {
        if (!taken.Contains(index))
            taken.Add(index);
    }
}
