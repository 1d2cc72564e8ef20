/*
 * Turns cleared pieces and watched adverts into spoonfuls, and spoonfuls into prizes from two
 * pots. Both ways of earning end in OnResponseAdd, which reloads. Both pots go through
 * ProcessGacha for the price and the player's consent, Stir for the request and Brew for the
 * animation. Refresh and ShowTask draw the counts from Record, so the click handlers leave the
 * labels alone.
 */
namespace Game.Events.MagicPot;

/// <summary>A pot that brews hearts or coins, and gets wilder the fuller the ladle is.</summary>
[Window(30069)]
public sealed class UIEventMagicpotPopup : UIEventPopup
{
    /// <summary>
    /// This number and the next each serve three times: as the row that holds the price, as the
    /// type sent with the request, and as the group of prizes shown in the detail window.
    /// </summary>
    private const short HEART_GACHA_INDEX = 1010;
    private const short GOLD_GACHA_INDEX = 1011;
    [SoundId] private const int BREWING_SOUND = 2160;

    private const int TEXT_STEP = 1019135;
    private const int TEXT_ADVERTS = 1019138;
    private const int TEXT_HEARTS = 1019143;
    private const int TEXT_COINS = 1019144;
    private const int TEXT_TASK = 1019147;
    private const int TEXT_STIR = 1019150;
    private const int TEXT_TOO_LITTLE = 1019151;

    public Label mReagentCountLabel = null!;
    public Label mHeartGachaPriceLabel = null!;
    public Label mGoldGachaPriceLabel = null!;
    public Node mHeartGachaBadge = null!;
    public Node mGoldGachaBadege = null!;

    public Label mBreakBlockCurStepLabels = null!;

    /// <summary>One for each line: the task, and the count on the bar.</summary>
    public Label[] mBreakBlockDescLabels = [];
    public Slider mBreakBlockRatioSliders = null!;

    /// <summary>What each of both ways brings.</summary>
    public Label[] mReagentCountLabels = [];
    public UICustomToggleObject mToggleBlockButton = null!;
    public Label mAdRemainCountLabels = null!;
    public UICustomToggleObject mToggleAdButton = null!;

    /// <summary>The pot in its three moods, and how it is while it brews.</summary>
    public Node[] mMoods = [];
    public Node mIdleAniObj = null!;
    public Node mCreateAni = null!;
    public float createAniPlayTime = 2;

    /// <summary>The bottles, each with its way into the pot.</summary>
    public Animator mHeartAni = null!;
    public Animator mGoldAni = null!;
    public float bottleFlyTime = 0.8f;

    /// <summary>
    /// A pot without a row costs int.MaxValue. Spoonfuls comes from a short and can't reach that,
    /// so such a pot stays out of reach instead of being free.
    /// </summary>
    private static int PriceOf(int pot) => GameTableManager.GetNullableData<EventMagicpotTable>(pot)?.gachaPrice ?? int.MaxValue;

    public void OnClickGetByBreakBlockCount()
    {
        Renew();
        // The request names the step by its number in the day, from 1: with two steps paid out, it
        // asks for the third.
        if (Record.IsStepDone)
            WebManager.Instance.RequestEventMagicpotAdd(RQEventMagicpotAddPacketBody.BY_PIECES, (short)(Record.StepsDone + 1), OnResponseAdd);
    }

    public void OnClickGetByAd()
    {
        // Checked before the advert starts, so that nobody watches one that can't pay.
        // OnAdvertSeen checks the count again afterwards.
        if (CheckEventActive(isClosing: true) && Record.AdvertsLeft > 0)
            AdManager.Instance.ShowRewardedAd(AdApiType.EVENT_MAGICPOT, OnAdvertSeen);
    }

    public void OnClickHeartGacha() => ProcessGacha(HEART_GACHA_INDEX, TEXT_HEARTS);
    public void OnClickGoldGacha() => ProcessGacha(GOLD_GACHA_INDEX, TEXT_COINS);

    public void OnClickDetail() =>
        UIManager.Instance.OpenModalWindow<UIEventMagicpotGachaWindow>()?.SetItemInfo(HEART_GACHA_INDEX, GOLD_GACHA_INDEX);

    public override void Close()
    {
        // A second call must not play the bottles' exit again.
        if (mIsClose)
            return;
        mHeartAni.SetPlayEvent("popup_off");
        mGoldAni.SetPlayEvent("popup_off");
        base.Close();
    }

    protected override void Begin() => ShowBrewing(isBrewing: false);

    protected override void Refresh()
    {
        (int heartPrice, int goldPrice) = (PriceOf(HEART_GACHA_INDEX), PriceOf(GOLD_GACHA_INDEX));
        mReagentCountLabel.Text = UIUtils.GetCountComma(Record.Spoonfuls);
        mHeartGachaPriceLabel.Text = UIUtils.GetCountComma(heartPrice);
        mGoldGachaPriceLabel.Text = UIUtils.GetCountComma(goldPrice);
        mHeartGachaBadge.Active = Record.Spoonfuls >= heartPrice;
        mGoldGachaBadege.Active = Record.Spoonfuls >= goldPrice;
        // Wildest when both pots can be paid together, middling when the cheaper one can. With
        // prices 30 and 50, 80 spoonfuls give mood 2, 30 to 79 give 1, and fewer give 0. The sum
        // is a long because a missing price is int.MaxValue and would overflow an int.
        mMoods.ShowGroupArrayObject(Record.Spoonfuls >= (long)heartPrice + goldPrice ? 2 : Record.Spoonfuls >= Math.Min(heartPrice, goldPrice) ? 1 : 0);
        foreach (Label gain in mReagentCountLabels)
            gain.Text = $"+{GameTableManager.Instance.ContentsConf?.eMagicpotCount}";
        ShowTask();
        // Gives the advert manager the same count of the day that the label below is worked out
        // from.
        AdManager.Instance.SetRecord(AdApiType.EVENT_MAGICPOT, Record.AdvertsSeen);
        mAdRemainCountLabels.Text = UIUtils.StringFormat(TEXT_ADVERTS, Record.AdvertsLeft);
        mToggleAdButton.SetToggleActive(Record.AdvertsLeft > 0);
    }

    private void ShowTask()
    {
        int[] needed = MagicPotRecord.Needed;
        // Once all steps are done, the last one stays on show: with 3 steps and StepsDone at 3,
        // step is 2 and the label says 3. An empty list gives step 0 and a target of 0.
        int step = Math.Clamp(Record.StepsDone, 0, Math.Max(0, needed.Length - 1));
        int target = needed.ElementAtOrDefault(step);
        mBreakBlockCurStepLabels.Text = UIUtils.StringFormat(TEXT_STEP, step + 1);
        // One translated text holds all the lines. Labels beyond its last line are emptied, and
        // lines beyond the last label are dropped.
        string[] lines = UIUtils.StringFormat(TEXT_TASK, 0, target, Record.PiecesCleared).Split('\n');
        for (int i = 0; i < mBreakBlockDescLabels.Length; i++)
            mBreakBlockDescLabels[i].Text = lines.ElementAtOrDefault(i) ?? "";
        // Without a target the bar is shown full, which also avoids a division by zero.
        mBreakBlockRatioSliders.Show(target > 0 ? Record.PiecesCleared / (float)target : 1);
        mToggleBlockButton.SetToggleActive(Record.IsStepDone);
    }

    private void OnAdvertSeen()
    {
        AttributionManager.Instance.SendEvent("ad_magicpot", $"{Master.id}");
        Renew();
        // Both the limit and the number sent are read after Renew, not carried over from before
        // the advert.
        if (Record.AdvertsLeft > 0)
            WebManager.Instance.RequestEventMagicpotAdd(RQEventMagicpotAddPacketBody.BY_ADVERT, (short)(Record.AdvertsSeen + 1), OnResponseAdd);
    }

    private void OnResponseAdd(RSCallBackData reply)
    {
        CheckReply(reply);
        // Runs whether or not the reply was good.
        Reload();
    }

    private void ProcessGacha(short type, [TextId] int what)
    {
        int price = PriceOf(type);
        // Also catches a pot without a row, so the dialog never quotes int.MaxValue.
        if (Record.Spoonfuls < price)
            Say(TEXT_TOO_LITTLE);
        else
            UIWindowDialogCommon.Open(
                DialogButtonOptionType.EdgeAndButtonTwo, UIUtils.StringFormat(TEXT_STIR, price, GameTableManager.GetText(what)), answer =>
                {
                    // The popup may have closed while the dialog was open; then nothing is spent.
                    if (answer == DialogButtonClickType.Confirm && !mIsClose)
                        Stir(type);
                });
    }

    private void Stir(short type)
    {
        // Input stays locked until the reply, so a second tap can't send a second brew.
        IDisposable hold = App.Input.Lock(this, this);
        WebManager.Instance.RequestEventMagicpotGacha(type, reply =>
        {
            // Released before the reply is judged, because the return below would otherwise leave
            // the input locked.
            hold.Dispose();
            if (!CheckReply(reply) || reply.body is not RSEventMagicpotGacahPacketBody { received: { Length: > 0 } received })
                return;
            AttributionManager.Instance.SendEvent(type == GOLD_GACHA_INDEX ? "magicpot_gold" : "magicpot_heart", $"{Master.id}");
            PlayDraw(Brew(type), received);
        });
    }

    /// <summary>
    /// The bottle flies first, then the pot brews, then the bottle comes back: 2.8 seconds with the
    /// default times. The pot must be set back to idle here, as nothing else in the sequence does
    /// it.
    /// </summary>
    private IEnumerator<Wait> Brew(short type)
    {
        Animator bottle = type == HEART_GACHA_INDEX ? mHeartAni : mGoldAni;
        bottle.SetPlayEvent(type == HEART_GACHA_INDEX ? "heart" : "gold");
        yield return Wait.Seconds(bottleFlyTime);
        ShowBrewing(isBrewing: true);
        SoundManager.Instance.PlaySound(BREWING_SOUND);
        yield return Wait.Seconds(createAniPlayTime);
        ShowBrewing(isBrewing: false);
        bottle.SetPlayEvent("popup_on");
    }

    private void ShowBrewing(bool isBrewing) => (mIdleAniObj.Active, mCreateAni.Active) = (!isBrewing, isBrewing);
}
