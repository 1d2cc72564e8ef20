using Game.Player.Saves;

namespace Game.Player;

/// <summary>Playing on when the server is out of reach, and what is kept of the player for it.</summary>
public sealed partial class LocalModeManager : MonoSingleton<LocalModeManager>, IPlayerService
{
    private const short SECOND_HELPER = 190;

    /// <summary>Seconds for which it holds that the server answers, or doesn't.</summary>
    private const float STILL_TRUE = 10;

    // The bakery, and the floor above it.
    private static readonly int[] FirstFloors = [90100, 91100];

    private bool isLocal;

    /// <summary>The player has read that he plays alone.</summary>
    private bool isTold;

    private Routine? telling;

    /// <summary>Whether the game is played without the server now.</summary>
    public static bool IsLocal => IsInstance() && Instance.isLocal;

    /// <summary>Whether this machine's own save goes over to the account that signs in now.</summary>
    public bool IsExistFirstLocalInfo { get; private set; }

    /// <summary>Whether only a newer version can speak to the server.</summary>
    public bool IsNeedVersionUp { get; set; }

    private static bool IsSigningIn =>
        AuthenticationManager.IsDoingPlatformLogin && !AuthenticationManager.Instance.IsDoingImmediatelyStart;

    public bool IsLocalMode
    {
        set
        {
            if (isLocal == value)
                return;
            isLocal = value;
            UIEvent.Invoke<EventLocalMode>();
        }
    }

    /// <summary>Puts the save of whoever logs out away. It waits for him.</summary>
    public void Forget() => UserKey = 0;

    /// <summary>Whether a request would only wait in vain.</summary>
    public static bool IsNeedStopPacket => Instance.CheckLocalMode() && !IsTryingConnectOnline;

    /// <summary>Plays on without the server when that is possible now. True when it is so.</summary>
    /// <param name="checkNetwork">Only without a connection at all.</param>
    public bool CheckLocalMode(bool checkNetwork = true)
    {
        if (isLocal)
            return true;
        if (IsSigningIn || !IsCanLocalMode(checkNetwork))
            return false;
        switch (GameSceneManager.Instance.GetCurSceneType())
        {
            case GameSceneType.StartScene:
                // Nobody is there yet who had to be told.
                isLocal = true;
                return true;
            case GameSceneType.None or GameSceneType.LoginScene:
                if (!OpenWantedSave())
                    return false;
                LocalModeStart();
                return true;
            case GameSceneType.PatchScene:
            case GameSceneType.LobbyScene when !UIWindowLoading.IsEnded():
                SetLocalMode();
                return true;
            default:
                return false;
        }
    }

    public bool IsCanLocalMode(bool checkNetwork = true) => !isLocal && !(checkNetwork && WebManager.IsConnectInternet());

    /// <summary>Begins the game without the server.</summary>
    public void LocalModeStart()
    {
        OpenTownOfPlay();
        SetLocalMode(isSceneStart: true);
        if (GameSceneManager.Instance.GetCurSceneType() < GameSceneType.PatchScene)
            GameSceneManager.Instance.ChangeScene(GameSceneType.PatchScene, LobbyScene.Data());
    }

    /// <summary>Plays on without the server, with what the save knows of the player.</summary>
    /// <param name="isSceneStart">The game begins so.</param>
    public void SetLocalMode(bool isSceneStart = false)
    {
        if (!isSceneStart && AuthenticationManager.Instance.HasLeft)
            return;
        AuthenticationManager.Instance.ResetAccountFind();
        OpenSave();
        bool isNews = isSceneStart || !isLocal;
        IsLocalMode = true;
        FillPlayer(isSceneStart);
        if (!isNews)
            return;
        isTold = false;
        telling?.Stop();
        telling = Run(TellPlayer());
    }

    /// <summary>A window says what the notice would.</summary>
    public void OnTold() => isTold = true;

    private void FillPlayer(bool isSceneStart)
    {
        UserManager user = UserManager.Instance;
        user.SetSessionId("");
        user.SetUserName(UserName);
        if (isSceneStart)
            user.ConsDefeatFromLocalSync(Save.mListLocal);
        AuthenticationManager.Instance.IsSelfLogout = false;
        AuthenticationManager.Instance.Arrive();
        foreach (CharacterInfo helper in DicCharacter.Values.ToArray())
            InventoryManager.Instance.SetCharacterItem(new Character { mIndex = helper.index, mLevel = helper.mLevel });
        user.SetHeartTime(HeartRT);
        user.SetEquip(BuddyId);
        InventoryManager.Instance.SetGoodsQuantity(GoodsType.Heart, Heart, questCheck: false);
        if (Tutos.Length > 0)
            TutorialManager.Instance.SetCompletList([.. Tutos]);
        if (OVAPlayed.Length > 0)
            user.SetUserOvaPlayed(OVAPlayed);
        SetDeviceTime();
    }

    /// <summary>Gives the town and the player's pieces what the save knows of them, once the tables are there.</summary>
    public void SetLocalMode_AfterPatch()
    {
        if (!isLocal)
            return;
        SaveBestStage();
        LobbyBGManager.Instance.Reset();
        LobbyBGManager.Instance.SaveFloorData(FloorAllInfo);
        foreach (Pieces pieces in DicPieces.Values.ToArray())
            InventoryManager.Instance.SetPiecesItem(pieces.mIndex, pieces.mCount);
    }

    /// <summary>Stages that were won without the server count, whatever it knows of them.</summary>
    public void SaveBestStage()
    {
        UserManager.Instance.SetBestStageIndex(StageModeType.Hard, HardBestStage);
        UserManager.Instance.SetBestStageIndex(StageModeType.Normal, NormalBestStage);
    }

    /// <summary>Says so once the player can read it.</summary>
    private IEnumerator<Wait> TellPlayer()
    {
        bool isThere;
        double knocked;
        yield return Wait.Frame;
        // Whoever has begun to play mustn't be interrupted. But a whole stage may have passed since the server fell silent.
        do
        {
            knocked = App.Now(Clock.Wall);
            using HttpRequest knock = WebManager.Knock();
            yield return Wait.Until(() => knock.Finished);
            isThere = knock.Outcome == HttpOutcome.Done;
            yield return Wait.Until(CanPlayerRead);
        }
        while (App.Now(Clock.Wall) - knocked > STILL_TRUE);
        // Whoever has signed in elsewhere reads that instead.
        if (!isLocal || IsTryingConnectOnline || WebManager.Instance.IsElsewhere)
            yield break;
        if (isThere)
            OnClickOffline(callbackOnline: null);
        else if (!isTold)
            UIWindowDialogOffline.Open(isOffline: false, OnOfflineRead);
    }

    /// <summary>Not between two scenes, nor in the middle of a move.</summary>
    private static bool CanPlayerRead()
    {
        GameSceneManager scenes = GameSceneManager.Instance;
        return !scenes.IsChanging && !UIUtils.IsCurtainDown && scenes.GetCurSceneType() > GameSceneType.PatchScene
            && (scenes.GetCurSceneType() != GameSceneType.StageScene || PuzzleStageManager.Instance.IsPlayersTurn);
    }

    // The dialog's second button is the way back.
    private void OnOfflineRead(DialogButtonClickType answer)
    {
        if (answer == DialogButtonClickType.Cancel)
            OnClickOffline(callbackOnline: null, isAsk: false);
    }

    /// <summary>
    /// Whoever asks for a certain town can only go on with the save of that one: an empty town would look like a loss. False when
    /// there is none here.
    /// </summary>
    private bool OpenWantedSave()
    {
        if (WebManager.Instance.mRsFindLogin is not { } town)
            return !AuthenticationManager.Instance.IsNamed;
        if (!IsKept(town.userKey))
            return false;
        // What was played here since may be ahead of it.
        if (!IsExistFirstLocalInfo)
            UserKey = town.userKey;
        return true;
    }

    private static bool IsFilled(UserInfoTotal save) => save.mFloorAllInfo.floors.Length > 0 || save.mListLocal.Count > 0;

    /// <summary>Opens the save of the present account; that of this machine when the account's was never filled.</summary>
    private void OpenSave()
    {
        if (UserKey != 0 && !IsFilled(Save))
        {
            UserKey = 0;
            Initialize();
        }
        if (FloorAllInfo.floors.Length == 0)
            FloorAllInfo = new RSFloorAllPacketBody { floors = FirstFloors, themes = FirstFloors };
        if (DicCharacter.Count > 0)
            return;
        foreach (short helper in (short[])[GameTables.FIRST_HELPER, SECOND_HELPER])
            DicCharacter[helper] = new CharacterInfo { index = helper, mLevel = 1 };
        BuddyId = GameTables.FIRST_HELPER;
    }
}
