namespace Game.Events.Fortune;

/// <summary>A cookie, and what may be in it.</summary>
public sealed class UIScrollItemReward_EventFortune : Component
{
    /// <summary>The look of the next cookie, and that of the others.</summary>
    public Node[] mBG = [];
    public Label[] mLevel = [];
    public Node[] mItemParents = [];
    public Label[] mAmounts = [];

    private readonly List<UIStandardItem?> mStandardItems = [];

    public void SetInfo(EventFortuneTable cookie, bool IsOn)
    {
        mBG.ShowGroupArrayObject(IsOn ? 0 : 1);
        foreach (Label level in mLevel)
            level.Text = $"{cookie.index - FortuneCells.BEFORE_FIRST}";
        EventLots.Show(GameTableManager.Instance.GetGachaGroup(cookie.gachaType), mItemParents, mAmounts, mStandardItems, "{0}");
    }
}
