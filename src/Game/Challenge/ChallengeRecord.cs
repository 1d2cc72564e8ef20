namespace Game.Challenge;

/// <summary>How the player stands in the season's challenge.</summary>
public static class ChallengeRecord
{
    private static KnownSeason Season => KnownSeason.Instance;

    extension(UserManager user)
    {
        /// <summary>The stage's own number. A challenge is counted by its place in the season's list.</summary>
        public short GetStageIndex(StageModeType mode, short selected) => mode == StageModeType.Challenge
            ? (short)GameTableManager.Instance.GetChallengeStageIndex(user.GetChallengeInfo()?.challengeIdx ?? 0, selected)
            : selected;

        public RSChallengeLobbyPacketBody? GetChallengeInfo() => Season.Info;

        public void SetChallengeInfo(RSChallengeLobbyPacketBody info)
        {
            Season.Info = info;
            user.Data.mStage.mClearBestChallenge = info.finalStep;
            user.HearChallengeRank(info.lastRank);
            user.Data.mStage.mSeasonChallenge = info.season;
        }

        /// <summary>A step was won.</summary>
        public void SetNextChalleng()
        {
            if (Season.Info == null)
                return;
            Season.Info.finalStep++;
            user.Data.mStage.mClearBestChallenge++;
        }

        public short GetChallengeStep() => user.mUserData?.mStage.mClearBestChallenge ?? 0;
        public void SetChallengeStep(short step) => user.Data.mStage.mClearBestChallenge = step;

        /// <summary>The step to play, from 1.</summary>
        public int GetChallengeStage() => user.mUserData == null ? 0 : user.GetChallengeStep() + 1;

        /// <summary>Whether no step is left until the new season.</summary>
        public bool IsChallengeClimbed => user.GetChallengeStage() > UserManager.GetMaxChallengeStep()
            && user.GetChallengeSeason() >= user.GetCurrentServerTimeLong();

        /// <summary>The step to play as players read it: whoever has won all stands on the last.</summary>
        public int GetShownChallengeStage() => Math.Min(user.GetChallengeStage(), UserManager.GetMaxChallengeStep());
        public long GetChallengeSeason() => user.mUserData?.mStage.mSeasonChallenge ?? 0;
        public void SetChallengeSeason(long season) => user.Data.mStage.mSeasonChallenge = season;

        /// <summary>Whether the season has ended that the game knows of: a win on its hill doesn't count any more.</summary>
        public bool IsChallengeOver => user.GetCurrentServerTimeLong() >= user.GetChallengeSeason();

        /// <summary>The place in last season's ranking; above 0 its prize waits.</summary>
        public int GetChallengeLastRank() => user.mUserData?.mStage.mLastRankChallenge ?? 0;
        public void SetChallengeLastRank(int rank) => user.Data.mStage.mLastRankChallenge = rank;

        /// <summary>The server tells a place once. It is kept until the player has seen its prize.</summary>
        public void HearChallengeRank(int rank)
        {
            if (rank > 0)
                user.SetChallengeLastRank(rank);
        }

        /// <summary>Shows the prize of last season's challenge, then calls back; at once when there is none.</summary>
        public void ShowChallengeRankingReward(Action? closeCallBack)
        {
            UIBaseWindow? prize = Greet();
            if (prize == null)
                closeCallBack?.Invoke();
            else
                prize.SetInActiveCallBack(closeCallBack);
        }

        /// <summary>When the server was last asked about the challenge.</summary>
        public long ChallengeRefreshTime() => user.mUserData?.mStage.mChallengeRefrshTime ?? 0;
        public void SetChallengeRefreshTime() => user.mUserData?.mStage.mChallengeRefrshTime = user.GetCurrentServerTimeLong();

        /// <summary>Whether it is time to ask again.</summary>
        public bool IsChallengeInfoRefresh() => Season.Info == null
            || user.ChallengeRefreshTime() + (GameTableManager.Instance.ContentsConf?.challengeRefreshTime ?? 0) < user.GetCurrentServerTimeLong();
    }

    extension(UserManager)
    {
        public static int GetMaxChallengeStep() => GameTableManager.Instance.ContentsConf?.maxChallengeStep ?? 200;
    }

    /// <summary>Shows the prize of last season to whoever comes into the lobby.</summary>
    internal static UIBaseWindow? Greet() =>
        UserManager.Instance.GetChallengeLastRank() > 0 ? UIManager.Instance.OpenModalWindow<UIChallengeRewardPopup>() : null;

    /// <summary>What the server last told of the season.</summary>
    private sealed class KnownSeason : Singleton<KnownSeason>, IPlayerService
    {
        public RSChallengeLobbyPacketBody? Info { get; set; }

        public void Forget() => Info = null;
    }
}
