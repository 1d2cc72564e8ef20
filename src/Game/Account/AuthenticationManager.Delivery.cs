using Game.Account.Platforms;

namespace Game.Account;

// Platforms answer when they like. Their answers wait until a scene is there that can take them.
public sealed partial class AuthenticationManager
{
    private const int MOST_GOOGLE_FAILURES = 2;
    private const double GOOGLE_FAILS_WITHIN = 2;

    /// <summary>The only one whose answer counts; null as soon as whoever asked has heard it.</summary>
    private PlatformQuestion? lastQuestion;

    private int mCntFailGoogleLogin;

    /// <summary>Whether a platform is asking the player who he is. The game comes back from that by itself.</summary>
    public static bool IsDoingPlatformLogin => IsInstance() && Instance.lastQuestion != null;

    /// <summary>Only the device is asked. Should nobody answer, the game can begin without the server.</summary>
    public bool IsDoingImmediatelyStart => lastQuestion is { Type: LoginType.DeviceID };

    /// <summary>The player himself broke off, and needn't be told that it failed.</summary>
    public bool IsCanceledOnPlatformLogin => lastQuestion is { IsCanceled: true };

    /// <summary>Hands the last answer to whoever asked.</summary>
    public void DoPlatformLoginCallback()
    {
        if (lastQuestion is not { IsSuccess: { } isSuccess } question || IsGoogleTriedAgain(question))
            return;
        question.Callback(isSuccess);
        // Whoever was called may have asked anew.
        if (lastQuestion == question)
            lastQuestion = null;
    }

    /// <summary>Whether an answer still counts. What comes too late or a second time is nobody's.</summary>
    private bool IsOpen(PlatformQuestion question) => question == lastQuestion && question.IsSuccess == null;

    /// <summary>
    /// A platform has answered. When what was kept of the last time is worth nothing any more, the player is asked
    /// anew, once.
    /// </summary>
    private void ReservePlatformLoginCallback(PlatformQuestion question, bool isSuccess)
    {
        if (!IsOpen(question))
            return;
        if (question.IsQuick && !isSuccess)
        {
            SetPlatformToken(question.Type, "");
            if (WebManager.IsConnectInternet())
            {
                PlatformLogin(question.Type, question.Callback);
                return;
            }
        }
        question.IsSuccess = isSuccess;
        new SigninCallback().PostMessage();
    }

    /// <summary>Google fails at once now and then for no reason.</summary>
    private bool IsGoogleTriedAgain(PlatformQuestion question)
    {
        if (question.Type != LoginType.GooglePlay)
            return false;
        bool isSoon = App.Now(Clock.Wall) < question.Time + GOOGLE_FAILS_WITHIN;
        if (question.IsSuccess == true || mCntFailGoogleLogin == MOST_GOOGLE_FAILURES || !isSoon)
        {
            mCntFailGoogleLogin = 0;
            return false;
        }
        mCntFailGoogleLogin++;
        PlatformLogin(LoginType.GooglePlay, question.Callback);
        return true;
    }
}
