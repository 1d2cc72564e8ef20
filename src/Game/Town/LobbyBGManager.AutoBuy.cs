namespace Game.Town;

// Building on by itself: after a repair that the player bought, the next ones follow until he stops it.
public sealed partial class LobbyBGManager
{
    /// <summary>Repairs of the present run, with the one that the player bought; 0 without a run.</summary>
    public int AutoBuyCnt { get; private set; }

    /// <summary>Whether a run shows its repairs in short.</summary>
    public bool IsHurrying => AutoBuyCnt > 1;

    // An old setting of another name had this key; players have it stored so.
    public bool IsSelectedAutoBuying
    {
        get => LocalPrefs.GetBoolFromKey(LocalPrefs.PREFS_BOOL_PATCH_COMPLETED, defaultValue: true);
        set => LocalPrefs.SetBoolFromKey(LocalPrefs.PREFS_BOOL_PATCH_COMPLETED, value);
    }

    public bool IsAutoBuyingStep => IsSelectedAutoBuying && AutoBuyCnt > 0 && IsEnoughToUseStar(isCheckNext: true);

    /// <summary>Begins a run if the player wants one and can pay for another repair.</summary>
    public void CheckAutoBuyStart()
    {
        if (CanLobbyBgTutorialStep() || !IsSelectedAutoBuying || AutoBuyCnt > 0 || mStep >= mMaxStep || !IsEnoughToUseStar(isCheckNext: true))
            return;
        // Without the notice nobody could stop it.
        if (UIManager.Instance.OpenModalWindow<UIWindowMapDecoAuto>() != null)
            AutoBuyCnt = 1;
    }

    /// <summary>Buys the next repair of a run, or ends it.</summary>
    public void CheckAutoBuyContinue()
    {
        if (AutoBuyCnt <= 0)
            return;
        if (!IsAbleBuyStep || !IsEnoughToUseStar(isCheckNext: false))
        {
            EndAutoBuy();
            return;
        }
        AutoBuyCnt++;
        UIWindowMapDeco.BuyStep(_ =>
        {
            if (mStep == mMaxStep || !IsEnoughToUseStar(isCheckNext: true))
                CloseNotice();
        });
    }

    public void EndAutoBuy()
    {
        if (AutoBuyCnt == 0)
            return;
        AutoBuyCnt = 0;
        CloseNotice();
        View?.UpdateCurUI();
    }

    private static void CloseNotice() => UIWindowMapDecoAuto.Inst?.Close();
}
