/*
 * Tries out AdManager by hand: each button makes one call, and Say puts the outcome both on the
 * label and into the log.
 */
namespace Workshop.Console;

/// <summary>Buttons that call adverts, and a line that says what came of it.</summary>
public sealed class TestAdScene : Component
{
    public Label mResult = null!;

    public void OnInitialize()
    {
        AdManager.Instance.SetMaxCount();
        string left = string.Join(", ", AdManager.Instance.mDicRewardRecord.Values.Select(record => $"{record.AdType} {record.RemainCount}"));
        // The joined text is empty only when there are no records. Adverts that are used up still
        // appear, with a count of 0.
        Say(left == "" ? "Nobody has adverts before the town is open: press Play first." : $"Adverts left: {left}");
    }

    public void OnRewardedAd() => AdManager.Instance.ShowRewardedAd(
        AdApiType.SHOP_GOLD, () => Say("The advert was watched."), error => Say($"No advert: {error}"));

    public void OnNativeAd() => Say(AdManager.Instance.CheckShowInterstitial(isLobby: true, callback: null)
        ? "An advert between stages is shown."
        : "There are no adverts between stages here.");

    private void Say(string text)
    {
        mResult.Text = text;
        Log.Info(text);
    }
}
