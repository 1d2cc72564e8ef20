namespace Game.Account;

/// <summary>Tells the server what the player wants to be told of, and where.</summary>
public static class PushRequests
{
    extension(WebManager web)
    {
        public void RequestPushAgree(bool push, bool night, bool raid, Action<RSCallBackData>? callback) => web.Send(
            "api/user/push/agree", new RQBPushAgree { push = Said(push), night = Said(night), raid = Said(raid) }, granted: null, callback);

        /// <summary>Tells where the device can be reached, if that is new.</summary>
        public void RequestUserToken()
        {
            string token = LocalPrefs.GetStringFromKey(LocalPrefs.PREFS_STRING_USER_PUSH_TOKEN);
            if (token != "" && LocalPrefs.GetBoolFromKey(LocalPrefs.PREFS_CHANGE_USER_PUSH_TOKEN))
                web.Send("api/user/token", new RQUserToken { token = token },
                    () => LocalPrefs.SetBoolFromKey(LocalPrefs.PREFS_CHANGE_USER_PUSH_TOKEN, false), callback: null);
        }
    }

    private static short Said(bool yes) => (short)(yes ? 1 : 0);
}
