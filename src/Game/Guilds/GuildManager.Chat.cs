namespace Game.Guilds;

// The guild's board.
public sealed partial class GuildManager
{
    public enum GuildChatType
    {
        SYSTEM = GuildChatData.SYSTEM,
        MESSAGE = GuildChatData.MESSAGE,
        HEART = GuildChatData.ASKS_FOR_HEARTS,
        HEARTHELP = GuildChatData.GAVE_A_HEART,
    }

    /// <summary>Oldest first.</summary>
    public List<GuildChatData> mGuildChatDatas { get; private set; } = [];

    /// <summary>Until then the player can't ask for hearts again, in server seconds.</summary>
    public long mHeartHelpCoolTime { get; set; }

    /// <summary>When the newest line was written that is known of.</summary>
    public long mLastChatTime { get; set; }

    public bool mIsTranslateChat
    {
        get => LocalPrefs.GetBoolFromKey(LocalPrefs.PREFS_GUILDCHAT_TRANSLATE, defaultValue: true);
        set => LocalPrefs.SetBoolFromKey(LocalPrefs.PREFS_GUILDCHAT_TRANSLATE, value);
    }

    private static string LastReadKey => $"{LocalPrefs.PREFS_LAST_RECIEVE_CHAT_TIME}{User.GetUserKey()}";

    /// <summary>Takes the whole board. Without either part nothing changes.</summary>
    public void SetGuildChatData(GuildChatData[]? msg, GuildChatData[]? heart)
    {
        if (msg == null && heart == null)
            return;
        mGuildChatDatas = [.. (msg ?? []).Concat(heart ?? []).OrderBy(line => line.time)];
        SaveLastChatTime(mGuildChatDatas.LastOrDefault()?.time ?? User.GetCurrentServerTimeLong());
        UIEvent.Invoke<EventGuildBadgeRefresh>();
    }

    public void AddGuildChatData(GuildChatData? msg)
    {
        if (msg == null)
            return;
        mGuildChatDatas = [.. mGuildChatDatas.Append(msg).OrderBy(line => line.time)];
        SaveLastChatTime(mGuildChatDatas[^1].time);
    }

    public List<GuildChatData> GetGuildChatDatas() => mGuildChatDatas;

    /// <summary>The player has answered somebody who asked for a heart.</summary>
    public void ChangeGuildChatHeartHelp(long userKey, long time) =>
        mGuildChatDatas.Find(line => line.userKey == userKey && line.time == time)?.send = true;

    /// <summary>A line by the player, which is on no board yet.</summary>
    public GuildChatData CreateGuildChatData(GuildChatType guildChatType, string msg, string sendName) => new()
    {
        userKey = User.GetUserKey(), name = User.GetUserName(), avatar = (short)User.GetAvatar(), msg = msg, type = (int)guildChatType,
        time = User.GetCurrentServerTimeLong(), sendName = sendName,
    };

    public void SaveLastChatTime(long lastChatTime)
    {
        LocalPrefs.SetLongFromKey(LastReadKey, lastChatTime);
        mLastChatTime = lastChatTime;
    }

    /// <summary>Whether something was written since the player last read the board.</summary>
    public bool IsNewGuildChat() => LocalPrefs.GetLongFromKey(LastReadKey, 0) < mLastChatTime;

    private void ForgetChat()
    {
        mGuildChatDatas = [];
        (mHeartHelpCoolTime, mLastChatTime) = (0, 0);
    }
}
