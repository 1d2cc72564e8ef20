namespace Game.Stage.Popups;

// Going on, for a price.
public sealed partial class UIMissionContinuePopup
{
    private const float BEFORE_CHARGE = 0.15f;

    private int DiamondPrice => SalePrice
        ?? (Conf?.continueCost is { Length: > 0 } costs ? costs[Math.Min(mContiinueCount, costs.Length - 1)] : 0);

    /// <summary>What an event makes of the first price.</summary>
    private int? SalePrice => mContiinueCount < 1 && User.IsOpenedEvent(LimitedEvent.CONTINUE) > 0
        ? User.GetEventMasterData(LimitedEvent.CONTINUE)?.param2
        : null;

    private bool CanPay => !mIsSendContinuePacket && !isLeaving && !mIsClose && IsContinue;

    public void OnClickOkeyEvent() => ContinueGoods(GoodsType.Diamond, DiamondPrice);
    public void OnClickGoldOkeyEvent() => ContinueGoods(GoodsType.Gold, Conf?.continueCostGold ?? 0);

    public void OnClickContinueAd()
    {
        if (!CanPay)
            return;
        WebManager.Instance.OnWebRequestQuickLogin(isOnline =>
        {
            if (isOnline && CanPay)
                AdManager.Instance.ShowRewardedAd(AdApiType.STAGE_CONTINUE, ContinueAd);
        });
    }

    private void ContinueGoods(GoodsType type, int price)
    {
        if (!CanPay || !UIUtils.GoodsCheck((int)type, price, isCheckOnly: false))
            return;
        mIsSendContinuePacket = true;
        WebManager.Instance.RequestStageContinue(
            Stage.LastSelectedStage, costType: (short)(type == GoodsType.Gold ? 1 : 0), (short)Stage.ContinueCount, reply =>
            {
                mIsSendContinuePacket = false;
                if (reply.success && type == GoodsType.Diamond)
                {
                    AttributionManager.Instance.SendEvent($"stage_coutinue_dia_{mContiinueCount + 1}");
                    LogManager.Send("DiaUse", new Dictionary<string, LogData>
                    { ["Continue"] = (long)price, ["StageID"] = $"{Stage.LastSelectedStage}" });
                }
                // It was paid for before, but the answer was lost.
                if (reply.success || reply.code == (int)ResponseError.ALREADY_STAGE_CONTINUE)
                    ContiueAction();
                if (!reply.success && !UIUtils.LackErrorCheck(reply.code))
                    UIUtils.WebErrPopup(reply.code);
            });
    }

    private void ContinueAd()
    {
        if (!CanPay)
            return;
        mIsSendContinuePacket = true;
        WebManager.Instance.RequestStageContinueFree(Stage.LastSelectedStage, reply =>
        {
            mIsSendContinuePacket = false;
            if (reply.success)
            {
                AttributionManager.Instance.SendEvent("ad_stage_continue_move5");
                ContiueAction();
            }
            else if (reply.code > 0)
            {
                UIUtils.WebErrPopup(reply.code);
            }
            else
            {
                // The advert was watched. The server hears of it later.
                AdManager.Instance.GetAdRecord(AdApiType.STAGE_CONTINUE)?.Deduction();
                LocalModeManager.Instance.SetSyncContinueCnt();
                GoOn();
            }
        });
    }

    private void ContiueAction()
    {
        LogManager.Send("Stage", new Dictionary<string, LogData>
        { ["Continue"] = $"{Stage.LastSelectedStage}", ["ContinueCount"] = 1L });
        GoOn();
    }

    private void GoOn()
    {
        bool chargesSkill = CanHelpContinue(Conf?.continueSkillCharge);
        bool bringsBlock = CanHelpContinue(Conf?.continueSpecialReplace);
        ClosePopup();
        if (chargesSkill)
            UIUtils.DelayUnScaledTime(BEFORE_CHARGE, Charge);
        if (bringsBlock)
            Stage.SetReplaceBooster(Conf?.continueSpecialBlock);
        Stage.Continue();

        static void Charge()
        {
            SkillManager.Instance.CoolTimeMax();
            // It was paid for.
            CrashPuzzleDataManager.Instance.SaveCrashPuzzleStageData();
        }
    }
}
