namespace Ways;

// The way home, from anywhere.
public abstract partial class Resident
{
    /// <summary>Seconds in which every player finds the way home, once his line is sound.</summary>
    private const float PATIENCE = 180;

    private void GoHome()
    {
        MendLine();
        const int REST = 25, LONG_REST = 100, IN_A_ROW = 4;
        int calm = 0, rests = 0;
        // What came to lie under a finger that clicks on takes its press only after a longer rest.
        for (double end = Played + PATIENCE; calm < 4; Step(++rests % IN_A_ROW == 0 ? LONG_REST : REST))
        {
            if (Played > end)
                throw Fail("There is no way home");
            if (App.HasQuit)
                Restart();
            calm = IsHome ? calm + 1 : 0;
            if (calm == 0 && CanTouch)
                GoNearer();
        }
    }

    /// <summary>What lies at the very top can be answered even when all else waits.</summary>
    private bool CanTouch => (!App.Input.Locks.Any && !UIUtils.IsCurtainDown) || UIManager.Instance.GetSeenUI() is { mCurrentLayer: SortingLayerType.Top };

    private bool IsHome => !LocalModeManager.IsLocal && UserManager.Instance.IsAtRest && WebManager.Instance.IsLoggedIn && !WebManager.Instance.IsExistReqQueue()
        && LobbyBGManager.Instance is { IsDirectingBuyStep: false, AutoBuyCnt: 0 }
        && Visit.Lobby is { } lobby && Buttons.Hindrance(lobby, lobby.mStageNormalMode.Active ? "play" : "challenge") == "";

    private void GoNearer()
    {
        UIBaseWindow? seen = UIManager.Instance.GetSeenUI() ?? Visit.Title;
        if (seen is UIWindowLobby && LocalModeManager.IsLocal)
            seen = Visit.Open<UIWindowTopWidget>();
        string? button = seen switch
        {
            UIWindowLogin => "play",
            UIAccountLoadPopup => "load",
            UIWindowDialogCommon when GameSceneManager.Instance.GetCurSceneType() == GameSceneType.LoginScene => "confirm",
            UIStagePausePopup => "quit",
            UIWindowTopWidget => "offline",
            _ => null,
        };
        if (button != null && Buttons.Hindrance(seen!, button) == "")
        {
            Touch.Tap(Buttons.Find(seen!.Node, button, 0)!.Middle);
            Note($"{button} of {seen.Node.Name}");
        }
        // Where the back key does nothing, one presses what there is.
        else if (Chance.Int(4) > 0)
        {
            Touch.Back();
            Note($"back from {seen?.Node.Name}");
        }
        else if (seen?.Node.GetAll<Button>().Where(it => Buttons.Hindrance(it) == "").ToArray() is { Length: > 0 } buttons)
        {
            Button one = buttons[Chance.Int(buttons.Length)];
            Note($"{Buttons.PathOf(one.Node, App.Root)} on the way home");
            Touch.Tap(one.Middle);
        }
    }
}
