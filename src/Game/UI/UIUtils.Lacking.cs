namespace Game.UI;

// When the player has too little of something: what is said, and where there is more.
public static partial class UIUtils
{
    private static readonly Lack[] Lacks =
    [
        new(GoodsType.Heart, 1200015, ResponseError.HEART_NOTENOUGH, 11000255),
        new(GoodsType.Diamond, 1200013, ResponseError.DIAMOND_NOTENOUGH, 11000258),
        new(GoodsType.Gold, 1200014, ResponseError.GOLD_NOTENOUGH, 11000259),
    ];

    /// <summary>Whether the player has enough. If not, and unless it is only a question, he is led to where there is more.</summary>
    public static bool GoodsCheck(GoodsType type, long price, bool isCheckOnly)
    {
        if (type == GoodsType.Advertisement || InventoryManager.Instance.CheckGoodsQuantity(type, price))
            return true;
        if (!isCheckOnly)
            OfferMore(type);
        return false;
    }

    /// <summary>Says that the player has too little, and leads him to where there is more if he wants.</summary>
    private static void OfferMore(GoodsType type)
    {
        string text = Array.Find(Lacks, lack => lack.Type == type) is { } known ? GameTableManager.GetText(known.Text) : "";
        UIWindowDialogCommon.Open(DialogButtonOptionType.EdgeAndButtonOne, text, answer =>
        {
            if (answer == DialogButtonClickType.Confirm)
                MoveShop(type);
        });
    }

    /// <summary>Says that the server found too few hearts, gems or coins. However the dialog is left, the shop opens.</summary>
    public static bool LackErrorCheck(int errCode)
    {
        if (Array.Find(Lacks, lack => lack.Refusal == (ResponseError)errCode) is not { } lack)
            return false;
        UIWindowDialogCommon.Open(DialogButtonOptionType.EdgeAndButtonThree, lack.RefusalText, _ => MoveShop(lack.Type));
        return true;
    }

    public static void MoveShop(GoodsType type)
    {
        if (type == GoodsType.Heart)
            UIUtils.CreateShopHeartUI();
        else if (type is GoodsType.Diamond or GoodsType.Gold)
            UIUtils.CreateShopUI(type == GoodsType.Gold ? ShopTabTalbeType.Gold : ShopTabTalbeType.Diamond);
    }

    private sealed record Lack(GoodsType Type, [TextId] int Text, ResponseError Refusal, [TextId] int RefusalText);
}
