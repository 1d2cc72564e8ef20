namespace Game.Account;

/// <summary>What the player wants to be told of while he doesn't play.</summary>
public sealed class PushManager : Singleton<PushManager>
{
    /// <summary>Any notice at all. Without it there are none at night and none about hearts.</summary>
    public bool IsManage
    {
        get => LocalPrefs.GetBoolFromKey(LocalPrefs.PREFS_SETTING_PUSH_MANAGE, true);
        set
        {
            if (!value)
                IsNight = IsHeartFull = false;
            LocalPrefs.SetBoolFromKey(LocalPrefs.PREFS_SETTING_PUSH_MANAGE, value);
        }
    }

    public bool IsNight
    {
        get => LocalPrefs.GetBoolFromKey(LocalPrefs.PREFS_SETTING_PUSH_NIGHT, true);
        set => LocalPrefs.SetBoolFromKey(LocalPrefs.PREFS_SETTING_PUSH_NIGHT, value);
    }

    public bool IsRaid
    {
        get => LocalPrefs.GetBoolFromKey(LocalPrefs.PREFS_SETTING_PUSH_RAID);
        set => LocalPrefs.SetBoolFromKey(LocalPrefs.PREFS_SETTING_PUSH_RAID, value);
    }

    public bool IsHeartFull
    {
        get => LocalPrefs.GetBoolFromKey(LocalPrefs.PREFS_SETTING_PUSH_HEART_FULL, true);
        set => LocalPrefs.SetBoolFromKey(LocalPrefs.PREFS_SETTING_PUSH_HEART_FULL, value);
    }
}
