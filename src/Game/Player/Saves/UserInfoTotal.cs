namespace Game.Player.Saves;

/// <summary>
/// What is kept on this machine of a player, so that he can go on without the server. Its fields stand in the file as
/// they do here.
/// </summary>
public sealed class UserInfoTotal
{
    public LocalModeManager.UserInfo mUserInfo = new();

    /// <summary>Plays that the server doesn't know of yet, the oldest first.</summary>
    public List<StageLocalData> mListLocal = [];

    /// <summary>An end that the server was told of, but hasn't answered yet.</summary>
    public StageLocalData? unanswered;

    // Older versions kept the halves of a play in files of their own.
    public List<StageStartInfo> mListStart = [];
    public List<StageEndInfo> mListEnd = [];
    public Dictionary<int, CharacterInfo> DicCharacter = [];
    public Dictionary<int, Pieces> DicPieces = [];
    public RSFloorAllPacketBody mFloorAllInfo = new();

    /// <summary>When today's errands are over, in server seconds.</summary>
    public long mExpireTimeSubmission;

    /// <summary>The errands of each floor.</summary>
    public Dictionary<int, List<int>> dicSub = [];
    public string mNickname = "";

    /// <summary>Continues for an advert that the server doesn't know of yet.</summary>
    public short mAdCountUsed;

    /// <summary>When they don't matter any more, in server seconds.</summary>
    public long mAdResetTime;
}

/// <summary>A helper.</summary>
public sealed class CharacterInfo
{
    public short index;
    public short mLevel;
    public short mExp;
}

/// <summary>The start of a play.</summary>
public sealed class StageStartInfo : StageStartData
{
    /// <summary>Its place among the plays.</summary>
    public int index;
}

/// <summary>The end of a play.</summary>
public sealed class StageEndInfo : StageEndData
{
    /// <summary>Its place among the plays.</summary>
    public int index;
}

/// <summary>How older versions kept when today's errands are over.</summary>
public sealed class OldErrands
{
    public long expireTime;
}

/// <summary>How older versions kept the errands of a floor.</summary>
public sealed class OldFloorErrands
{
    public int floorIDX;
    public int[] subs = [];
}
