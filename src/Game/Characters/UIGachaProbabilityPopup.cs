namespace Game.Characters;

/// <summary>Tells how likely each helper is, or each prize of an event.</summary>
[Window(30043)]
public sealed class UIGachaProbabilityPopup : UINoticeWindow
{
    private const int CELL_WIDTH = 800;
    private const int CELL_HEIGHT = 92;

    public UIListView mList = null!;

    /// <summary>Each lot, and what the chances of its draw add up to.</summary>
    private List<(GachaTable Lot, int All)> mGachaInfo = [];

    public override void SetInfo(IUIInfoData? data)
    {
        base.SetInfo(data);
        SetGachInfoData(group: 0);
    }

    public void SetGachInfoData(int group) => ShowDraws(GameTableManager.Instance.GetCharacterGachaGroup(group));

    /// <summary>Shows the lots of several draws, one below the other.</summary>
    public void ShowDraws(params ReadOnlySpan<IReadOnlyCollection<GachaTable>?> draws)
    {
        mGachaInfo = [];
        foreach (IReadOnlyCollection<GachaTable>? draw in draws)
        {
            int all = draw?.Sum(lot => lot.probability) ?? 0;
            mGachaInfo.AddRange((draw ?? []).OrderBy(lot => lot.index).Select(lot => (lot, all)));
        }
        mList.Init(CELL_WIDTH, CELL_HEIGHT);
        mList.SetItemCount(mGachaInfo.Count, UIListView.ItemInitType.Reset);
    }

    public void OnScrollUpdateItem(int i, Node row)
    {
        if (mGachaInfo.IsInOfRange(i))
            row.Get<UIScrollItemGachaProbability>()?.SetInfo(mGachaInfo[i].Lot, mGachaInfo[i].All);
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        mList.OnUpdateItem = OnScrollUpdateItem;
    }
}

/// <summary>A helper or a prize, and how likely it is.</summary>
public sealed class UIScrollItemGachaProbability : Component
{
    public Label mName = null!;
    public Label mProbability = null!;

    public void SetInfo(GachaTable lot, int max)
    {
        mName.Text = GameTableManager.GetNullableData<CharacterTable>(lot.itemId) is { } helper
            ? GameTableManager.GetText(helper.name)
            : UIUtils.GetItemNameQuantity(lot.itemId, lot.count);
        mProbability.Text = $"{UIUtils.GetDecimal((float)lot.probability / max * 100, "f3")}%";
    }
}
