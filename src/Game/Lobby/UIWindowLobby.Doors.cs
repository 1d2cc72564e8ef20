namespace Game.Lobby;

// What the buttons do.
public sealed partial class UIWindowLobby
{
    private const int TEXT_NO_STARS_YET = 1016005;

    public void OnStage() => WebManager.Instance.OnWebRequestQuickLogin(isOnline =>
    {
        if (!isOnline)
            return;
        if (User.GetClearStageList().Count == 0)
            UIWindowToast.Open(GameTableManager.GetText(TEXT_NO_STARS_YET), 1);
        else
            OpenStarMap(tab: 0);
    });

    [Opens(Shortcuts.STAGELIST)]
    private static void OpenStageList() => mInst?.OnStage();

    [Opens(Shortcuts.STAGE)]
    private static void OpenBestStage() => mInst?.OnBestStage();

    [Opens(Shortcuts.GUESTS)]
    private static void OpenGuests() => mInst?.OnSpecialStage();

    [Opens(Shortcuts.FILMS)]
    private static void OpenFilms() => mInst?.OnClickOva();

    /// <param name="tab">0 for all stages, 1 for those with missing stars.</param>
    public void OpenStarMap(int tab) =>
        UIManager.Instance.OpenModalWindow<UIWindowStarCollection>()?.SetChangeStageSceneEvent(GameStartCallBack, tab);

    public void OnSpecialStage() => UISpecialStageReady.Open(() => mChangeStageSceneCallback?.Invoke());
    public void OnMailClick() => UIUtils.ShortcutsUI(Shortcuts.MAIL);
    public void OnMissionClick() => UIUtils.ShortcutsUI(Shortcuts.QUEST);
    public void OnCharacterClick() => UIUtils.CreateInvenUI();
    public void OnShopClick() => UIUtils.CreateShopUI(ShopTabTalbeType.None);
    public void OnFriendClick() => UIUtils.CreateFriendUI();
    public void OnGuildClick() => UIUtils.CreateGuildUI();
    public void OnAttendanceClick() => UIUtils.ShortcutsUI(Shortcuts.ATTENDANCE);

    public void OnBattlePassClick()
    {
        if (CheckEventNotice())
            UIUtils.ShortcutsUI(Shortcuts.BATTLEPASS);
    }

    public void OnClickBoard()
    {
        if (!CheckEventNotice())
            return;
        WebManager.Instance.OnWebRequestQuickLogin(isOnline =>
        {
            if (isOnline && UIBoardWindow.IsOfYesterday)
                WebManager.Instance.RequestEventBannerAll(_ => Open());
            else if (isOnline)
                Open();
        });

        static void Open() => UIManager.Instance.OpenModalWindow<UIBoardWindow>();
    }

    public void OnSettingClick() => UIManager.Instance.OpenModalWindow<UIOptionPopup>();
    public void OnOptionClick() => mOption.Open();
    public void OnClickHide() => UIManager.Instance.OpenModalWindow<UIWindowLobbyUIOff>();
    public void OnClickCurFloor() => LobbyBGManager.Instance.OnClickCurFloor();
    public void OnClickFaceBook() => App.Device.OpenLink(GameTableManager.Instance.ContentsConf?.noticeLink ?? "");
    public void OnClickOva() => UIManager.Instance.OpenModalWindow<UIWindowOva>();

    /// <summary>Whether the player has come far enough for events; else he is told how far that is.</summary>
    private static bool CheckEventNotice()
    {
        if (User.IsShowEventNotice())
            return true;
        UIUtils.TellWhenOpen(GameTableManager.Instance.ContentsConf?.eventStart ?? 0);
        return false;
    }
}
