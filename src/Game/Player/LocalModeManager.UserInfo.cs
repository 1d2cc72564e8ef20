namespace Game.Player;

public sealed partial class LocalModeManager
{
    /// <summary>The player's own values in his save.</summary>
    public sealed class UserInfo
    {
        /// <summary>Whose save it is; 0 while there is no account.</summary>
        public long userKey;

        /// <summary>Since when the next heart grows, in server seconds.</summary>
        public long heartRT;
        public int[] tutos = [];
        public int[] ovaPlayed = [];

        // The last stages won.
        public short normalBestStage;
        public short hardBestStage;
        public short buddyId;
        public short avatarId;
        public short heart;

        /// <summary>Until when the players that were proposed as friends may be shown again, in server seconds.</summary>
        public long timeLastReceivedRecommends;
        public List<FriendData> mListRecommendAll = [];
    }
}
