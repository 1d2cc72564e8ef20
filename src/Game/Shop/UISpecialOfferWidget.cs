namespace Game.Shop;

/// <summary>Leads to the offer that is made to the player now, and goes when that ends.</summary>
public sealed class UISpecialOfferWidget : UIEventWidget
{
    private const int MINUTE = 60;
    private const int HOUR = 60 * MINUTE;

    private static UserManager User => UserManager.Instance;

    public void Refresh()
    {
        Node.Active = User.IsAvailableBuySpecialOffer();
        SetEndDate(User.GetSpecialOfferInfo().expire);
    }

    public override void OnClick() => UIManager.Instance.OpenModalWindow<UISpecialOfferPopup>();

    protected override void OnFrame()
    {
        if (!User.IsAvailableBuySpecialOffer())
            Node.Active = false;
    }

    // In hours, however many: an offer isn't forgotten for a day.
    protected override string Write(long seconds) => $"{seconds / HOUR}:{seconds / MINUTE % 60:d2}:{seconds % 60:d2}";
}
