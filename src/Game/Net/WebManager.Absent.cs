namespace Game.Net;

// What will be asked of the server. There is none yet: accounts stay unknown, and everything else is allowed.
public sealed partial class WebManager
{
    private static readonly RSCallBackData Nobody = new(code: -1, success: false);
    private static readonly RSCallBackData Allowed = new(code: 0, success: true);

    public RSFindLoginPacketBody? mRsFindLogin => null;
    public bool IsValidDomain => false;
    public bool IsSystemChecking => false;

    public void RequestServerInfoURL(string url, Action<bool> callBack) => callBack(false);

    public void RequestAccountFind(Action<RSCallBackData> callback, LoginType loginType = LoginType.None, string? uid = null) => callback(Nobody);
    public void RequestAccountDevice(Action<RSCallBackData> callback, string udid) => callback(Nobody);
    public void RequestAccountAll(Action<RSCallBackData> callback) => callback(Nobody);
    public void RequestAccountLink(LoginType loginType, string uid, string token, Action<RSCallBackData> callback) => callback(Nobody);
    public void RequestLogin(LoginType type, string uid, string idToken, string uPin, int reCheckCount, Action<RSCallBackData> callback) => callback(Nobody);
    public void RequestLogOut(Action<RSCallBackData> callback) => callback(Nobody);
    public void RequestUserRecover(LoginType loginType, string uid, Action<RSCallBackData> callback) => callback(Nobody);
    public void RequestUserWithDraw(Action<RSCallBackData> callback) => callback(Nobody);

    public void RequestPushAgree(bool push, bool night, bool raid, Action<RSCallBackData> callback) => callback(Allowed);
    public void RequestResourceDownloadLog(short type, int duration, long size, Action<RSCallBackData>? callback) => callback?.Invoke(Allowed);
    public void RequestUserLobby(Action<RSCallBackData> callback, bool isRelogin = false) => callback(Allowed);

    public void RequestStageStart(
        StageModeType mode, int stageIndex, short specialDay, short adBoosterOn, short adScoreOn, long bossKey, short continuCrash,
        Action<RSCallBackData> callback) => callback(Allowed);

    public void InitPrevAccountFind() { }
    public bool IsSameWithFirstAccountFind() => false;
    public void CallbackCheckLocal() { }
    public void CallbackCheckLocalFinal(bool isFirst) { }
    public bool IsNetworkErrorBackupQueue() => true;
    public bool CallbackOnLocalMode() => true;
}
