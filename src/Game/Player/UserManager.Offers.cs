namespace Game.Player;

// The offer that is made to this player now.
public sealed partial class UserManager
{
    /// <summary>Whether the offer was shown since the game began.</summary>
    public bool IsShowSpecialOffer { get; set; }

    public SpecialOfferInfo GetSpecialOfferInfo() => Data.mSpecialOfferInfo;

    /// <summary>Takes the first offer; without any there is none.</summary>
    public void SetSpecialOfferInfo(SpecialOfferInfo[]? info)
    {
        Data.mSpecialOfferInfo = info is [var first, ..] ? first : new SpecialOfferInfo();
        UIEvent.Invoke<EventSpecialOfferRefresh>();
    }

    public bool IsAvailableBuySpecialOffer() => GameTableManager.Instance.ContentsConf is { specialofferOnOff: 1 }
        && GameTableManager.IsContainsData<ShopTable>(GetSpecialOfferInfo().packageIndex)
        && GetSpecialOfferInfo().expire > GetCurrentServerTimeLong();
}
