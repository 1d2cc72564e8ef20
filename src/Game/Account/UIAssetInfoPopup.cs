namespace Game.Account;

/// <summary>How many of the player's gems were given to him, and how many he bought.</summary>
[Window(30032)]
public sealed class UIAssetInfoPopup : UIClosableWindow
{
    public Label? mFreeDiamondCount;
    public Label? mPaidDiamondCount;

    public void SetAssetInfo(long diamond, long PaidDiamond)
    {
        mFreeDiamondCount.SetText(UIUtils.GetCountComma(diamond - PaidDiamond));
        mPaidDiamondCount.SetText(UIUtils.GetCountComma(PaidDiamond));
    }

    public override bool IsKeyEscapeExcute() => true;
}
