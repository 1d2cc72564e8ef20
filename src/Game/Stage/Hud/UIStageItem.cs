namespace Game.Stage.Hud;

/// <summary>The hammer beside the board, and how many are left.</summary>
public sealed class UIStageItem : Component
{
    private const int HAMMER = (int)GoodsType.ItemToyHammer;
    private const float PRESS_TIME = 0.15f;

    /// <summary>There is none left, but there are some to buy.</summary>
    public Node? mBuyObject;
    public Node? mAmountGroup;
    public Label? mAmount;

    /// <summary>Has the parameters "buy" and "press".</summary>
    public Animator? mBuyAni;

    private UIStageScreenHelper? mStageScreen;

    public void Set(UIStageScreenHelper stageScreen)
    {
        mStageScreen = stageScreen;
        SkillItemCountRefresh();
    }

    public void SkillItemCountRefresh()
    {
        int amount = GetItemAmount();
        mBuyObject.SetActiveSelf(amount == 0 && !LocalModeManager.IsLocal);
        mAmountGroup.SetActiveSelf(amount > 0);
        mAmount.SetText(UIUtils.GetCountComma(amount));
    }

    public void OnClickButton()
    {
        if (mStageScreen?.mIsRearrange != false || !PuzzleStageManager.Instance.IsSkillActionAble())
            return;
        if (GetItemAmount() == 0)
        {
            if (!LocalModeManager.IsLocal && GameTableManager.GetNullableData<ShopTable>(HAMMER) is { } offer)
                UIManager.Instance.OpenModalWindow<UISkillItemBuyPopup>()?.SetData(offer, BuyCallback);
        }
        else if (SkillManager.Instance.CanSkillItemUse())
        {
            ItemUseAniStart();
            SkillManager.Instance.UseSkillItem();
        }
    }

    public void BuyCallback(RSCallBackData reply)
    {
        if (reply.success)
            ItemBuyAniStart();
    }

    public void ItemUseAniStart() => Flash("press");

    public void ItemBuyAniStart()
    {
        Flash("buy");
        SkillItemCountRefresh();
    }

    protected override void OnCreated()
    {
        Own(UIEvent.AddEvent<EventSkillItemRefresh>(_ => SkillItemCountRefresh()), forLife: true);
        Own(UIEvent.AddEvent<EventLocalMode>(_ => SkillItemCountRefresh()), forLife: true);
    }

    private static int GetItemAmount() =>
        InventoryManager.Instance.GeSpecialItemCount(HAMMER) + (SkillManager.Instance.IsHammerPaid ? 1 : 0);

    private void Flash(string parameter)
    {
        mBuyAni.SetBoolEvent(parameter, true);
        UIUtils.DelayUnScaledTime(PRESS_TIME, () => mBuyAni.Live.SetBoolEvent(parameter, false));
    }
}
