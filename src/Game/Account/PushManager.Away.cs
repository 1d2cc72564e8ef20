namespace Game.Account;

// What the player is told of while the game runs behind other windows.
public sealed partial class PushManager
{
    private const string TITLE = "Pundlewick";
    private const int TEXT_HEARTS_FULL = 1017000;
    private const int TEXT_LONG_AWAY = 1017001;
    private const int TEXT_BOSS = 1017003;

    /// <summary>Seconds after which the guild is looked at again. A boss stays for a day.</summary>
    private const float BETWEEN_LOOKS = 600;

    private readonly List<IDisposable> planned = [];

    private bool IsAway => App.IsLeft || App.IsPaused;
    private bool IsNightAllowed => IsNight && !UITermsOfServicePopup.IsKor();

    /// <summary>The player turns to something else.</summary>
    private void OnFocusOut()
    {
        planned.ForEach(notice => notice.Dispose());
        planned.Clear();
        RegisterHeart();
        RegisterDormant();
        LookForBossLater();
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
            Notify(TEXT_HEARTS_FULL, full);
    }

    private void RegisterDormant()
    {
        if (!IsManage)
            return;
        foreach (DateTime time in NoticeTimes.Reminders(LastLoginAt, TimeManager.Instance.GetLocalTime()))
            Notify(TEXT_LONG_AWAY, time);
    }

    private void LookForBossLater()
    {
        if (IsRaid)
            planned.Add(After(BETWEEN_LOOKS, LookForBoss, clock: Clock.Wall));
    }

    private void LookForBoss()
    {
        if (!IsAway)
            return;
        LookForBossLater();
        GuildManager guild = GuildManager.Instance;
        // In the lobby alone news may come at any time.
        if (guild.mIsExistRaidBoss || !guild.IsGuildJoined() || !WebManager.IsOnlineMode
            || GameSceneManager.Instance.GetCurSceneType() != GameSceneType.LobbyScene)
            return;
        WebManager.Instance.RequestUserLobby(_ =>
        {
            if (guild.mIsExistRaidBoss && NoticeTimes.IsAllowed(TimeManager.Instance.GetLocalTime(), IsNightAllowed))
                Tell(TEXT_BOSS);
        });
    }

    private void Notify([TextId] int text, DateTime time) =>
        planned.Add(After((float)(time - TimeManager.Instance.GetLocalTime()).TotalSeconds, () => Tell(text), clock: Clock.Wall));

    private void Tell([TextId] int text)
    {
        if (IsAway)
            App.Device.Notify(TITLE, GameTableManager.GetText(text));
    }
}
