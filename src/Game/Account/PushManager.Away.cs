namespace Game.Account;

// What the player is told of while he does something else.
public sealed partial class PushManager
{
    private const string TITLE = "Pundlewick";
    private const int TEXT_HEARTS_FULL = 1017000;
    private const int TEXT_LONG_AWAY = 1017001;
    private const int TEXT_BOSS = 1017003;

    /// <summary>Seconds after which the guild is looked at again. A boss stays for a day.</summary>
    private const float BETWEEN_LOOKS = 600;

    private static NotificationManager Notifications => NotificationManager.Instance;

    private bool IsNightAllowed => IsNight && !UITermsOfServicePopup.IsKor();

    /// <summary>The player turns to something else.</summary>
    private void OnFocusOut()
    {
        LookForBossLater();
        // Before it is known who plays, what was planned last time still holds.
        bool isKnown = UserManager.Instance.IsHaveUserkey() || LocalModeManager.IsLocal;
        if (!isKnown || GameTableManager.Instance.ContentsConf == null)
            return;
        Notifications.CancelAllNotifications();
        RegisterHeart();
        RegisterDormant();
    }

    private void OnQuitting()
    {
        OnFocusOut();
        Notifications.HandOver();
    }

    private void RegisterHeart()
    {
        // In a stage nobody else counts them.
        UserManager.Instance.UpdateHeartTime();
        long seconds = UserManager.Instance.GetHeartFullTime();
        if (!IsHeartFull || seconds <= 0)
            return;
        DateTime full = TimeManager.Instance.GetLocalTime().AddSeconds(seconds);
        if (NoticeTimes.IsAllowed(full, IsNightAllowed))
            SendNotification(TEXT_HEARTS_FULL, full);
    }

    private void RegisterDormant()
    {
        if (!IsManage)
            return;
        foreach (DateTime time in NoticeTimes.Reminders(LastLoginAt, TimeManager.Instance.GetLocalTime()))
            SendNotification(TEXT_LONG_AWAY, time);
    }

    private void LookForBossLater() => After(BETWEEN_LOOKS, LookForBoss, nameof(LookForBoss), Clock.Wall);

    private void LookForBoss()
    {
        if (!IsRaid || !App.IsLeft && !App.IsPaused)
            return;
        LookForBossLater();
        GuildManager guild = GuildManager.Instance;
        // In the lobby alone news may come at any time.
        if (guild.mIsExistRaidBoss || !guild.IsGuildJoined() || !WebManager.IsOnlineMode
            || GameSceneManager.Instance.GetCurSceneType() != GameSceneType.LobbyScene)
            return;
        WebManager.Instance.RequestUserLobby(_ =>
        {
            DateTime now = TimeManager.Instance.GetLocalTime();
            if (guild.mIsExistRaidBoss && NoticeTimes.IsAllowed(now, IsNightAllowed))
                SendNotification(TEXT_BOSS, now);
        });
    }

    /// <param name="deliveryTime">As the player's clock shows it.</param>
    private void SendNotification([TextId] int text, DateTime deliveryTime)
    {
        TimeSpan wait = deliveryTime - TimeManager.Instance.GetLocalTime();
        Notifications.ScheduleNotification(new Notice(TITLE, GameTableManager.GetText(text), App.Device.Time.GetUtcNow() + wait));
    }
}
