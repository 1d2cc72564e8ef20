namespace Game.Net;

// What the server has done while its answer was lost.
public sealed partial class WebManager
{
    private bool hasMissed;

    /// <summary>A login has told everything about the player.</summary>
    public void OnToldAnew() => hasMissed = false;

    /// <summary>The server may have given or taken something, and nobody here was told.</summary>
    private void Miss(WebRequestEvent request) => hasMissed |= !WebPolicy.CanRepeat(request.url);

    /// <summary>Has the player told anew, as soon as there are answers again. Nothing changes under a running stage.</summary>
    private void CatchUp()
    {
        // The refusal of a login is an answer, too: without a pause it would lead to the next one.
        bool isAble = IsOnlineMode && mBackupQueue == null && App.Now(Clock.Wall) >= nextTry;
        if (hasMissed && isAble && GameSceneManager.Instance.GetCurSceneType() == GameSceneType.LobbyScene)
            LogInAgain(request: null, callback: null);
    }
}
