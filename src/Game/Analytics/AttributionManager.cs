namespace Game.Analytics;

/// <summary>Notes the milestones of players: that they sign in, buy, and come far.</summary>
public sealed class AttributionManager : Singleton<AttributionManager>
{
    private const string SIGN_IN = "sign_in";

    public void SendSignIn() => SendEvent(SIGN_IN);

    /// <param name="contents">Which one it was, as the id of an event; empty for none.</param>
    public void SendEvent(string eventName, string contents = "", bool isSendOnce = false)
    {
        if (!GameConfiguration.IsProductionEnv)
            return;
        bool wasSent = LocalPrefs.GetBoolFromKey(eventName);
        if (wasSent && isSendOnce)
            return;
        LocalPrefs.SetBoolFromKey(eventName, true);
        LogManager.Send(eventName, contents == "" ? null : new Dictionary<string, LogData> { ["label"] = contents });
    }

    /// <summary>An advert was seen, whether or not to its end.</summary>
    public void SendADImpression(AdImpression seen) => LogManager.Send("ad_impression", seen.Attributes);

    /// <summary>An advert was watched to its end.</summary>
    public void SendAdRewardEvent()
    {
        int watched = LocalPrefs.GetIntFromKey(LocalPrefs.PREFS_AD_REWARD, 0) + 1;
        LocalPrefs.SetIntFromKey(LocalPrefs.PREFS_AD_REWARD, watched);
        if (watched is 5 or 10 or 15)
            SendEvent($"ad_reward_{watched}");
    }
}
