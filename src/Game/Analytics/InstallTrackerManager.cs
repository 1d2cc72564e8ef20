/*
 * Notes the first start and the adverts shown, mostly by way of AttributionManager, which keeps a
 * flag for each event name in LocalPrefs. The overload that takes a number goes straight to
 * LogManager instead and leaves no flag.
 */
namespace Game.Analytics;

/// <summary>Notes how new players come to the game, and which adverts they see.</summary>
public sealed class InstallTrackerManager : Singleton<InstallTrackerManager>
{
    public void Initialize() => SendEvent("first_Open", isSendOnce: true);

    public void SendEvent(string eventName, bool isSendOnce) => AttributionManager.Instance.SendEvent(eventName, isSendOnce: isSendOnce);

    /// <param name="times">Stands behind the event's name.</param>
    public void SendEvent(string eventName, int times) => LogManager.Send($"{eventName}{times}");

    public void SendAdBannerEvent()
    {
        foreach (string eventName in (string[])["ad_revenue", "ad_view", "ad_banner"])
            SendEvent(eventName, isSendOnce: false);
    }

    /// <summary>
    /// No check for production is needed here, because AttributionManager.SendEvent makes it for
    /// each name.
    /// </summary>
    public void SendAdInterstitialEvent()
    {
        // Checked here as well, so that views in other builds don't move the stored counter.
        if (!GameConfiguration.IsProductionEnv)
            return;
        foreach (string eventName in (string[])["ad_revenue", "ad_view", "ad_interstitial"])
            SendEvent(eventName, isSendOnce: false);
        int views = LocalPrefs.GetIntFromKey(LocalPrefs.PREFS_AD_VIEW, 0) + 1;
        LocalPrefs.SetIntFromKey(LocalPrefs.PREFS_AD_VIEW, views);
        // The counter is stored before this, so the tenth view sends "ad_inters_10" and the
        // eleventh nothing.
        if (views is 10 or 20)
            SendEvent($"ad_inters_{views}", isSendOnce: true);
    }
}
