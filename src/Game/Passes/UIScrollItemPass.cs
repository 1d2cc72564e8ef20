namespace Game.Passes;

/// <summary>A step of a pass: a gift for everybody, and one for whoever has the pass.</summary>
public abstract class UIScrollItemPass : Component
{
    public enum ButtonType
    {
        /// <summary>It would be there, with the pass.</summary>
        LOCK,

        /// <summary>The same for a step that lies ahead.</summary>
        OFFLOCK,
        RECEIVE,

        /// <summary>It lies ahead.</summary>
        OFF,

        /// <summary>It can be taken.</summary>
        ON,
    }

    private const float TAKEN_ALPHA = 0.45f;

    /// <summary>The number of the step, wherever it stands.</summary>
    public Label[] mLevel = [];

    // The first of each belongs to the gift for everybody.
    public Label[] mItemCounts = [];
    public Widget[] mItemParents = [];

    // What is seen beside the gift, one for each ButtonType.
    public Node[] mFreeItmeButtons = [];
    public Node[] mPaidItemButtons = [];

    /// <summary>The step was reached.</summary>
    public Node? mLevelOn;

    /// <summary>It is the last one that was.</summary>
    public Node? mLevelLine;

    private readonly UIStandardItem?[] mItems = new UIStandardItem?[2];
    private ButtonType mFreeButtonType;
    private ButtonType mPaidButtonType;
    private short mStep;
    private Action<short, bool>? mClickAction;

    public void OnFreeRecivedClick() => Click(mFreeButtonType, isFree: true);
    public void OnPaidRecivedClick() => Click(mPaidButtonType, isFree: false);

    /// <summary>The state of a gift.</summary>
    /// <param name="isOpen">Whether gifts of its kind are for this player.</param>
    protected static ButtonType GetButtonType(bool isOpen, bool isReached, bool isTaken) => (isOpen, isReached, isTaken) switch
    {
        (false, true, _) => ButtonType.LOCK,
        (false, false, _) => ButtonType.OFFLOCK,
        (_, _, true) => ButtonType.RECEIVE,
        (_, true, _) => ButtonType.ON,
        _ => ButtonType.OFF,
    };

    /// <param name="step">The row that the gifts are claimed with.</param>
    /// <param name="click">Is given the row, and whether the gift is the one for everybody.</param>
    protected void SetStep(short step, int level, bool isReached, bool isLast, Action<short, bool> click)
    {
        (mStep, mClickAction) = (step, click);
        foreach (Label label in mLevel)
            label.SetText($"{level}");
        mLevelOn.SetActiveSelf(isReached);
        mLevelLine.SetActiveSelf(isLast);
    }

    protected void SetFreeGift(int item, long count, ButtonType state)
    {
        mFreeButtonType = state;
        SetGift(0, item, count, mFreeItmeButtons, state);
    }

    protected void SetPaidGift(int item, long count, ButtonType state)
    {
        mPaidButtonType = state;
        SetGift(1, item, count, mPaidItemButtons, state);
    }

    private void SetGift(int slot, int item, long count, Node[] buttons, ButtonType state)
    {
        bool isTaken = state == ButtonType.RECEIVE;
        mItems[slot] ??= UIUtils.CreateItem(mItemParents[slot].Node);
        mItems[slot]?.SetItem(item, isShowShadow: true);
        mItemParents[slot].Alpha = isTaken ? TAKEN_ALPHA : 1;
        mItemCounts[slot].Text = UIUtils.GetCountComma(count);
        mItemCounts[slot].Node.Active = !isTaken;
        buttons.ShowGroupArrayObject((int)state);
    }

    private void Click(ButtonType state, bool isFree)
    {
        if (state == ButtonType.ON)
            mClickAction?.Invoke(mStep, isFree);
    }
}
