namespace Game.Net;

// What the server isn't asked yet: it is allowed.
public sealed partial class WebManager
{
    private static readonly RSCallBackData Allowed = new(code: 0, success: true);

    public void RequestPushAgree(bool push, bool night, bool raid, Action<RSCallBackData> callback) => callback(Allowed);
    public void RequestResourceDownloadLog(short type, int duration, long size, Action<RSCallBackData>? callback) => callback?.Invoke(Allowed);
    public void RequestUserLobby(Action<RSCallBackData> callback, bool isRelogin = false) => callback(Allowed);

    public void RequestStageStart(
        StageModeType mode, int stageIndex, short specialDay, short adBoosterOn, short adScoreOn, long bossKey, short continuCrash,
        Action<RSCallBackData> callback) => callback(Allowed);

    public void CallbackCheckLocal() => CallbackCheckLocalFinal(isFirst: false);

    public void CallbackCheckLocalFinal(bool isFirst)
    {
        if (this.mRSLogin is not { } player)
            return;
        UserManager.Instance.SetUserkey(player.userKey);
        UserManager.Instance.SetSessionId(player.sessionId);
        UserManager.Instance.SetServerTime(player.time);
        GameSceneManager.Instance.ChangeScene(GameSceneType.PatchScene);
    }
}
