using Game.Player.Saves;

namespace Game.Player;

/// <summary>Playing on when the server is out of reach, and what is kept of the player for it.</summary>
public sealed partial class LocalModeManager : MonoSingleton<LocalModeManager>
{
    private const short FIRST_HELPER = 100;
    private const short SECOND_HELPER = 190;

    // The bakery, and the floor above it.
    private static readonly int[] FirstFloors = [90100, 91100];

    private bool isLocal;

    /// <summary>Whether the game is played without the server now.</summary>
    public static bool IsLocal => IsInstance() && Instance.isLocal;

    /// <summary>Whether this machine's own save goes over to the account that signs in now.</summary>
    public bool IsExistFirstLocalInfo { get; private set; }

    /// <summary>Whether only a newer version can speak to the server.</summary>
    public bool IsNeedVersionUp { get; set; }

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

    /// <summary>Plays on without the server, with what the save knows of the player.</summary>
    /// <param name="isSceneStart">The game begins so.</param>
    public void SetLocalMode(bool isSceneStart = false)
    {
        OpenSave();
        IsLocalMode = true;
        UserManager user = UserManager.Instance;
        user.SetSessionId("");
        user.SetUserName(UserName);
        if (isSceneStart)
            user.ConsDefeatFromLocalSync(Save.mListLocal);
        foreach (CharacterInfo helper in DicCharacter.Values.ToArray())
            InventoryManager.Instance.SetCharacterItem(new Character { mIndex = helper.index, mLevel = helper.mLevel });
        user.SetHeartTime(HeartRT);
        user.SetEquip(BuddyId);
        InventoryManager.Instance.SetGoodsQuantity(GoodsType.Heart, Heart, questCheck: false);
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

    /// <summary>Closes a question to send again that lies below the one about going online.</summary>
    public void CheckOverlapOnlineRetryPopup() =>
        UIManager.Instance.FindUIWindow<UIWindowDialogCommon>(active: true, dialog => dialog.IsResendPopup)?.Close();

    /// <summary>Opens the save of the present account; that of this machine when the account's was never filled.</summary>
    private void OpenSave()
    {
        if (UserKey != 0 && FloorAllInfo.floors.Length == 0)
        {
            UserKey = 0;
            Initialize();
        }
        if (UserKey != 0)
            return;
        if (FloorAllInfo.floors.Length == 0)
            FloorAllInfo = new RSFloorAllPacketBody { floors = FirstFloors, themes = FirstFloors };
        if (DicCharacter.Count > 0)
            return;
        foreach (short helper in (short[])[FIRST_HELPER, SECOND_HELPER])
            DicCharacter[helper] = new CharacterInfo { index = helper, mLevel = 1 };
        BuddyId = FIRST_HELPER;
    }
}
