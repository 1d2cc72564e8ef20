namespace Game.Player;

/// <summary>
/// The one place where what the player owns changes. A grant carries the new total, so that the same one twice gives
/// nothing twice.
/// </summary>
public sealed partial class InventoryManager : Singleton<InventoryManager>, IPlayerService
{
    /// <summary>A list that came before the lobby was there.</summary>
    private InvenItem[]? mItemAll;

    /// <summary>Goods that come now are shown later.</summary>
    private bool isQuiet;

    /// <summary>Before the lobby is there the tables may be missing, so whatever comes has to wait.</summary>
    public static bool IsReady => GameSceneManager.Instance.GetCurSceneType() > GameSceneType.PatchScene;

    private static UserManager User => UserManager.Instance;
    private static LocalModeManager Save => LocalModeManager.Instance;

    public void Forget() => mItemAll = null;

    public void ItemQuantityChange(RewardItem item)
    {
        // What was paid before the game last ended may come earlier than the lobby. A list that still waits for that is older.
        mItemAll = mItemAll?.Where(known => known.itemId != item.itemId).ToArray();
        InvenQuantityChange(UIUtils.GetItemType(item.itemId), item);
    }

    public void ItemQuantityChange(InvenItem item) =>
        ItemQuantityChange(new RewardItem { itemId = item.itemId, total = item.quantity, expire = item.expire });

    public void InvenQuantityChange(ItemType type, RewardItem item)
    {
        switch (type)
        {
            case ItemType.Goods: AddGoodsItem(item); break;
            case ItemType.Character: SetCharacterItem(item); break;
            case ItemType.CharacterPieces: SetPiecesItem(item); break;
            case ItemType.Special: SetSpecialItem(item); break;
            case ItemType.Theme: LobbyBGManager.Instance.AddHaveTheme(item.itemId); break;
        }
    }

    /// <summary>Takes what a reply gives. What came by mail isn't there yet and counts as a letter.</summary>
    /// <param name="source">Where it came from, for those who count it, as "Attend".</param>
    public void Receive(IEnumerable<RewardItem>? items, string source = "")
    {
        foreach (RewardItem item in items ?? [])
        {
            if (item.byMail != 0)
            {
                User.AddMailTotalCount();
                continue;
            }
            ItemQuantityChange(item);
            if (source != "")
                LogManager.RewardItemLogSend(item, source);
        }
    }

    /// <summary>
    /// The same for a draw that is still being shown: who shows it raises <see cref="EventGoodsChange"/> when the player sees
    /// what he got.
    /// </summary>
    public void ReceiveQuietly(IEnumerable<RewardItem>? items, string source)
    {
        isQuiet = true;
        try
        {
            Receive(items, source);
        }
        finally
        {
            isQuiet = false;
        }
    }

    /// <summary>Takes all that the player owns. What he has used up meanwhile, or what has lapsed, isn't among it.</summary>
    public void SetItemAll(InvenItem[] items)
    {
        mItemAll = items;
        foreach (ItemType type in (ItemType[])[ItemType.Special, ItemType.CharacterPieces])
        {
            if (User.GetInventory(type) is { } owned)
                User.SetInvenInfo(type, owned.Where(it => items.Any(item => item.itemId == it.Key)).ToDictionary());
        }
        if (IsReady)
            ItemAllDataSetting();
    }

    public void ItemAllDataSetting()
    {
        (InvenItem[] all, mItemAll) = (mItemAll ?? [], null);
        foreach (InvenItem item in all)
            ItemQuantityChange(item);
        Save.UpdatePieces();
        User.SetInventoryReceivedItems();
    }

    public void AddGoodsItem(RewardItem item)
    {
        if (item.itemId == (int)GoodsType.Star)
        {
            LobbyBGManager.Instance.SetStar((short)item.total, isReserve: false);
            return;
        }
        QuestUpdateCheck(item.itemId, item.total);
        SetGoodsItem(item.itemId, item.total);
        if (item.itemId == (int)GoodsType.Heart)
            User.SetHeartTime(item.heartRT);
    }

    public void SetGoodsQuantity(GoodsType type, long quantity, bool questCheck = true)
    {
        if (questCheck)
            QuestUpdateCheck((int)type, quantity);
        SetGoodsItem((int)type, quantity);
    }

    public void SetGoodsItem(int index, long quantity)
    {
        if (index == (int)GoodsType.Heart)
            Save.Heart = (short)quantity;
        // Whoever shows goods hears of it once, however many have changed.
        if (!isQuiet && quantity != GetGoodsQuantity((GoodsType)index))
            App.Current.AtFrameEnd(typeof(EventGoodsChange), () => UIEvent.Invoke<EventGoodsChange>());
        if (GetInventoryInfo<Goods>(ItemType.Goods, index) is { } goods)
            goods.mCount = quantity;
        else
            User.SetInvenInfo(ItemType.Goods, index, new Goods { mIndex = index, mCount = quantity });
    }

    /// <summary>Quests count what is earned and spent. Hearts grow by themselves and have to be up to date instead.</summary>
    public void QuestUpdateCheck(int index, long quantity)
    {
        if (index == (int)GoodsType.Heart)
            User.UpdateHeartTime();
        else
            QuestManager.Instance.UpdateGoodsQuest(quantity - GetGoodsQuantity((GoodsType)index), index);
    }

    /// <summary>A helper joined the player or learned something.</summary>
    public void SetCharacterItem(RewardItem item)
    {
        Character character = Owned<Character>(ItemType.Character, item.itemId);
        if (character.mLevel != item.lv)
        {
            QuestManager.Instance.UpdatGatherCharQuest(item.itemId, item.lv);
            if (GameTableManager.GetNullableData<CharacterTable>(item.itemId) is { } row)
            {
                LogManager.Send("CharacterLvUp", new Dictionary<string, LogData>
                { ["CharacterID"] = $"{item.itemId}{GameTableManager.GetText(row.name)}", ["Level"] = $"{item.lv}" });
            }
        }
        (character.mLevel, character.mExp, character.mBadge) = (item.lv, item.exp, true);
        Save.UpdateCharacter();
        BadgeEventSend(show: true);
    }

    /// <summary>One of the helpers that the player has had before.</summary>
    public void SetCharacterItem(InvenChar item)
    {
        Character character = Owned<Character>(ItemType.Character, item.charId);
        (character.mLevel, character.mExp, character.mBadge) = (item.lv, item.exp, false);
    }

    public void SetCharacterItem(Character character) => User.SetInvenInfo(ItemType.Character, character.mIndex, character);

    public void SetPiecesItem(RewardItem item) => SetPiecesItem(item.itemId, (int)item.total);
    public void SetPiecesItem(InvenPiece item) => SetPiecesItem(item.itemId, item.quantity);

    public void SetPiecesItem(int itemId, int totalCount)
    {
        Pieces pieces = Owned<Pieces>(ItemType.CharacterPieces, itemId);
        pieces.mCount = totalCount;
        SetPiecesItem(pieces);
    }

    public void SetPiecesItem(Pieces pieces)
    {
        User.SetInvenInfo(ItemType.CharacterPieces, pieces.mIndex, pieces);
        Save.UpdatePieces();
    }

    public void SetSpecialItem(RewardItem item) => SetSpecialItem(item.itemId, (int)item.total, item.expire);

    public void SetSpecialItem(int index, int total, long expire = 0)
    {
        SpecialItem item = Owned<SpecialItem>(ItemType.Special, index);
        (item.mCount, item.mExpire) = (total, expire);
        User.SetInvenInfo(ItemType.Special, index, item);
    }

    /// <summary>The player's thing of that id; a new one when he has none yet.</summary>
    private T Owned<T>(ItemType type, int index) where T : Inventory, new()
    {
        if (GetInventoryInfo<T>(type, index) is { } owned)
            return owned;
        T thing = new() { mIndex = index };
        User.SetInvenInfo(type, index, thing);
        return thing;
    }
}
