namespace Game.Player;

// What the rest of the game asks about the player's things.
public sealed partial class InventoryManager
{
    private const short ENDLESS_HEARTS = 1;

    public T? GetInventoryInfo<T>(ItemType type, int index) where T : Inventory => (T?)User.GetInventoryItem(type, index);

    public long GetGoodsQuantity(GoodsType type) => GetInventoryInfo<Goods>(ItemType.Goods, (int)type)?.mCount ?? 0;

    /// <summary>Whether the player can pay. Without a server nothing is bought, and money is asked for elsewhere.</summary>
    public bool CheckGoodsQuantity(GoodsType type, long quantity) =>
        type == GoodsType.Cash || LocalModeManager.IsLocal || GetGoodsQuantity(type) >= quantity;

    /// <summary>0 once the item has lapsed.</summary>
    public int GeSpecialItemCount(int index)
    {
        if (GetInventoryInfo<SpecialItem>(ItemType.Special, index) is not { } item
            || GameTableManager.GetNullableData<ItemTable>(index) is not { } row)
            return 0;
        return row.limitTime == 1 && item.mExpire < User.GetCurrentServerTimeLong() ? 0 : item.mCount;
    }

    public int GetSkillTicketCount() => GeSpecialItemCount((int)GoodsType.GuildRaidSkillTicket);

    /// <summary>The player's helpers.</summary>
    public IEnumerable<Character> Characters =>
        User.GetInventory(ItemType.Character)?.Values.Cast<Character>() ?? [];

    public int GatherCharacter() => Characters.Count();

    /// <summary>How many helpers have reached a level.</summary>
    public int GatherCharacterLevel(int lv) => Characters.Count(character => lv < 2 || character.mLevel >= lv);
    public short GetCharacterLevel(int index) => GetInventoryInfo<Character>(ItemType.Character, index)?.mLevel ?? 0;

    public bool IsEquip(short index) => index == GetEquip();
    public short GetEquip() => User.GetBuddy();

    /// <summary>Whether the player has paid for peace from adverts.</summary>
    public bool IsUseAdRemovePeriod() =>
        User.GetInventoryItem(ItemType.Special, GameTableManager.Instance.ContentsConf?.adRemoveIndex ?? 0) != null;

    public bool IsFreeGacha() =>
        GameTableManager.Instance.ContentsConf is { freeGachaTime: >= 1 } && User.GetGachaTime() < User.GetCurrentServerTimeLong();

    /// <summary>Until when hearts are endless, in server seconds; 0 when they never were.</summary>
    public long GetHeartPeriodTime() => (User.GetInventory(ItemType.Special)?.Values ?? Enumerable.Empty<Inventory>())
        .Cast<SpecialItem>().Where(item => GameTableManager.GetNullableData<ItemTable>(item.mIndex) is { effect: ENDLESS_HEARTS }).Select(item => item.mExpire).DefaultIfEmpty().Max();

    public bool IsUseHeartPeriod() => User.GetCurrentServerTimeLong() < GetHeartPeriodTime();
}
