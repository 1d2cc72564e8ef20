namespace Game.Net;

// Carries requests one by one, and takes the player's touches meanwhile, so that nothing is pressed twice.
public sealed partial class WebManager
{
    /// <summary>Requests that the server may have answered without anybody hearing it go out once more, byte for byte.</summary>
    private const int ATTEMPTS = 2;

    private readonly Queue<WebRequestEvent> mWebReqQueue = new();
    private readonly RepeatFilter repeats = new();
    private WebRequestEvent? mInProcess;

    private IEnumerable<WebRequestEvent> Waiting => mWebReqQueue.Concat(mBackupQueue ?? []);

    public bool IsExistReqQueue() => Waiting.Any();

    /// <summary>Whether the player waits for something that is yet to be sent.</summary>
    public bool IsAwaited => Waiting.Any(request => !request.IsAside);

    public bool IsReqQueueHave(string url) => Waiting.Any(request => request.url == url);
    public bool IsReqInProcess(string url) => mInProcess?.url == url;

    /// <summary>Whether everything that was asked has its answer.</summary>
    internal bool HasAnswers => mInProcess == null && mWebReqQueue.Count == 0;

    protected override bool Idle => mInProcess != null || mWebReqQueue.Count == 0;

    /// <summary>Gives up on all requests that wait. Each caller hears that there is no answer.</summary>
    /// <returns>Whether the player should be told so.</returns>
    public bool CallbackOnLocalMode()
    {
        WebRequestEvent[] all = [.. mWebReqQueue];
        mWebReqQueue.Clear();
        foreach (WebRequestEvent request in all)
            RequestCallBack(request, data: null);
        return all is not [var first, ..] || !WebPolicy.IsSilentWithoutAnswer(first.url);
    }

    protected override void OnFrame()
    {
        if (mInProcess == null && mWebReqQueue.TryDequeue(out WebRequestEvent? next))
            Begin(next);
    }

    private string GetConnectURL(string api) => $"{mHostURL}/v1/{api}?cversion={GameConfiguration.AppVersion}";

    private void ConnectServer(WebRequestEvent request)
    {
        if (mBackupQueue != null && !WebPolicy.GoesWithoutLogin(request.url))
            mBackupQueue.Enqueue(request);
        else if (mInProcess != null)
            Enqueue(request);
        else
            Begin(request);
    }

    private void Enqueue(WebRequestEvent request)
    {
        mWebReqQueue.Enqueue(request);
        // What is on its way needn't show that the player waits now.
        ShowWaiting(request, GameTableManager.Instance.WebRequestTimeOut + GameTableManager.Instance.ReWebRequestTimeOut);
    }

    private static void ShowWaiting(WebRequestEvent request, float seconds)
    {
        if (!request.IsAside)
            UIIndicator.Instance.StartIndicator(isImmediate: false, seconds + 1);
    }

    private void Begin(WebRequestEvent request)
    {
        mInProcess = request;
        Run(SendWebRequest(request));
    }

    private IEnumerator<Wait> SendWebRequest(WebRequestEvent request)
    {
        int before = drops;
        if (!IsConnectInternet())
        {
            EndUnanswered(request);
            yield break;
        }
        if (LocalModeManager.IsLocal && !WebPolicy.GoesWithoutLogin(request.url)
            && !AuthenticationManager.Instance.isDoingLoginOnGaming)
        {
            if (WebPolicy.IsSilentWithoutAnswer(request.url) && CanTryByItself)
            {
                // The way back takes many answers. Whoever can do without it waits for one, and only for a moment.
                ShowWaiting(request, ANSWER_TIME);
                using HttpRequest knock = Knock();
                yield return Wait.Until(() => knock.Finished || drops != before);
                if (drops != before)
                    yield break;
                // The player may have taken that way meanwhile.
                if (knock.Outcome != HttpOutcome.Done || AuthenticationManager.Instance.isDoingLoginOnGaming)
                {
                    OnSilence();
                    EndUnanswered(request);
                    yield break;
                }
            }
            mInProcess = null;
            LogInAgain(request, callback: null);
            yield break;
        }
        Run(AskTwice(request.url, GameTableManager.Instance.WebRequestTimeOut, longest: float.PositiveInfinity, seconds =>
        {
            ShowWaiting(request, seconds);
            return App.Http.Post(GetConnectURL(request.url), request.packet, seconds);
        }, (outcome, data, isSilent) => OnAnswer(request, outcome, data, isSilent)));
    }

    /// <summary>
    /// Asks a server, and once more when the answer may have got lost. Whoever has waited in silence for the whole time needn't
    /// do so again.
    /// </summary>
    /// <param name="longest">Seconds for both questions.</param>
    /// <param name="ask">Is given the seconds until it counts as silence.</param>
    private IEnumerator<Wait> AskTwice(
        string name, float timeOut, float longest, Func<float, HttpRequest> ask, Action<HttpOutcome, byte[], bool> answered)
    {
        int before = drops;
        double last = App.Now(Clock.Wall) + longest;
        for (int attempt = 1; ; attempt++)
        {
            double end = App.Now(Clock.Wall) + timeOut;
            using HttpRequest http = ask(timeOut);
            yield return Wait.Until(() => http.Finished || drops != before);
            if (drops != before)
                yield break;
            if (http.Outcome != HttpOutcome.Done)
                Log.Warn($"{name}: {http.Outcome} {http.Status} {http.Error}");
            bool isSilent = App.Now(Clock.Wall) >= end;
            if (http.Outcome != HttpOutcome.Unanswered || isSilent || attempt == ATTEMPTS)
            {
                answered(http.Outcome, http.Data, isSilent);
                yield break;
            }
            timeOut = (float)Math.Min(GameTableManager.Instance.ReWebRequestTimeOut, last - App.Now(Clock.Wall));
        }
    }

    private void OnAnswer(WebRequestEvent request, HttpOutcome outcome, byte[] data, bool isSilent)
    {
        if (!request.IsAside)
            UIIndicator.Instance.StopIndicator(isCheckPacket: true);
        if (outcome == HttpOutcome.Unanswered)
        {
            Miss(request);
            if (isSilent)
                OnSilence();
        }
        if (outcome != HttpOutcome.Done)
            EndUnanswered(request);
        else if (!IsSessinExpire(request, data))
            End(request, data);
    }

    private void EndUnanswered(WebRequestEvent request)
    {
        if (!request.IsAside && !WebPolicy.IsSilentWithoutAnswer(request.url) && !WebPolicy.GoesWithoutLogin(request.url))
            UINetworkErrorPopup.OpenModal();
        End(request, data: null);
    }

    // What the answer makes the game ask next goes before all that waits.
    private void End(WebRequestEvent request, byte[]? data)
    {
        mInProcess = null;
        if (data != null)
            Hear(request);
        RequestCallBack(request, data);
        if (data != null)
            CatchUp();
    }

    private void RequestCallBack(WebRequestEvent request, byte[]? data)
    {
        if (!request.IsAside)
            CheckStopIndicator();
        request.Answer(data);
    }

    /// <summary>Gives the touches back when there is nothing to wait for, or when the player has to answer something.</summary>
    private void CheckStopIndicator()
    {
        bool isAsked = UIManager.Instance.FindUIWindow<UIWindowDialogCommon>(active: true, dialog => dialog.IsResendPopup) != null;
        if (isAsked || !IsAwaited
            || (GameSceneManager.Instance.GetCurSceneType() != GameSceneType.StageScene && LocalModeManager.IsNeedStopPacket))
            UIIndicator.Instance.StopIndicator();
    }
}
