namespace Game.Account;

/// <summary>What the player wants to be told of while he doesn't play, and telling him.</summary>
public sealed partial class PushManager : MonoSingleton<PushManager>
{
    private const string TOPIC_NIGHT = "night";
    private const float TOAST_TIME = 1;
    private const int TEXT_AGREED = 100000127;
    private const int TEXT_DECLINED = 100000128;

    private readonly PushService service = new();

    /// <summary>When the player last did something of which the server knows, in whatever run. Only then he can stay away.</summary>
    public DateTime LastLoginAt
    {
        get => ServerClock.ToDate(LocalPrefs.GetLongFromKey(LocalPrefs.PREFS_LAST_VISIT, 0));
        private set => LocalPrefs.SetLongFromKey(LocalPrefs.PREFS_LAST_VISIT, ServerClock.ToSeconds(value));
    }

    /// <summary>Any notice at all. Without it there are none at night and none about hearts.</summary>
    public bool IsManage
    {
        get => LocalPrefs.GetBoolFromKey(LocalPrefs.PREFS_SETTING_PUSH_MANAGE, true);
        set
        {
            if (!value)
                IsNight = IsHeartFull = false;
            LocalPrefs.SetBoolFromKey(LocalPrefs.PREFS_SETTING_PUSH_MANAGE, value);
            UpdatePushManage();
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

    /// <summary>The channels that this device listens to.</summary>
    public IReadOnlyCollection<string> Topics => service.Topics;

    /// <summary>Tells the player what he has just agreed to, or no longer.</summary>
    public static void ShowPushAgree(bool isAgree)
    {
        DateTime today = TimeManager.Instance.GetLocalTime();
        UIWindowToastLogin.Open(
            UIUtils.StringFormat(isAgree ? TEXT_AGREED : TEXT_DECLINED, $"{today.Year}", today.Month, today.Day), TOAST_TIME);
    }

    /// <summary>Begins to listen. Channels are joined once somebody has signed in.</summary>
    public void Load()
    {
        OnTokenReceived(PushService.TOKEN);
        UnsubscribeAll();
        Notifications.Initialize();
    }

    public void UpdatePushManage()
    {
        if (IsManage)
            SubscribeAll();
        else
            UnsubscribeAll();
    }

    public void OnLogout() => UnsubscribeAll();

    /// <summary>The server has heard of the player.</summary>
    public void NoteVisit() => LastLoginAt = TimeManager.Instance.GetLocalTime();

    /// <summary>The device can be reached at an address. The server hears of a new one after the next look at the lobby.</summary>
    public void OnTokenReceived(string token)
    {
        if (token == LocalPrefs.GetStringFromKey(LocalPrefs.PREFS_STRING_USER_PUSH_TOKEN))
            return;
        LocalPrefs.SetStringFromKey(LocalPrefs.PREFS_STRING_USER_PUSH_TOKEN, token);
        LocalPrefs.SetBoolFromKey(LocalPrefs.PREFS_CHANGE_USER_PUSH_TOKEN, true);
    }

    protected override void OnCreated()
    {
        Own(UIEvent.AddEvent<EventLangueChange>(_ => OnChangeLanguage()), forLife: true);
        Own(App.Left.Add(OnFocusOut), forLife: true);
        Own(App.Paused.Add(OnFocusOut), forLife: true);
        Own(App.Returned.Add(Notifications.CancelAndDismissAlNotification), forLife: true);
        Own(App.Quitting.Add(OnQuitting), forLife: true);
    }

    private void OnChangeLanguage()
    {
        // Whoever hasn't signed in yet listens to nothing.
        if (!UserManager.Instance.IsHaveUserkey())
            return;
        UnsubscribeAll();
        SubscribeAll();
    }

    private void SubscribeAll()
    {
        if (!IsManage)
            return;
        foreach (string topic in PushService.TopicsOf(GameConfiguration.DomainType_Static, LocailManager.Instance.LanguageTypeToCountryCode()))
            service.Subscribe(topic);
        if (IsNight)
            service.Subscribe(TOPIC_NIGHT);
        else
            service.Unsubscribe(TOPIC_NIGHT);
    }

    /// <summary>
    /// Leaves every channel that any version of the game may have joined, but that of the night. The game itself tells
    /// nothing either.
    /// </summary>
    private void UnsubscribeAll()
    {
        foreach (string topic in PushService.AllTopics)
            service.Unsubscribe(topic);
        Notifications.CancelAllNotifications();
    }
}
