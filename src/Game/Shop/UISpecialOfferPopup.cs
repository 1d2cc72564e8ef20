namespace Game.Shop;

/// <summary>Sells the offer that is made to this player alone.</summary>
[Window(30096)]
public sealed class UISpecialOfferPopup : UIPackageOffer
{
    /// <summary>The only one that comes with a word.</summary>
    private const int FIRST_OFFER = 950650;

    public Node? mDesc;
    public Sprite? mPicture;

    public override void SetInfo(IUIInfoData? data)
    {
        base.SetInfo(data);
        int package = UserManager.Instance.GetSpecialOfferInfo().packageIndex;
        mDesc.SetActiveSelf(package == FIRST_OFFER);
        mPicture.SetSprite(GameTableManager.GetNullableData<ItemTable>(package)?.icon);
        ShowPack(package);
    }
}
