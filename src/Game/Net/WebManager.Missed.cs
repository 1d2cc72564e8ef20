namespace Game.Net;

// What the server has done while its answer was lost.
public sealed partial class WebManager
{
    private bool hasMissed;

    /// <summary>The server may have given or taken something, and nobody here was told.</summary>
    private void Miss(WebRequestEvent request) => hasMissed |= !WebPolicy.GoesWithoutLogin(request.url);

    /// <summary>Has the player told anew, as soon as there are answers again. Nothing changes under a running stage.</summary>
    private void CatchUp()
    {
        if (!hasMissed || !IsOnlineMode || mBackupQueue != null || GameSceneManager.Instance.GetCurSceneType() != GameSceneType.LobbyScene)
            return;
        hasMissed = false;
        LogInAgain(request: null, isSuccess => hasMissed |= !isSuccess);
    }
}
