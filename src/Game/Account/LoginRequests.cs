using System.Runtime.InteropServices;

namespace Game.Account;

/// <summary>Signs in to the server. What it answers is the whole player; it is kept until somebody takes it over.</summary>
public static class LoginRequests
{
    private const short PLATFORM = 1;

    /// <summary>The pass for coming each day. A login may come before the settings that name it.</summary>
    private const int BATTLE_PASS = 950700;

    extension(WebManager web)
    {
        /// <summary>The player as the last login told of him; null when it failed.</summary>
        public RSLoginPacketBody? mRSLogin => AccountReplies.Instance.Login;

        public void RequestLogin(LoginType type, string uid, string? idToken, Action<RSCallBackData>? callback)
        {
            LocalModeManager.Instance.SetSyncData(AccountReplies.Instance.Begin(type, uid));
            TutorialManager.Instance.InitializeCompleteData();
            web.AskBare<RSLoginPacketBody>("api/account/login", Describe(type, uid, idToken), reply =>
            {
                OnResponseLogin(reply);
                AccountLogSend(type, reply.code == 0);
                callback.Answer(reply);
                LocalModeManager.Instance.OnEndSync(reply.code == 0);
            });
        }
    }

    private static RQLoginPacket Describe(LoginType type, string uid, string? idToken)
    {
        LocalModeManager local = LocalModeManager.Instance;
        Device device = App.Current.Device;
        return new RQLoginPacket
        {
            loginType = (short)type,
            platform = PLATFORM,
            timeZone = device.Zone.Id,
            token = idToken,
            uid = uid,
            udid = SystemManager.DeviceID,
            os = RuntimeInformation.OSDescription,
            device = RuntimeInformation.OSArchitecture.ToString(),
            country = device.Country.ToLowerInvariant(),
            language = LocailManager.Instance.GetTag(),
            adid = SystemManager.AdvertisingID,
            version = GameConfiguration.AppVersion,
            adContUsed = local.GetSyncContinueCnt(),
            pid = CryptoLocalPrefs.GetString(CryptoLocalPrefs.PID, "") ?? "",
            userKey = CryptoLocalPrefs.GetLong(CryptoLocalPrefs.USER_KEY, 0),
            battleId = BATTLE_PASS,
            tutorials = TutorialManager.Instance.GetLocalTutorialSynchronizeData(),
            localLogs = local.ListLocal is { Count: > 0 } plays ? [.. plays] : null,
        };
    }

    private static void OnResponseLogin(RSPacket<RSLoginPacketBody> reply)
    {
        RSLoginPacketBody? player = reply.code == 0 ? reply.body : null;
        AccountReplies.Instance.KeepLogin(player);
        if (player == null)
        {
            // Whoever played before plays on, with his own save.
            LocalModeManager.Instance.UserKey = LocalModeManager.Instance.PrevUserKey;
            return;
        }
        AuthenticationManager.Instance.Arrive();
        if (AuthenticationManager.Instance.IsNeedPushSave)
        {
            // The server is told at once what a newcomer agreed to, and wants to know who says so.
            UserManager.Instance.SetUserkey(player.userKey);
            UserManager.Instance.SetSessionId(player.sessionId);
        }
        else
        {
            PushManager push = PushManager.Instance;
            push.IsManage = player.pushAgreed > 0;
            push.IsNight = player.npushAgreed > 0;
            push.IsRaid = player.rpushAgreed > 0;
        }
        UserManager.Instance.SetUserMemo(player.memo);
        CryptoLocalPrefs.SetLong(CryptoLocalPrefs.USER_KEY, player.userKey, save: false);
        CryptoLocalPrefs.SetString(CryptoLocalPrefs.PID, player.pid);
        AttributionManager.Instance.SendSignIn();
    }

    private static void AccountLogSend(LoginType type, bool succes)
    {
        string way = type switch
        {
            LoginType.ID or LoginType.DeviceID => "MiravoIdLogin",
            LoginType.Facebook => "FacebookLogin",
            LoginType.GooglePlay => "GoogleLogin",
            LoginType.AppleLogin => "IosLogin",
            _ => "",
        };
        if (way != "")
            LogManager.Send("Account", new Dictionary<string, LogData> { [way] = succes ? "Success" : "False" });
    }
}
