/*
 * Adds the account questions to WebManager as extension members that build a packet and hand the
 * reply to the caller's callback. RequestAccountFind also runs its reply through
 * OnResponseAccountFind, which stores it in AccountReplies. mRsFindLogin and
 * IsSameWithFirstAccountFind read from there, and InitPrevAccountFind empties it, so it has to be
 * called before a new series of lookups whose answers are to be compared.
 */
namespace Game.Account;

/// <summary>What the server is asked about accounts. Four of the questions come before anybody has signed in.</summary>
public static class AccountRequests
{
    private const short PLATFORM = 1;

    extension(WebManager web)
    {
        /// <summary>The account that was found last.</summary>
        public RSFindLoginPacketBody? mRsFindLogin => AccountReplies.Instance.Found;

        public void InitPrevAccountFind() => AccountReplies.Instance.ForgetFound();
        public bool IsSameWithFirstAccountFind() => AccountReplies.Instance.IsSameTwice;

        public void RequestAccountDevice(Action<RSCallBackData>? callback, string udid) => web.AskBare<RSAccountDevice>(
            "api/account/device", new RQAccountDevice { udid = udid, version = GameConfiguration.AppVersion }, callback.Answer);

        /// <summary>Asks whose account it is; without a kind and an id, whose this device is.</summary>
        public void RequestAccountFind(Action<RSCallBackData>? callback, LoginType loginType = LoginType.None, string? uid = null)
        {
            // For these two kinds the device id replaces whatever uid was passed in.
            if (loginType is LoginType.DeviceID or LoginType.None)
                uid = SystemManager.DeviceID;
            // Nothing goes out without an id. The callback hears NOT_SENT at once, before this
            // method returns, so a caller can't count on a later answer.
            if (uid.IsNullOrEmpty())
            {
                callback?.Invoke(new RSCallBackData(RSCallBackData.NOT_SENT, success: false));
                return;
            }
            RQFindLoginPacket question = new()
            {
                loginType = (short)loginType, uid = uid, platform = PLATFORM, version = GameConfiguration.AppVersion,
                udid = SystemManager.DeviceID,
            };
            web.AskBare<RSFindLoginPacketBody>("api/account/find", question, reply =>
            {
                // Stored before the caller hears of it, because callbacks read mRsFindLogin and
                // IsSameWithFirstAccountFind and would otherwise see the state before this reply.
                OnResponseAccountFind(reply);
                callback.Answer(reply);
            });
        }

        /// <summary>All ways in which the player can sign in.</summary>
        public void RequestAccountAll(Action<RSCallBackData>? callback) =>
            web.Send<RSAccountAllPacketBody>("api/account/all", new PacketBody(), callback);

        public void RequestAccountLink(LoginType loginType, string uid, string token, Action<RSCallBackData>? callback) =>
            web.Ask<RSAccountLinkPacketBody>(
                "api/account/link",
                new RQBAccountLinkPacket { link = (short)loginType, token = token, uid = uid, udid = SystemManager.DeviceID },
                reply =>
                {
                    if (reply.code != RSCallBackData.NO_REPLY)
                        InstallTrackerManager.Instance.SendEvent("connect_account", isSendOnce: true);
                    callback.Answer(reply);
                });

        // Has no step for the granted case, so unlike a withdrawal it doesn't itself delete the
        // stored USER_KEY and PID.
        public void RequestLogOut(Action<RSCallBackData>? callback) =>
            web.Send("api/account/logout", new PacketBody(), granted: null, callback);

        /// <summary>Brings back an account that was about to be deleted.</summary>
        public void RequestUserRecover(LoginType loginType, string uid, Action<RSCallBackData>? callback)
        {
            // An account can be recovered only by a kind and an id; here the device doesn't stand
            // in for them, as it does in RequestAccountFind.
            if (uid == "" || loginType == LoginType.None)
            {
                callback?.Invoke(new RSCallBackData(RSCallBackData.NOT_SENT, success: false));
                return;
            }
            RQUserRecoverPacket question = new() { loginType = (short)loginType, uid = uid, version = GameConfiguration.AppVersion };
            // Signed last, since the signed text is taken from the question itself. A field that
            // belongs to that text and is set after this line would no longer match the signature.
            question.sig = Signature.Of(question.SignedText(userKey: 0)!, Signature.Key);
            web.AskBare<PacketBody>("api/user/recover", question, callback.Answer);
        }

        /// <summary>Lets the account be deleted.</summary>
        public void RequestUserWithDraw(Action<RSCallBackData>? callback) =>
            web.Send("api/user/withdraw", new PacketBody(), OnResponseUserWithDraw, callback);
    }

    private static void OnResponseAccountFind(RSPacket<RSFindLoginPacketBody> reply)
    {
        // A lost connection is no answer and must not push out the one before. NOT_FOUND_UDID,
        // then no reply, then NOT_FOUND_UDID still counts as the same answer twice.
        if (reply.code == RSCallBackData.NO_REPLY)
            return;
        // Only code 0 brings an account. With any other code KeepFound records the code but leaves
        // the account found earlier, so mRsFindLogin can still return it after a failed lookup.
        RSFindLoginPacketBody? found = reply.code == 0 ? reply.body : null;
        AccountReplies.Instance.KeepFound(reply.code, found);
        if (found != null)
            AuthenticationManager.Instance.SetLatestLoginInfo((LoginType)found.loginType, found.uid);
    }

    /// <summary>
    /// Passed to Send by RequestUserWithDraw as the step for a granted request, apart from the
    /// caller's callback. It removes the stored key and PID of the player who is leaving.
    /// </summary>
    private static void OnResponseUserWithDraw()
    {
        CryptoLocalPrefs.DeleteKey(CryptoLocalPrefs.USER_KEY);
        CryptoLocalPrefs.DeleteKey(CryptoLocalPrefs.PID);
    }
}
