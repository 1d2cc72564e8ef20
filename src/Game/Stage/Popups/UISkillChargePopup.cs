namespace Game.Stage.Popups;

/// <summary>Fills the helper's skill at once, for gems or a raid's ticket. The stage stands still meanwhile.</summary>
[Window(40014)]
public sealed class UISkillChargePopup : UIClosableWindow
{
    private const int TICKET = (int)GoodsType.GuildRaidSkillTicket;
    private const int TEXT_LEVEL = 1002003;
    private const int TEXT_TICKETS = 1009009;
    private const int NOT_CHARGED = -1;

    public Table? mPerchageTable;
    public Sprite? mPerchaseType;
    public Label? mPerchase;

    /// <summary>In place of the price, during an event.</summary>
    public Node? mFree;
    public Node? mSkillGroup;
    public Label? mLevel;
    public Node? mLevelMax;
    public Label? mTitle;
    public Label? mDesc;
    public Sprite? mSkillIcon;
    public Sprite? mSkillSlot;
    public Node? mSkillTicketObj;
    public Label? mSkillTicketAmount;
    public Node? mSkillSaleEventObj;

    /// <summary>The helper, looking over the rim.</summary>
    public Sprite? mFriend;

    private Action<int>? mCallBack;
    private int mCount;
    private bool mUseTicket;
    private StageModeType mMode;
    private int mCharId;
    private bool mIsSendPacket;

    private static int[]? Prices => GameTableManager.Instance.SystemConf?.skillCharge;

    /// <summary>What it costs now; null where it can't be bought.</summary>
    private (int Item, int Count)? Price => StagePrices.SkillCharge(Prices, mCount);

    private bool IsSale => mMode == StageModeType.Normal && mCount == 0 && UserManager.Instance.IsOpenedEvent(LimitedEvent.SKILLSALE) > 0;

    public override void SetInfo(IUIInfoData? data)
    {
        base.SetInfo(data);
        SetUseStagePause();
    }

    /// <param name="count">Charges bought in this play before.</param>
    /// <param name="callback">Is given their new number; below 1 when nothing was bought.</param>
    public void SetInfo(StageModeType mode, int characterIndex, int level, int count, Action<int> callback)
    {
        mCallBack = callback;
        mMode = mode;
        mCharId = characterIndex;
        mCount = count;
        mIsSendPacket = false;
        CharacterTable? helper = GameTableManager.GetNullableData<CharacterTable>(characterIndex);
        mSkillGroup.SetActiveSelf(helper != null);
        if (helper is { } row)
            ShowSkill(row, level);
        mSkillSaleEventObj.SetActiveSelf(IsSale);
        int tickets = mode == StageModeType.Raid ? InventoryManager.Instance.GetSkillTicketCount() : 0;
        mUseTicket = tickets > 0;
        mSkillTicketObj.SetActiveSelf(mUseTicket);
        mSkillTicketAmount.SetText(UIUtils.StringFormat(TEXT_TICKETS, UIUtils.GetCountComma(tickets)));
        ShowPrice();
    }

    public void OnConfirmClick()
    {
        if (mIsClose || mIsSendPacket)
            return;
        if (GoodsCheck())
        {
            mIsSendPacket = true;
            WebManager.Instance.RequestStageSkillCharge(mUseTicket, mUseTicket ? TICKET : 0, (short)mMode, (short)mCharId, OnReply);
            return;
        }
        OnClose();
        if (Price is var (item, count))
            UIUtils.GoodsCheck(item, count, isCheckOnly: false);
    }

    public override void OnClose() => CallBackInvoke(NOT_CHARGED);

    public override bool IsKeyEscapeExcute() => true;

    public override bool OnKeyConfirmExcute()
    {
        OnConfirmClick();
        return true;
    }

    private void OnReply(RSCallBackData reply)
    {
        mIsSendPacket = false;
        if (reply is { success: true, body: RSStageSkillChargePacketBody charged })
            CallBackInvoke(charged.chargeCnt);
    }

    private void CallBackInvoke(int count)
    {
        Once.Call(ref mCallBack, count);
        Close();
    }

    private bool GoodsCheck() => mUseTicket || IsSale || (Price is var (item, count) && UIUtils.GoodsCheck(item, count, isCheckOnly: true));

    private void ShowSkill(in CharacterTable helper, int level)
    {
        mLevel.ShowLevel(mLevelMax, level, helper.upgrade, UIUtils.StringFormat(TEXT_LEVEL, level));
        mFriend.SetSprite(GameTableManager.GetNullableData<ItemTable>(mCharId)?.icon ?? "");
        SkillTable? found = GameTableManager.GetNullableData<SkillTable>(helper.skill);
        mSkillSlot.SetActiveSelf(found != null);
        if (found is not { } skill)
            return;
        mTitle.SetText(skill.GetName(level - 1));
        mDesc.SetText(skill.GetDescription(level - 1));
        mSkillIcon.SetSprite(skill.icon);
        UIUtils.SetSkillSlotColor(skill.GetChargingBlockData()?.color ?? BlockColor.None, mSkillSlot);
    }

    private void ShowPrice()
    {
        mFree.SetActiveSelf(IsSale);
        mPerchageTable?.Node.Active = !IsSale;
        (int item, int count) = mUseTicket ? (TICKET, 1) : Price ?? default;
        mPerchaseType.SetSprite(GameTableManager.GetNullableData<ItemTable>(item)?.icon ?? "");
        mPerchase.SetText(count == 0 ? "" : UIUtils.GetCountComma(count));
        mPerchageTable?.Reposition();
    }
}
