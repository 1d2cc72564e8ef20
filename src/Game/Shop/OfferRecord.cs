namespace Game.Shop;

/// <summary>The offer that is made to this player now.</summary>
public static class OfferRecord
{
    extension(UserManager user)
    {
        /// <summary>Whether the offer was shown since the game began.</summary>
        public bool IsShowSpecialOffer { get => Memory.Instance.IsShown; set => Memory.Instance.IsShown = value; }

        public SpecialOfferInfo GetSpecialOfferInfo() => user.Data.mSpecialOfferInfo;

        /// <summary>Takes the first offer; without any there is none.</summary>
        public void SetSpecialOfferInfo(SpecialOfferInfo[]? info)
        {
            user.Data.mSpecialOfferInfo = info is [var first, ..] ? first : new SpecialOfferInfo();
            UIEvent.Invoke<EventSpecialOfferRefresh>();
        }

        public bool IsAvailableBuySpecialOffer() => GameTableManager.Instance.ContentsConf is { specialofferOnOff: 1 }
            && GameTableManager.IsContainsData<ShopTable>(user.GetSpecialOfferInfo().packageIndex)
            && user.GetSpecialOfferInfo().expire > user.GetCurrentServerTimeLong();
    }

    /// <summary>Shows the offer once to whoever comes into the lobby.</summary>
    internal static UIBaseWindow? Greet()
    {
        UserManager user = UserManager.Instance;
        if (user.IsShowSpecialOffer || !user.IsAvailableBuySpecialOffer())
            return null;
        user.IsShowSpecialOffer = true;
        return UIManager.Instance.OpenModalWindow<UISpecialOfferPopup>();
    }

    private sealed class Memory : Singleton<Memory>
    {
        public bool IsShown { get; set; }
    }
}
