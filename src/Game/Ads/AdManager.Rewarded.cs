namespace Game.Ads;

// Adverts that a player watches for something.
public sealed partial class AdManager
{
    /// <summary>The first watched ones are milestones of a player.</summary>
    private const int LAST_MILESTONE = 10;
    private const string MILESTONE = "AD_R_";

    /// <summary>Those whose gift is kept until the next play begins.</summary>
    private static bool IsForNextPlay(AdApiType type) => type is AdApiType.STAGE_BOOSTER or AdApiType.STAGE_SCORE;

    /// <summary>Whether an advert is on now.</summary>
    private static bool IsShowing => UIManager.Instance.FindUIWindow<UIAdLoadingPopup>(active: true) is { IsPromising: true };

    public static bool IsConnectRewardNetwork() => WebManager.IsOnlineMode;

    /// <summary>One of the two is called, once. Whoever plays without the server is signed in again first.</summary>
    public void ShowRewardedAd(AdApiType type, Action? callback, Action<AdErrorType>? errorCallback = null) =>
        WebManager.Instance.OnWebRequestQuickLogin(isOnline =>
        {
            AdErrorType error = isOnline ? Show(type, callback, errorCallback) : AdErrorType.DISCONENCT;
            if (error != AdErrorType.NONE)
                errorCallback?.Invoke(error);
        });

    private AdErrorType Show(AdApiType type, Action? callback, Action<AdErrorType>? errorCallback)
    {
        if (IsShowing)
            return AdErrorType.ALREADY_SHOWN;
        if (GetAdRecord(type) is not { } record)
            return AdErrorType.NOT_FIND_ADRECORD;
        if (record.RemainCount < 1)
            return AdErrorType.NOT_ENOUGH_REMAIN_COUNT;
        if (UIManager.Instance.OpenModalWindow<UIAdLoadingPopup>() is not { } advert)
            return AdErrorType.PLAY_FAIL;
        Note("innerAd", type);
        ReportSeen(type);
        advert.SetInfo(() => PayOut(record, callback), () => errorCallback?.Invoke(AdErrorType.PLAY_FAIL));
        return AdErrorType.NONE;
    }

    private static void PayOut(AdRecord record, Action? callback)
    {
        if (IsForNextPlay(record.AdType))
            record.RewardCount++;
        callback?.Invoke();
        AttributionManager.Instance.SendAdRewardEvent();
        string? name = record.AdType switch
        {
            AdApiType.SHOP_HEART => "Ad_Heart",
            AdApiType.STAGE_CONTINUE => "Ad_Continue",
            AdApiType.STAGE_BOOSTER => "Ad_Bomb",
            AdApiType.STAGE_SCORE => "Ad_ResultX2",
            AdApiType.EVENT_FORTUNE or AdApiType.EVENT_CAPSULE or AdApiType.EVENT_MAGICPOT => "Ad_Event",
            _ => null,
        };
        if (name != null)
            LogManager.Send(name, new Dictionary<string, LogData> { ["Count"] = "1" });
        int watched = LocalPrefs.GetIntFromKey(MILESTONE, 0);
        if (watched > LAST_MILESTONE)
            return;
        InstallTrackerManager.Instance.SendEvent(MILESTONE, watched + 1);
        LocalPrefs.SetIntFromKey(MILESTONE, watched + 1);
    }

    private static void ReportSeen(AdApiType type)
    {
        AdImpression seen = new(Network: "house", Unit: "rewarded_video", Placement: $"{type}")
        {
            Name = nameof(UIAdLoadingPopup), Country = App.Current.Device.Country,
        };
        AttributionManager.Instance.SendADImpression(seen);
        LogManager.Send("AdImpression", seen.Summary);
    }

    private static void Note(string state, AdApiType type) =>
        LogManager.Send("Ad", new Dictionary<string, LogData> { ["AdState"] = state, ["AdType"] = $"{type}" });
}
