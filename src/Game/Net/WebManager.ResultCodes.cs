namespace Game.Net;

// What every reply may say, whatever was asked. The caller still hears it.
public sealed partial class WebManager
{
    private const int TEXT_NEW_VERSION = 100000058;
    private const int TEXT_OLD_TOWN = 100001109;
    private const int TEXT_LEAVE = 100000084;
    private const int TEXT_BLOCKED = 100000143;
    private const int TEXT_SIGNED_IN_ELSEWHERE = 4800108;

    /// <summary>Codes of which the player only has to read.</summary>
    private static readonly Dictionary<ResponseError, int> News = new()
    {
        [ResponseError.ACCOUNT_WITHDRAW] = 11000253,
        [ResponseError.NO_MORE_HEART_SEND] = 11002020,
        [ResponseError.STAGE_NOTPLAY] = 11000256,
        [ResponseError.ALREADY_FLOOR_REWARD] = 11003013,
        [ResponseError.MAIL_EXPIRED] = 11000257,
    };

    /// <summary>Whether nobody can go on as he is, whatever he asks. To try again would be in vain.</summary>
    public static bool EndsSession(int code) =>
        (ResponseError)code is ResponseError.ACCOUNT_BLOCKED or ResponseError.VERSION_WRONG or ResponseError.OVERLAP_LOGIN;

    public void ShowErrorPopup(int code)
    {
        switch ((ResponseError)code)
        {
            case ResponseError.ACCOUNT_BLOCKED:
                Tell(code, TEXT_BLOCKED, LeaveBlocked);
                break;
            case ResponseError.OVERLAP_LOGIN:
                IsElsewhere = true;
                CallbackOnLocalMode();
                UserManager.Instance.SetSessionId("");
                Tell(code, TEXT_SIGNED_IN_ELSEWHERE, Leave);
                break;
            case ResponseError.VERSION_WRONG:
                AskForNewVersion(code);
                break;
            case var known when News.TryGetValue(known, out int text):
                Tell(code, text, leave: null);
                break;
        }
    }

    /// <param name="leave">Where the code leads out of the game. Whoever is playing reads why, however fast he clicks.</param>
    private static void Tell(int code, int text, Action? leave)
    {
        var dialog = UIWindowDialogCommon.SystemMessageOpen(
            DialogButtonOptionType.EdgeAndButtonOne, UIUtils.WithCode(text, code), _ => leave?.Invoke());
        if (leave != null)
            dialog?.SetAnsweredByButtons();
    }

    private static void AskForNewVersion(int code)
    {
        LocalModeManager.Instance.IsNeedVersionUp = true;
        // A server that was renewed meanwhile hasn't told its new version.
        string wanted = GameSceneManager.Instance.Configuration?.DomainInfo?.versions.LastOrDefault()?.version ?? GameConfiguration.AppVersion;
        // A family's town may be renewed later than its games.
        bool isTownOld = System.Version.TryParse(wanted, out System.Version? town) && town < System.Version.Parse(GameConfiguration.AppVersion);
        string text = UIUtils.WithCode(isTownOld ? TEXT_OLD_TOWN : TEXT_NEW_VERSION, code);
        if (!isTownOld && wanted != GameConfiguration.AppVersion)
            text += $"\n{GameConfiguration.AppVersion} → {wanted}";
        string store = isTownOld ? "" : GameSceneManager.Instance.Configuration?.GoogleStoreURL ?? "";
        var dialog = UIWindowDialogCommon.SystemMessageOpen(DialogButtonOptionType.ButtonOne, text, answer =>
        {
            if (store != "" && answer == DialogButtonClickType.Confirm)
                App.Current.Device.OpenLink(store);
            else
                GameSceneManager.QuitGame();
        });
        if (store == "")
            dialog?.SetButtonLabel(0, TEXT_LEAVE);
        dialog?.SetDontClose(isDontCloseConfirm: true, isDontCloseCancel: true);
        dialog?.SetAnsweredByButtons();
    }

    private void LeaveBlocked()
    {
        CallbackOnLocalMode();
        if (GameSceneManager.Instance.GetCurSceneType() == GameSceneType.LoginScene)
            return;
        UserManager.Instance.SetSessionId("");
        AuthenticationManager.Instance.AllPlatformLogout();
        Leave();
    }

    private void Leave()
    {
        CallbackOnLocalMode();
        UIOptionPopup.SendLoginScene();
    }
}
