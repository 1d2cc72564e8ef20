using System.Net.NetworkInformation;

namespace Game.Net;

/// <summary>The way to the game's server. There is none yet, so nothing ever waits for an answer.</summary>
public sealed partial class WebManager : Singleton<WebManager>
{
    public static bool IsConnectInternet() => NetworkInterface.GetIsNetworkAvailable();

    public bool IsExistReqQueue() => false;

    /// <summary>Asks how often each product may still be bought. Nothing is sold yet.</summary>
    public void RequestShopLimit() { }
}
