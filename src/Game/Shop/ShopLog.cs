/*
 * Turns a product id into log entries: UseItemLog for the price, GetItemLog for the goods
 * received. Both read the product's ShopTable row and log nothing when there is none. The title
 * comes from the kind of money or of goods.
 */
namespace Game.Shop;

/// <summary>Notes what was paid for things in the shop, and what came out of it.</summary>
internal static class ShopLog
{
    /// <summary>
    /// Subtracted from the id of a helper's pieces to get the helper's own: 1012 leads to 12.
    /// </summary>
    private const int PIECE_TO_CHARACTER = 1000;

    /// <summary>
    /// The word becomes the key under which the price is logged. A tab missing here makes
    /// UseItemLog return without an entry.
    /// </summary>
    private static readonly Dictionary<ShopTabTalbeType, string> Tabs = new()
    {
        [ShopTabTalbeType.Diamond] = "Dia",
        [ShopTabTalbeType.Gold] = "Gold",
        [ShopTabTalbeType.Heart] = "Heart",
        [ShopTabTalbeType.Characters] = "Character",
        [ShopTabTalbeType.Package] = "Package",
    };

    public static void UseItemLog(int productId)
    {
        if (GameTableManager.GetNullableData<ShopTable>(productId) is not { } row || !Tabs.TryGetValue((ShopTabTalbeType)row.tab, out string? tab))
            return;
        LogManager.Send(GetUseLogTitle(row.moneyType), new Dictionary<string, LogData> { [tab] = (long)row.price, ["ShopID"] = $"{productId}" });
    }

    public static void GetItemLog(int productId)
    {
        if (GameTableManager.GetNullableData<ShopTable>(productId) is not { } row)
            return;
        ItemType type = UIUtils.GetItemType(row.itemId);
        // The bonus counts as received: 100 with a bonus of 20 is logged as 120.
        Dictionary<string, LogData> told = new() { ["Shop"] = (long)row.itemCount + row.bonus, ["ShopID"] = $"{productId}" };
        if (type is ItemType.Character or ItemType.CharacterPieces)
        {
            int helper = type == ItemType.CharacterPieces ? row.itemId - PIECE_TO_CHARACTER : row.itemId;
            // A helper without a row drops the whole entry, not just its CharacterID.
            if (GameTableManager.GetNullableData<CharacterTable>(helper) is not { } character)
                return;
            told["CharacterID"] = $"{helper}{GameTableManager.GetText(character.name)}";
        }
        LogManager.Send(GetGainLogTitle(type, row.itemId), told);
    }

    private static string GetUseLogTitle(int moneyType) => (GoodsType)moneyType switch
    {
        GoodsType.Diamond => "DiaUse",
        GoodsType.Gold => "GoldUse",
        _ => "",
    };

    /// <summary>
    /// The item id is read as a kind of goods only for ItemType.Goods; for helpers and pieces the
    /// type alone decides.
    /// </summary>
    private static string GetGainLogTitle(ItemType type, int itemId) => (type, (GoodsType)itemId) switch
    {
        (ItemType.Character, _) => "CharacterGet",
        (ItemType.CharacterPieces, _) => "PieceGet",
        (ItemType.Goods, GoodsType.Heart) => "HeartGet",
        (ItemType.Goods, GoodsType.Diamond) => "DiaGet",
        (ItemType.Goods, GoodsType.Gold) => "GoldGet",
        _ => "",
    };
}
