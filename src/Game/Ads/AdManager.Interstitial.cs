namespace Game.Ads;

// Adverts between two stages. Those come from other makers, of whom there is none here: the way is always free.
public sealed partial class AdManager
{
    /// <summary>Whether there are any. Peace from them is sold only then.</summary>
    public static bool HasInterstitials => false;

    /// <summary>Whether one is owed since the last stage began.</summary>
    public bool mIsInterstitialReserved { get; private set; }

    public void SetInterstitialReserveFlag(bool isReserved) =>
        mIsInterstitialReserved = isReserved && (mIsInterstitialReserved || !HasAdRemoveItem());

    /// <summary>Calls back in any case: after an advert, or at once when none is shown.</summary>
    /// <returns>Whether one is shown.</returns>
    public bool CheckShowInterstitial(bool isLobby, Action? callback)
    {
        SetInterstitialReserveFlag(false);
        callback?.Invoke();
        return false;
    }

    public static bool HasAdRemoveItem() =>
        GameTableManager.Instance.ContentsConf != null && InventoryManager.Instance.IsUseAdRemovePeriod();
}
