namespace Game.Player;

// The player's bag, and the helper that comes along.
public sealed partial class UserManager
{
    public Dictionary<int, Inventory>? GetInventory(ItemType type) => mUserData?.mInven.mInvenList.GetValueOrDefault(type);
    public Inventory? GetInventoryItem(ItemType type, int index) => GetInventory(type)?.GetValueOrDefault(index);

    /// <summary>Puts other things in place of all of one kind.</summary>
    public void SetInvenInfo(ItemType type, Dictionary<int, Inventory> things) => Data.mInven.mInvenList[type] = things;

    /// <summary>Puts a thing into the bag, in place of one with its id.</summary>
    public void SetInvenInfo(ItemType type, int index, Inventory inven)
    {
        if (GetInventory(type) is { } things)
            things[index] = inven;
        else
            SetInvenInfo(type, new Dictionary<int, Inventory> { [index] = inven });
        InventoryBadgeCheck(inven);
    }

    public void InventoryBadgeCheck(Inventory inven)
    {
        switch (inven)
        {
            case Pieces pieces:
                pieces.mBadge = GameTableManager.Instance.ContentsConf is { } conf && pieces.mCount >= conf.charSynthRequire;
                if (pieces.mBadge)
                    InventoryManager.Instance.BadgeEventSend(show: true);
                pieces.mBadge |= pieces.mIndex == (int)GoodsType.MysteryPiece && InventoryManager.IsPieceAdvertWaiting();
                break;
            case SpecialItem { mIndex: InventoryManager.GACHA_TICKET } tickets:
                InventoryManager.Instance.BadgeEventSend(tickets.mCount > 0);
                break;
        }
    }

    /// <summary>The helper that comes along.</summary>
    public short GetBuddy() => mUserData?.mInven.mBuddy ?? 0;

    public void SetEquip(short index) => Save.BuddyId = Data.mInven.mBuddy = index == 0 ? GameTables.FIRST_HELPER : index;

    /// <summary>The helper on the player's picture.</summary>
    public short GetAvatar() => mUserData?.mInven.mAvatar ?? 0;
    public void SetAvatar(short index) => Data.mInven.mAvatar = index == 0 ? GameTables.FIRST_HELPER : index;

    /// <summary>The helper for a stage. Stages of the day lend theirs.</summary>
    public Character? GetHelper(StageModeType mode, int index)
    {
        if (mode != StageModeType.Special)
            return GetInventoryItem(ItemType.Character, GetBuddy()) as Character;
        return GameTableManager.GetData<SpecialStageTable>(index, out var stage)
            ? new Character { mIndex = stage.character, mLevel = stage.characterLv }
            : null;
    }

    /// <summary>When the next draw is free, in server seconds.</summary>
    public long GetGachaTime() => mUserData?.mGachaInfo.mTime ?? 0;
    public void SetGachaInfo(long time) => Data.mGachaInfo.mTime = time;
}
