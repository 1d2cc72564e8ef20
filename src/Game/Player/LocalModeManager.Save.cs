using Game.Player.Saves;

namespace Game.Player;

// The save. It follows the player's record at every change, so that it is up to date when the connection breaks.
public sealed partial class LocalModeManager
{
    private const int TEXT_DISK_FULL = 100001103;

    private static readonly object Writing = new();

    private UserInfoTotal? mUserInfoTotal;
    private SaveFolder? folder;
    private bool mIsOpenCacheWriteFailPopup;

    /// <summary>The program ends: no frame comes any more that could write.</summary>
    private bool isEnding;

    /// <summary>Whose save it was before the last change.</summary>
    public long PrevUserKey { get; private set; }

    /// <summary>The account whose save is in use; 0 for that of this machine.</summary>
    public long UserKey
    {
        get => LocalPrefs.GetLongFromKey(LocalPrefs.PREFS_LONG_LOCALMODE_LATEST_USERKEY, 0);
        set
        {
            PrevUserKey = UserKey;
            if (value == PrevUserKey)
                return;
            WriteNow();
            UserInfoTotal? carriedOver = IsExistFirstLocalInfo ? Save : null;
            LocalPrefs.SetLongFromKey(LocalPrefs.PREFS_LONG_LOCALMODE_LATEST_USERKEY, value);
            folder = new SaveFolder(value);
            mUserInfoTotal = carriedOver;
            if (carriedOver != null)
                WriteUserData();
        }
    }

    /// <summary>The id of the last login.</summary>
    public string UID { set => LocalPrefs.SetStringFromKey(LocalPrefs.PREFS_LONG_LOCALMODE_LATEST_UID, value); }

    // The last stages won.
    public short NormalBestStage { get => Save.mUserInfo.normalBestStage; set => Keep(ref Save.mUserInfo.normalBestStage, value); }
    public short HardBestStage { get => Save.mUserInfo.hardBestStage; set => Keep(ref Save.mUserInfo.hardBestStage, value); }
    public short BuddyId { get => Save.mUserInfo.buddyId; set => Keep(ref Save.mUserInfo.buddyId, value); }
    public short BuddyLevel => InventoryManager.Instance.GetCharacterLevel(BuddyId);
    public short Heart { get => Save.mUserInfo.heart; set => Keep(ref Save.mUserInfo.heart, value); }

    /// <summary>Since when the next heart grows, in server seconds.</summary>
    public long HeartRT { get => Save.mUserInfo.heartRT; set => Keep(ref Save.mUserInfo.heartRT, value); }

    /// <summary>Until when the players that were proposed as friends may be shown again, in server seconds.</summary>
    public long TimeFriendRequest
    {
        get => Save.mUserInfo.timeLastReceivedRecommends;
        set => Keep(ref Save.mUserInfo.timeLastReceivedRecommends, value);
    }

    public List<FriendData> ListRecommendAll
    {
        get => Save.mUserInfo.mListRecommendAll;
        set => Keep(ref Save.mUserInfo.mListRecommendAll, value);
    }

    public int[] Tutos => Save.mUserInfo.tutos;
    public int[] OVAPlayed => Save.mUserInfo.ovaPlayed;
    public Dictionary<int, CharacterInfo> DicCharacter => Save.DicCharacter;
    public Dictionary<int, Pieces> DicPieces => Save.DicPieces;
    public RSFloorAllPacketBody FloorAllInfo { get => Save.mFloorAllInfo; set => Keep(ref Save.mFloorAllInfo, value); }
    public string UserName { get => Save.mNickname; set => Keep(ref Save.mNickname, value); }

    private UserInfoTotal Save
    {
        get
        {
            if (mUserInfoTotal == null)
                LoadUserTotal();
            return mUserInfoTotal!;
        }
    }

    private SaveFolder Folder => folder ??= new SaveFolder(UserKey);

    public short BestStage(StageModeType mode) => mode == StageModeType.Hard ? HardBestStage : NormalBestStage;

    public void UpdateBestStage(StageModeType mode, short stageID)
    {
        if (mode == StageModeType.Hard)
            HardBestStage = stageID;
        else if (mode == StageModeType.Normal)
            NormalBestStage = stageID;
    }

    public void UpdateCharacter() => Keep(ref Save.DicCharacter, Owned<Character>(ItemType.Character)
        .ToDictionary(it => it.mIndex, it => new CharacterInfo { index = (short)it.mIndex, mLevel = it.mLevel }));

    public void UpdatePieces() => Keep(ref Save.DicPieces, Owned<Pieces>(ItemType.CharacterPieces)
        .ToDictionary(it => it.mIndex, it => new Pieces { mIndex = it.mIndex, mCount = it.mCount }));

    public void UpdateTutos(IEnumerable<int> list) => Keep(ref Save.mUserInfo.tutos, [.. list]);
    public void UpdateOVA(IEnumerable<int> list) => Keep(ref Save.mUserInfo.ovaPlayed, [.. list]);
    public void UpdateFloorAll(RSFloorAllPacketBody body) => FloorAllInfo = body;

    public void UpdateFloorAll(int[] floors, short step, int[] themes, int[] receivedThemeRewards) =>
        FloorAllInfo = new RSFloorAllPacketBody
        { floors = floors, step = step, themes = themes, rewards = receivedThemeRewards, fRewards = FloorAllInfo.fRewards };

    /// <param name="errands">By their floor.</param>
    public void UpdateSubMissions(long expireTime, IEnumerable<KeyValuePair<int, List<int>>> errands)
    {
        foreach (var (floor, ids) in errands)
            Save.dicSub[floor] = ids;
        Save.mExpireTimeSubmission = expireTime;
        WriteUserData();
    }

    /// <summary>Reads the save of the present account, or begins one. False when there was none.</summary>
    public bool LoadUserTotal()
    {
        bool isThere = Folder.Exists;
        mUserInfoTotal = Folder.Read() ?? (isThere ? new UserInfoTotal() : Folder.ReadTables());
        if (!isThere)
        {
            if (UserKey == 0)
                NormalBestStage = Math.Max(NormalBestStage, EarlyProgress.LastStage);
            Folder.Delete();
            WriteUserData();
        }
        TakeUpUnanswered();
        LogManager.SendOnce("A35_LocalSaveInit");
        return isThere;
    }

    /// <summary>Writes the save once all changes of this frame are made.</summary>
    public void WriteUserData()
    {
        if (isEnding)
            WriteNow();
        else
            App.Current.AtFrameEnd(Writing, WriteNow);
    }

    /// <summary>Begins anew with an empty save.</summary>
    public void Initialize()
    {
        IsExistFirstLocalInfo = false;
        Folder.Delete();
        mUserInfoTotal = new UserInfoTotal();
        WriteUserData();
    }

    /// <summary>The account is gone.</summary>
    public void DeleteCurUserData()
    {
        long gone = UserKey;
        UserKey = 0;
        DeleteTargetUserData(gone);
    }

    public void DeleteTargetUserData(long targetUser)
    {
        new SaveFolder(targetUser).Delete();
        if (targetUser == UserKey)
            mUserInfoTotal = null;
    }

    /// <summary>Asks to make room on a full disk. Any other trouble with writing is only noted.</summary>
    /// <param name="isContinueData">It was the interrupted stage that couldn't be written, not the save.</param>
    public void OpenCacheWriteFailPopup(bool isContinueData, Exception error)
    {
        Log.Error($"Nothing could be saved: {error.Message}");
        if (error is not DiskFullException || mIsOpenCacheWriteFailPopup)
            return;
        UIWindowDialogCommon? dialog = null;
        dialog = UIWindowDialogCommon.SystemMessageOpen(DialogButtonOptionType.EdgeAndButtonOne, TEXT_DISK_FULL, _ =>
        {
            mIsOpenCacheWriteFailPopup = false;
            dialog?.Close();
            if (isContinueData)
                CrashPuzzleDataManager.Instance.SaveCrashPuzzleStageData();
            else
                WriteUserData();
        });
        mIsOpenCacheWriteFailPopup = dialog != null;
        dialog?.SetDontClose(isDontCloseConfirm: true, isDontCloseCancel: true);
    }

    protected override void OnCreated() => Own(App.Quitting.Add(() =>
    {
        isEnding = true;
        WriteNow();
    }), forLife: true);

    private static IEnumerable<T> Owned<T>(ItemType type) => UserManager.Instance.GetInventory(type)?.Values.Cast<T>() ?? [];

    private void Keep<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value))
            return;
        field = value;
        WriteUserData();
    }

    private void WriteNow()
    {
        if (mUserInfoTotal == null)
            return;
        try
        {
            Folder.Write(mUserInfoTotal);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            OpenCacheWriteFailPopup(isContinueData: false, error);
        }
    }
}
