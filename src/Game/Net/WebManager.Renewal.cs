namespace Game.Net;

// Signs the player in again when his session ran out, or when he asks for something while he plays without the server.
public sealed partial class WebManager
{
    /// <summary>Seconds after which nobody can still be signing in, however slow the line. Whoever waits is told then.</summary>
    private const float LONGEST_LOGIN = 90;

    /// <summary>
    /// Seconds after a login that failed in which there is no other try but for what the player wants to do. Each may take
    /// long, and he would wait for it at the start and at the end of every stage.
    /// </summary>
    private const float PAUSE_AFTER_FAILURE = 60;

    /// <summary>Requests that wait for the new session; null while none is being made.</summary>
    private Queue<WebRequestEvent>? mBackupQueue;

    private Action<bool>? renewed;
    private double nextTry;

    /// <summary>Until when a server that let its time pass isn't waited for again by somebody who plays on alone.</summary>
    private double silentUntil;

    /// <summary>The player has signed in elsewhere, and reads so. If the game did it here by itself, he would be thrown out there.</summary>
    public bool IsElsewhere { get; private set; }

    /// <summary>Whether the game may look for the way back though the player has only asked for what he can do alone, too.</summary>
    private bool CanTryByItself =>
        !IsElsewhere && App.Now(Clock.Wall) >= (LocalModeManager.IsLocal ? Math.Max(nextTry, silentUntil) : nextTry);

    /// <summary>For what can't be done without the server: calls with true as soon as the game is online.</summary>
    public void OnWebRequestQuickLogin(Action<bool> callback)
    {
        if (IsOnlineMode)
            callback(true);
        else
            LogInAgain(request: null, callback);
    }

    /// <summary>The player stays without the server. Only what he himself wants of it leads back there.</summary>
    public void StayAlone() => nextTry = double.PositiveInfinity;

    /// <summary>Whether the player should be told that no session could be made.</summary>
    public bool IsNetworkErrorBackupQueue() =>
        mBackupQueue == null || !mBackupQueue.TryPeek(out WebRequestEvent? first) || !WebPolicy.IsSilentWithoutAnswer(first.url);

    private void OnSilence() => silentUntil = App.Now(Clock.Wall) + PAUSE_AFTER_FAILURE;

    private bool IsSessinExpire(WebRequestEvent request, byte[] data)
    {
        if (!request.HasSession || !WebPolicy.CanExpire(request.url)
            || data.ToRecord<RSPacketBase>(request.url) is not { code: (int)ResponseError.SESSION_WRONG })
            return false;
        mInProcess = null;
        // A session that runs out at once again is no matter of time, and nobody but this place knows what to do about it.
        if (request.IsRenewed)
            RequestCallBack(request, data: null);
        else
            LogInAgain(request, callback: null);
        return true;
    }

    private void LogInAgain(WebRequestEvent? request, Action<bool>? callback)
    {
        bool isSilent = request != null && WebPolicy.IsSilentWithoutAnswer(request.url);
        if (!IsConnectInternet() || (request != null && IsElsewhere) || (isSilent && !CanTryByItself))
        {
            if (request != null)
                RequestCallBack(request, data: null);
            else
                UINetworkErrorPopup.OpenModal();
            callback?.Invoke(false);
            return;
        }
        renewed += callback;
        bool isRunning = mBackupQueue != null;
        mBackupQueue ??= new Queue<WebRequestEvent>();
        if (request != null)
            mBackupQueue.Enqueue(request);
        if (isRunning)
            return;
        while (mWebReqQueue.TryDequeue(out WebRequestEvent? waiting))
            mBackupQueue.Enqueue(waiting);
        UserManager.Instance.SetSessionId("");
        After(LONGEST_LOGIN, () => OnLoggedInAgain(isSuccess: false), nameof(LONGEST_LOGIN), Clock.Wall);
        AuthenticationManager.Instance.OnAutoLoginFromLobby(OnLoggedInAgain, isCancel: isSilent);
    }

    private void OnLoggedInAgain(bool isSuccess)
    {
        CallOff(nameof(LONGEST_LOGIN));
        (Queue<WebRequestEvent> held, Action<bool>? callback) = (mBackupQueue ?? [], renewed);
        (mBackupQueue, renewed) = (null, null);
        nextTry = isSuccess ? 0 : App.Now(Clock.Wall) + PAUSE_AFTER_FAILURE;
        if (isSuccess)
            UIEvent.Invoke<EventGoodsChange>();
        foreach (WebRequestEvent request in held)
        {
            if (!isSuccess || !request.HasSession)
            {
                RequestCallBack(request, data: null);
                continue;
            }
            request.Renew();
            mWebReqQueue.Enqueue(request);
        }
        CheckStopIndicator();
        callback?.Invoke(isSuccess);
    }
}
