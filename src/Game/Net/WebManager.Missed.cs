namespace Game.Net;

// What the server has done while its answer was lost.
public sealed partial class WebManager
{
    /// <summary>Nobody asks again for what lies farther back.</summary>
    private const int MOST_MISSED = 4;

    /// <summary>Requests without an answer, as long as the server may still give it. A window may have asked for more after the one that counts.</summary>
    private readonly List<WebRequestEvent> missed = [];

    /// <summary>How often that was so since the player was told everything.</summary>
    private int unheard;

    /// <summary>A login has told everything about the player.</summary>
    public void OnToldAnew()
    {
        (unheard, nextTry, silentUntil) = (0, 0, 0);
        missed.Clear();
    }

    /// <summary>The server may have given or taken something, and nobody here was told.</summary>
    private void Miss(WebRequestEvent request)
    {
        if (WebPolicy.CanBeMissed(request.url))
            return;
        unheard++;
        if (missed.Count == MOST_MISSED)
            missed.RemoveAt(0);
        missed.Add(request);
    }

    /// <summary>The server has answered. What was asked for once more has been heard after all.</summary>
    private void Hear(WebRequestEvent request)
    {
        unheard -= missed.RemoveAll(request.IsSame);
        // It keeps its latest answer only.
        missed.Clear();
    }

    /// <summary>
    /// Whoever asks for the same after he got no answer means that one thing, not a second one. By its moment the server knows
    /// the request, and answers it as it did then.
    /// </summary>
    private void AskAgain(string url, RQPacket<PacketBody> envelope)
    {
        foreach (WebRequestEvent request in missed)
            envelope.no = request.MomentOf(url, envelope.body!) ?? envelope.no;
    }

    /// <summary>Has the player told anew, as soon as there are answers again. Nothing changes under a running stage.</summary>
    private void CatchUp()
    {
        // The refusal of a login is an answer, too: without a pause it would lead to the next one.
        bool isAble = IsOnlineMode && !IsElsewhere && mBackupQueue == null && App.Now(Clock.Wall) >= nextTry;
        if (unheard > 0 && isAble && GameSceneManager.Instance.GetCurSceneType() == GameSceneType.LobbyScene)
            LogInAgain(request: null, callback: null);
    }
}
