namespace Game.Player.Model;

/// <summary>
/// What is known of the player. A reply of the server fills it, or the save when there is none. A new feature needs no field
/// here: it keeps what it knows of him in an <see cref="IPlayerService"/> of its own.
/// </summary>
public sealed class UserData
{
    public UserInfo mInfo = new();
    public UserAttend mAttend = new();
    public UserStage mStage = new();
    public UserMail mMail = new();
    public UserInven mInven = new();
    public UserQuest mQuest = new();
    public List<FriendInfo> mFriendList = [];

    /// <summary>Films that were watched.</summary>
    public List<int> mOvaPlayed = [];
    public GachaInfo mGachaInfo;
    public PlayPassInfo mPlayPassInfo = new();
    public SpecialOfferInfo mSpecialOfferInfo = new();
}

/// <summary>Draws from the machine that cost nothing.</summary>
public struct GachaInfo
{
    /// <summary>When the next one is there, in server seconds.</summary>
    public long mTime;
}

/// <summary>A friend in short. The friends' own lists know more.</summary>
public struct FriendInfo
{
    public int mId;
    public int mLevel;
    public int mBestClearStage;
    public string mName;
}
