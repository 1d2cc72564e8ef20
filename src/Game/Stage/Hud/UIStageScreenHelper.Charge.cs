namespace Game.Stage.Hud;

// How far the skill is charged, and charging it for a price.
public sealed partial class UIStageScreenHelper
{
    private static int[]? Prices => GameTableManager.Instance.SystemConf?.skillCharge;

    /// <summary>Fills the skill at once, for gems or a ticket.</summary>
    public void OnClickSkillCharge()
    {
        if (mSkillCharge is not { Active: true } || mIsRearrange || IsGaugeMoving || !Stage.IsSkillActionAble()
            || !Skills.IsUseSkillCoolTime() || Prices is not { Length: >= 4 } || mCharacter is not { } character)
            return;
        UIManager.Instance.OpenModalWindow<UISkillChargePopup>()?
            .SetInfo(mMode, character.mIndex, character.mLevel, mSkillChargeCount, OnCharged);
    }

    private void OnCharged(int count)
    {
        if (count <= 0)
            return;
        mSkillChargeCount = count;
        Skills.CoolTimeMax();
        CrashPuzzleDataManager.Instance.SaveCrashPuzzleStageData();
    }

    /// <summary>Something has charged the skill.</summary>
    private void OnChageEvent(IEvent? payload)
    {
        if (payload is not BoolEventData { mValue: var isMuch } || mSkillOnNavi is { Active: true })
            return;
        int wanted = isMuch ? mSelectCharge : mCommonCharge;
        foreach ((int index, Node effect) in mEffectObjList)
        {
            if (index == wanted)
                Replay(effect);
        }
    }

    private void OnFillAmount(IEvent? payload)
    {
        if (payload is not IntEventData { mValue: var fill })
            return;
        if (fill != mFillAmount)
        {
            MoveGauge(fill);
            return;
        }
        // A gauge on its way calls the helper when it arrives. Pieces that come too late to add anything mustn't do so before.
        if (IsGaugeMoving)
            return;
        SetFillAmountValue(fill);
        SetSkillOn(fill);
    }

    /// <summary>The skill begins to collect anew, or goes on with what it had.</summary>
    private void OnProgressRefresh(IEvent? payload)
    {
        if (payload is not IntEventData { mValue: var fill })
            return;
        if (fill != mFillAmount)
        {
            MoveGauge(fill);
            return;
        }
        if (IsGaugeMoving)
            return;
        mIsSKillOn = fill >= FULL;
        ChangeSkillAni(mIsSKillOn);
        SkillOnShow();
    }

    private void MoveGauge(int fill)
    {
        mFillAmount = fill;
        StopGauge();
        mProgressRoutine = Run(ProgressAniStart());
    }

    private void StopGauge()
    {
        mProgressRoutine?.Stop();
        mProgressRoutine = null;
    }

    private IEnumerator<Wait> ProgressAniStart()
    {
        yield return Wait.Frame;
        int start = FULL - (int)MathF.Round((mCoolTimeCharacter?.Fill ?? 0) * FULL);
        int target = mFillAmount;
        for (float elapsed = 0; elapsed < FILL_TIME; elapsed += App.Delta())
        {
            SetFillAmountValue(start + (int)(elapsed * (target - start) / FILL_TIME));
            yield return Wait.Frame;
        }
        SetFillAmountValue(target);
        mProgressRoutine = null;
        SetSkillOn(target);
    }

    /// <param name="fill">In percent.</param>
    private void SetFillAmountValue(int fill)
    {
        float share = fill * 0.01f;
        mCoolTimeBar?.Size = new Vector2(MathF.Round(share * mProgressBarWidth), mCoolTimeBar.Size.Y);
        mCoolTimeCharacter?.Fill = (FULL - fill) * 0.01f;
        mCoolTimePersent.SetText($"{MathF.Round(share * mCoolTimeMax)}/{mCoolTimeMax}");
    }

    private void SetSkillOn(int fill)
    {
        bool on = fill >= FULL;
        if (on == mIsSKillOn)
            return;
        mIsSKillOn = on;
        ChangeSkillAni(on);
        if (on)
            Replay(mSkillReadyFx);
        SkillOnShow();
    }

    private void SkillOnShow()
    {
        if (mIsRearrange || IsGaugeMoving)
            return;
        if (!mIsSKillOn)
        {
            SkillChargeButtonShow();
            mSkillOnNavi.SetActiveSelf(false);
            mSkillReady.SetActiveSelf(false);
            mSkillUnTarget.SetActiveSelf(false);
            return;
        }
        bool hasTarget = Skills.IsEffectWhenUsingSkill();
        mSkillOnNavi.SetActiveSelf(hasTarget);
        mSkillReady.SetActiveSelf(hasTarget);
        ChangeSkillAni(hasTarget);
        mSkillCharge.SetActiveSelf(false);
    }

    private void SkillChargeButtonShow()
    {
        UserManager user = UserManager.Instance;
        bool isSold = user.IsShowEventNotice() && !LocalModeManager.IsLocal && Prices is { Length: > 3 };
        bool takesTicket = isSold && mMode == StageModeType.Raid && InventoryManager.Instance.GetSkillTicketCount() > 0;
        mSkillCharge.SetActiveSelf(takesTicket || (isSold && (Prices![0] == 0 || mSkillChargeCount < Prices[0])));
        mRaidSkillCharge.SetActiveSelf(takesTicket);
        mSkillSaleEventObj.SetActiveSelf(isSold && mMode == StageModeType.Normal && mSkillChargeCount == 0
            && user.IsOpenedEvent(LimitedEvent.SKILLSALE) > 0);
    }

    private static void Replay(Node? effect)
    {
        effect.SetActiveSelf(false);
        effect.SetActiveSelf(true);
    }
}
