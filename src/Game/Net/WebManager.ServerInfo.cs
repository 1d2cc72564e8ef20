namespace Game.Net;

// Before anything else the server is asked where requests go, and whether it knows this version.
public sealed partial class WebManager
{
    private const int TEXT_REPAIRS = 100000111;
    private const float SERVER_INFO_TIME_OUT = 10;

    /// <summary>Seconds in which a server answers that is there.</summary>
    private const int ANSWER_TIME = 2;

    /// <summary>Whether the server was being looked after when it was last asked.</summary>
    public bool IsSystemChecking { get; private set; }

    /// <summary>Asks only whether anybody is there, as long as a player may be kept waiting for that.</summary>
    internal static HttpRequest Knock() =>
        App.Current.Http.Get(GameSceneManager.Instance.Configuration?.ServerInfoURL ?? "", ANSWER_TIME);

    /// <summary>Calls with true when the player can sign in.</summary>
    public void RequestServerInfoURL(string url, Action<bool> callBack)
    {
        if (IsConnectInternet())
        {
            SendServerInfoRequest(url, callBack);
            return;
        }
        LocalModeManager.Instance.CheckLocalMode();
        callBack(false);
    }

    private void SendServerInfoRequest(string url, Action<bool> callBack)
    {
        UIIndicator.Instance.StartIndicator(isImmediate: false, SERVER_INFO_TIME_OUT + 1);
        Run(AskTwice("Server info", SERVER_INFO_TIME_OUT, SERVER_INFO_TIME_OUT, seconds => App.Http.Get(url, seconds), (outcome, data, _) =>
        {
            UIIndicator.Instance.StopIndicator(isCheckPacket: true);
            if (outcome == HttpOutcome.Done && data.ToRecord<DomainInfo>(url) is { } info)
            {
                callBack(OnResponseServerInfo(info));
                return;
            }
            callBack(false);
            LocalModeManager.Instance.CheckLocalMode(checkNetwork: false);
        }));
    }

    private bool OnResponseServerInfo(DomainInfo info)
    {
        IsSystemChecking = info.state == 0;
        if (IsSystemChecking)
        {
            UIWindowDialogCommon.Open(DialogButtonOptionType.ButtonOne, DescribeRepairs(info));
            return false;
        }
        // Whoever has signed in stays with his server.
        if (UserManager.Instance.IsHaveUserkey() || GameSceneManager.Instance.Configuration is not { } configuration)
            return true;
        configuration.mWebRequestTimeOut = info.timeout;
        if (!configuration.SetDomainAndVesionCheck(info))
        {
            ShowErrorPopup((int)ResponseError.VERSION_WRONG);
            return false;
        }
        mHostURL = info.service;
        return true;
    }

    private string DescribeRepairs(DomainInfo info)
    {
        DateTimeOffset begin = ToLocal(info.beginDown);
        DateTimeOffset end = ToLocal(info.endDown);
        return UIUtils.StringFormat(
            TEXT_REPAIRS, begin.Month, begin.Day, begin.ToString("HH:mm"), end.Month, end.Day, end.ToString("HH:mm"));
    }

    private DateTimeOffset ToLocal(long seconds) =>
        TimeZoneInfo.ConvertTime(DateTimeOffset.FromUnixTimeSeconds(seconds), App.Device.Zone);
}
