namespace Game.Player;

// Who the player is. Some of it is asked for before anybody has signed in.
public sealed partial class UserManager
{
    private const string NAMELESS = "***";

    private UserInfo Info => Data.mInfo;

    /// <summary>The order of the mailbox: 0 by arrival, else by expiry.</summary>
    public short MailSortType
    {
        get => (short)LocalPrefs.GetIntFromKey(LocalPrefs.PREFS_SETTING_MAIL_SORT, 0);
        set => LocalPrefs.SetIntFromKey(LocalPrefs.PREFS_SETTING_MAIL_SORT, value);
    }

    public void SetUserkey(long userKey) => Info.mUserKey = userKey;
    public long GetUserKey() => mUserData?.mInfo.mUserKey ?? 0;
    public bool IsHaveUserkey() => GetUserKey() != 0;

    /// <summary>Whether there is a record of the player, and its key, which may be 0; else -1.</summary>
    public bool IsHaveUserkey(out long userKey)
    {
        userKey = mUserData?.mInfo.mUserKey ?? -1;
        return mUserData != null;
    }

    public string GetSessionId() => mUserData?.mInfo.mSessionId ?? "";
    public void SetSessionId(string sessionId) => mUserData?.mInfo.mSessionId = sessionId;

    public string GetUserName() => Info.mName.IsNullOrEmpty() ? NAMELESS : Info.mName;

    public void SetUserName(string name)
    {
        Info.mName = name;
        Save.UserName = name;
    }

    public string GetUserMemo() => Info.mMemo;
    public void SetUserMemo(string memo) => Info.mMemo = memo;

    public void SetNickNameChangeCount(int count) => Info.mNameChangeCount = count;
    public bool IsNickNameChangeFree() => !LocalModeManager.IsLocal && GetNickNameChangeFreeCount() > 0;

    /// <summary>How often the name can yet be changed without paying.</summary>
    public int GetNickNameChangeFreeCount() =>
        (GameTableManager.Instance.ContentsConf?.nameChangeFreeCount ?? 0) - Info.mNameChangeCount;

    public string GetUserLoginID() => Info.mLoginID;
    public void SetUserLoginID(string id) => Info.mLoginID = id;
    public long GetUserExp() => Info.mExp;
    public void SetUserExp(long exp) => Info.mExp = exp;
    public long GetUserLastTime() => Info.lastTime;
    public void SetUserLastTime(long time) => Info.lastTime = time;
    public long GetUserFriendTime() => Info.friendTime;
    public void SetUserFriendTime(long time) => Info.friendTime = time;
    public string GetUserTimeZone() => Info.mTimeZone;
    public void SetUserTimeZone(string zone) => Info.mTimeZone = zone;
    public void SetChangeUserTimeZoneTime(long time) => Info.mTimeZoneTime = time;

    /// <summary>When the time zone was last changed.</summary>
    public long SetChangeUserTimeZoneTime() => Info.mTimeZoneTime;
}
