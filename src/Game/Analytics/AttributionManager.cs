namespace Game.Analytics;

/// <summary>Tells which way players came, for whoever pays for adverts. Nobody is told yet but the analytics.</summary>
public sealed class AttributionManager : Singleton<AttributionManager>
{
    public void SendEvent(string eventName, bool copyToAnalytics = true, bool isSendOnce = false)
    {
        if (!GameConfiguration.IsProductionEnv)
            return;
        bool wasSent = LocalPrefs.GetBoolFromKey(eventName);
        if (wasSent && isSendOnce)
            return;
        LocalPrefs.SetBoolFromKey(eventName, true);
        if (copyToAnalytics)
            LogManager.Send(eventName);
    }
}
