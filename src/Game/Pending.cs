/*
 * Gives fixed answers to calls about accounts, the server and local mode, and holds the bodies of
 * account replies. Nothing here goes over the network: a request either returns at once without
 * calling back, or calls back before it returns. The checks give constants, whatever their
 * arguments are.
 */
namespace Game.Net
{
    public sealed partial class WebManager
    {
        public RSFindLoginPacketBody? mRsFindLogin;
        public bool IsValidDomain => true;
        public bool IsSystemChecking => false;
        public void RequestServerInfoURL(string url, Action<bool> callback) => callback(false);
        public void RequestAccountFind(Action<RSCallBackData> callback, LoginType loginType = LoginType.None, string? uid = null) { }
        public void RequestAccountDevice(Action<RSCallBackData> callback, string udid) { }
        public void RequestAccountAll(Action<RSCallBackData> callback) { }
        public void RequestAccountLink(LoginType loginType, string uid, string token, Action<RSCallBackData> callback) { }
        public void RequestLogOut(Action<RSCallBackData> callback) { }
        public void RequestUserWithDraw(Action<RSCallBackData> callback) { }
        public void RequestUserRecover(LoginType loginType, string uid, Action<RSCallBackData> callback) { }
        public void RequestLogin(LoginType type, string uid, string idToken, string uPin, int reCheckCount, Action<RSCallBackData> callback) { }
        public void RequestPushAgree(bool push, bool night, bool raid, Action<RSCallBackData> callback) { }
        public void RequestResourceDownloadLog(short type, int duration, long size, Action<RSCallBackData>? callback) { }
        /// <summary>
        /// LoginAfterRequestUserLobby looks at success and QuickLoginAfterRequestUserLobby at the
        /// code, so the answer has to carry both true and 0. The callback runs inside this call, so
        /// whatever it reads must be set beforehand.
        /// </summary>
        public void RequestUserLobby(Action<RSCallBackData> callback, bool isRelogin = false) => callback(new RSCallBackData(0, true));
        /// <summary>
        /// Answers success inside the call, and none of the stage's arguments changes that.
        /// </summary>
        public void RequestStageStart(StageModeType mode, int stageIndex, short specialDay, short adBoosterOn, short adScoreOn, long bossKey, short continuCrash, Action<RSCallBackData> callback) => callback(new RSCallBackData(0, true));
        public void InitPrevAccountFind() { }
        public bool IsSameWithFirstAccountFind() => false;
        public void CallbackCheckLocal() { }
        public void CallbackCheckLocalFinal(bool isFirst) { }
        public bool IsNetworkErrorBackupQueue() => false;
        public bool CallbackOnLocalMode() => false;
    }
}
namespace Game.Player
{
    public sealed partial class LocalModeManager
    {
        public void LocalModeStart() { }
        public void CheckFirstLocalInfo(bool isFirst, short a, short b) { }
        public bool CheckLocalMode(bool checkNetwork = true) => false;
        public void CheckFailOnlineFromOffline(bool isCancel = false) { }
    }
}
namespace Shared.Packets
{
    /// <summary>
    /// SetSyncData weighs lv, once converted, and hardStage against the best stages of this
    /// machine's save. A hardStage of 0 is below a hard stage 3 won here, while a negative one
    /// leaves hard stages out of the comparison.
    /// </summary>
    public class RSFindLoginPacketBody : PacketBody { public short loginType, lv, hardStage, withdraw; public string uid = "", name = ""; public long withdrawDate; }
    public class RSAccountDevice : PacketBody { public string token = ""; }
    /// <summary>
    /// The list starts empty and not null, so it can be looped over before anything fills it.
    /// </summary>
    public class RSAccountAllPacketBody : PacketBody { public AccountData[] accounts = []; }
    public class AccountData { public short loginType; }
    public class RSAccountLinkPacketBody : PacketBody { public short lv; public string name = ""; }
}
