/*
 * Fills one row of the shop with what is sold at that place, or empties it. SetInfo is the way in:
 * the base keeps the entry, and the steps after it read the same ShopTable row for sticker, count,
 * level, price and picture. The base has to come first, since ItemSellLimit, GetTitle and
 * SetPerchase take the entry from there and not from an argument. Only the item picture is made
 * once and kept for later fillings.
 */
namespace Game.Shop;

/// <summary>Goods, hearts or a helper on a shelf.</summary>
public sealed class UIScrollItemGoods : UIScrollItemShopBase
{
    private const int STICKER = 1;
    private const int TEXT_LEVEL = 1002003;

    public Label? mTitle;
    public Label? mCountBefore;
    public Label? mCountAfter;
    public Label? mCountPer;
    public Table? mValueTable;
    public Sprite? mSpecialSprite;
    public Node? mSpecialObjectGroup;
    public Node? mNormalGroup;
    public Node? mPromotionObject;

    /// <summary>Holds what comes on top.</summary>
    public Node? mPlus;

    /// <summary>What shines behind the thing: for gems and hearts, for coins, for helpers.</summary>
    public Node[] mFXObjects = [];
    public Node? mItemParent;
    public Node? mBase;

    /// <summary>Tells that the helper is with the player already, and would only grow.</summary>
    public Label? mOwnLevel;

    private UIStandardItem? mStandardItem;

    public override void SetInfo(ShopWrppingTable? entry, Action<ShopWrppingTable>? click, Action? refresh)
    {
        base.SetInfo(entry, click, refresh);
        mBase.SetActiveSelf(entry != null);
        // The base has the empty entry by now, so its timer and red dot end by themselves. The
        // effects still have to go, and -1 matches no index in their array.
        if (entry == null)
        {
            FxObjectShow(-1);
            return;
        }
        ShopTable row = entry.mTable;
        ItemSellLimit();
        SetItemType(row);
        SetItemCount(row);
        SetOwnLevel(row);
        SetPerchase();
        SetStandardItem(row);
        FxObjectShow((ShopTabTalbeType)row.tab switch
        {
            ShopTabTalbeType.Characters => 2,
            ShopTabTalbeType.Gold => 1,
            _ => 0,
        });
    }

    private void SetItemType(in ShopTable row)
    {
        bool hasSticker = row.promotionType == STICKER;
        mSpecialObjectGroup.SetActiveSelf(hasSticker);
        mNormalGroup.SetActiveSelf(!hasSticker);
        // The sprites are counted from zero with two digits: a promotionValue of 3 asks for
        // icon_double_stiker_02.
        if (hasSticker)
            mSpecialSprite.SetSprite($"icon_double_stiker_{row.promotionValue - 1:D2}");
        mPromotionObject.SetActiveSelf(!hasSticker && row.promotionValue >= 1);
        mCountPer.SetText($"{row.promotionValue}");
    }

    // Goods are told by their number, everything else by its name.
    private void SetItemCount(in ShopTable row)
    {
        bool isCounted = UIUtils.GetItemType(row.itemId) == ItemType.Goods;
        mTitle?.Node.SetActiveSelf(!isCounted);
        mTitle.SetText(GetTitle());
        mCountBefore?.Node.SetActiveSelf(isCounted);
        mCountBefore.SetText(UIUtils.GetCountComma(row.itemCount));
        mPlus.SetActiveSelf(row.bonus >= 1);
        mCountAfter.SetText(UIUtils.GetCountComma(row.bonus));
        mValueTable?.Reposition();
    }

    private void SetOwnLevel(in ShopTable row)
    {
        int level = InventoryManager.Instance.GetCharacterLevel(row.itemId);
        mOwnLevel?.Node.SetActiveSelf(level > 0);
        mOwnLevel.SetText(UIUtils.StringFormat(TEXT_LEVEL, level));
    }

    private void SetStandardItem(in ShopTable row)
    {
        if (mItemParent == null)
            return;
        // Made at the first filling and used again after that, or each new filling would add
        // another picture to the parent.
        mStandardItem ??= UIUtils.CreateItem(mItemParent);
        // imgSize is a percentage, so 80 gives a scale of 0.8.
        mItemParent.Scale = new Vector2(row.imgSize / 100f);
        mStandardItem?.SetItem(row.itemIndex, isShowShadow: true);
    }

    private void FxObjectShow(int n) => mFXObjects.ShowGroupArrayObject(n);
}
