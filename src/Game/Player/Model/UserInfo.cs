namespace Game.Player.Model;

/// <summary>Who the player is. Times are server seconds.</summary>
public sealed class UserInfo
{
    public int mLevel;
    public int mNameChangeCount;

    /// <summary>The account; 0 without one.</summary>
    public long mUserKey;
    public long mExp;

    /// <summary>When he was last here.</summary>
    public long lastTime;

    /// <summary>When he last looked at his friends.</summary>
    public long friendTime;

    /// <summary>When he last chose another time zone.</summary>
    public long mTimeZoneTime;

    /// <summary>The id that he can read and tell.</summary>
    public string mLoginID = "";
    public string mName = "";

    /// <summary>Goes with every request.</summary>
    public string mSessionId = "";
    public string mTimeZone = "";

    /// <summary>What he says of himself.</summary>
    public string mMemo = "";
}
