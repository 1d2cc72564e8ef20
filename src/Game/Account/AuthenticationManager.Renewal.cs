namespace Game.Account;

// Signs the player in again while he plays, without a word to him.
public sealed partial class AuthenticationManager
{
    private const int TEXT_ELSEWHERE = 100001107;

    private Action<bool>? mCallbackOnRelogin;

    public void OnAutoLoginFromLobby(Action<bool>? callback, bool isCancel)
    {
        mCallbackOnRelogin += callback;
        isDoingLoginOnGaming = true;
        AskLoginDialog(HasLatestLogin ? new LoginAttempt(LatestLoginType, LatestLoginID) : new LoginAttempt(LoginType.DeviceID), isCancel);
    }

    /// <summary>The player is signed in again: whoever waited for it goes on.</summary>
    public void OnRelogin() => EndRelogin(isSuccess: true);

    /// <param name="errCode">-1 when the server couldn't be reached, -2 when nobody wanted to go on.</param>
    public void OnFailRelogin(int errCode)
    {
        isDoingLoginOnGaming = false;
        // Whoever plays on without the server isn't told so again at the end of each stage.
        bool isAsked = WebManager.Instance.IsNetworkErrorBackupQueue();
        EndRelogin(isSuccess: false);
        // Of repairs and new versions he has read already.
        bool isTold = WebManager.Instance.IsSystemChecking || LocalModeManager.Instance.IsNeedVersionUp;
        if (!WebManager.Instance.CallbackOnLocalMode() || !isAsked || isTold || errCode != -1)
            return;
        CloseToast();
        UINetworkErrorPopup.OpenModal();
    }

    /// <summary>
    /// Whoever played on without the server may have signed in on another computer meanwhile. A login here throws him out there,
    /// so he is asked first.
    /// </summary>
    private static void AskIfElsewhere(RSFindLoginPacketBody town, Action goOn)
    {
        if (!LocalModeManager.IsLocal || town.elsewhere == 0)
        {
            goOn();
            return;
        }
        // What waits for the login keeps the touches, and he has to answer.
        UIIndicator.Instance.StopIndicator();
        UIWindowDialogCommon.Open(DialogButtonOptionType.EdgeAndButtonTwo, TEXT_ELSEWHERE, answer =>
        {
            if (answer == DialogButtonClickType.Confirm)
            {
                goOn();
                return;
            }
            LocalModeManager.Instance.CheckFailOnlineFromOffline(isCancel: true);
            WebManager.Instance.StayAlone();
        });
    }

    private void EndRelogin(bool isSuccess) => Once.Call(ref mCallbackOnRelogin, isSuccess);
}
