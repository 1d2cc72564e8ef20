namespace Game.Passes;

/// <summary>How far the player is in the pass that pays for medals, and which stages bring them.</summary>
public static class PlayPassRecord
{
    /// <summary>The first stage that brings medals, as long as no settings say it.</summary>
    private const int FIRST_PASS_STAGE = 10010;

    extension(UserManager user)
    {
        private PlayPassInfo Pass => user.Data.mPlayPassInfo;

        public void SetPlayPassInfo(
            short[]? free, short[]? paid, short currMedal, short totalMedal,
            PlayPassStageData[]? normalStageData, PlayPassStageData[]? specialStageData)
        {
            PlayPassInfo pass = user.Pass;
            pass.mFreeReward = [.. free ?? []];
            pass.mPaidReward = [.. paid ?? []];
            pass.mCurrMedal = currMedal;
            pass.mTotalMedal = totalMedal;
            pass.mNormalStageData = [.. normalStageData ?? []];
            pass.mSpecialStageData = [.. specialStageData ?? []];
            if (pass.mNormalStageData.Count == 0)
                pass.mNormalStageData.Add(new PlayPassStageData { id = FirstPassStage });
        }

        public short GetPlayPassCurrMedalCount() => user.Pass.mCurrMedal;
        public short GetPlayPassTotalMedalCount() => user.Pass.mTotalMedal;

        /// <summary>Gifts that were taken.</summary>
        public List<short> GetPlayPassReward(bool isFree) => isFree ? user.Pass.mFreeReward : user.Pass.mPaidReward;
        public bool IsPlayPassRewardReceived(short index, bool isFree) => user.GetPlayPassReward(isFree).Contains(index);
        public void AddPlayPassReceiveItem(short index, bool isFree) => user.GetPlayPassReward(isFree).AddOnce(index);

        /// <summary>Whether the player has this month's pass. One that he bought ends with its month.</summary>
        public bool IsOwnedPlayPassPaidItem() =>
            user.GetInventoryItem(ItemType.Special, GameTableManager.Instance.ContentsConf?.playpassId ?? 0) is SpecialItem pass
            && (pass.mExpire == 0 || pass.mExpire > user.GetCurrentServerTimeLong());

        /// <summary>How often a stage was played that the pass pays for; null for any other stage.</summary>
        public PlayPassStageData? GetPlayPassStageData(StageModeType mode, int index) => user.PassStages(mode)?.Find(stage => stage.id == index);

        public void SetPlayPassStageData(StageModeType mode, int index, int count)
        {
            if (index < GameTableManager.Instance.ContentsConf?.eventStart)
                return;
            if (mode is StageModeType.Normal or StageModeType.Hard)
                user.Pass.mNormalStageData = [new PlayPassStageData { id = (short)index, cnt = (short)count }];
            else if (user.GetPlayPassStageData(mode, index) is { } stage)
                stage.cnt = (short)count;
        }

        private List<PlayPassStageData>? PassStages(StageModeType mode) => mode switch
        {
            StageModeType.Normal or StageModeType.Hard => user.Pass.mNormalStageData,
            StageModeType.Special => user.Pass.mSpecialStageData,
            _ => null,
        };
    }

    extension(GameTableManager tables)
    {
        /// <summary>The step that the player's medals lead to next.</summary>
        public int GetPlayPassNextLevelIndex() =>
            tables.GetPlayPassNextLevelIndex(ServerClock.Time.Month, UserManager.Instance.GetPlayPassTotalMedalCount());
    }

    private static short FirstPassStage => (short)(GameTableManager.Instance.ContentsConf?.eventStart + 1 ?? FIRST_PASS_STAGE);

    internal static void AddOnce(this List<short> taken, short index)
    {
        if (!taken.Contains(index))
            taken.Add(index);
    }
}
