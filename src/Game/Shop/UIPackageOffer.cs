namespace Game.Shop;

/// <summary>Offers a single pack: all that is in it, what it costs, and what that saves.</summary>
public abstract class UIPackageOffer : UIClosableWindow
{
    private const int TEXT_BOUGHT = 1004016;

    public PackageItemGroup[] mitemGroups = [];
    public Label? mPrice;
    public Label? mDiscount;
    public UIChancesButton? mSpriteButton;

    /// <summary>The number of the pack, under which it also stands in the shop.</summary>
    private int mPackageItemIndex;

    public void OnBuyClick()
    {
        if (!mIsClose && GameTableManager.GetNullableData<ShopTable>(mPackageItemIndex) is { } row)
            UIUtils.CreateShopBuyPopup(row, BuyPaidCallback);
    }

    public override bool IsKeyEscapeExcute() => true;

    /// <summary>Is told how a purchase went. What was refused can still be bought.</summary>
    protected virtual void BuyPaidCallback(RSCallBackData data)
    {
        if (!data.success)
            return;
        UIWindowToast.Open(GameTableManager.GetText(TEXT_BOUGHT), 1);
        Close();
    }

    protected void ShowPack(int index)
    {
        mPackageItemIndex = index;
        PackageTable? package = UIUtils.GetPackage(index);
        foreach (PackageItemGroup group in mitemGroups)
        {
            group.Node.Active = group.itemParents.Length == package?.content?.Length;
            if (group.Node.Active)
                group.Show(package.GetValueOrDefault());
        }
        mSpriteButton?.Show(package);
        InAppPurchaseManager.Instance.OpenStore(() => mPrice.SetText(InAppPurchaseManager.Instance.GetProductPrice(index)));
        mDiscount.SetText($"-{GameTableManager.GetNullableData<ShopTable>(index)?.promotionValue}%");
    }
}
