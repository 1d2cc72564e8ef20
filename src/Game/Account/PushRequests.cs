namespace Game.Account;

/// <summary>Tells the server what the player wants to be told of.</summary>
public static class PushRequests
{
    extension(WebManager web)
    {
        public void RequestPushAgree(bool push, bool night, bool raid, Action<RSCallBackData>? callback) => web.Send(
            "api/user/push/agree", new RQBPushAgree { push = Said(push), night = Said(night), raid = Said(raid) }, granted: null, callback);
    }

    private static short Said(bool yes) => (short)(yes ? 1 : 0);
}
