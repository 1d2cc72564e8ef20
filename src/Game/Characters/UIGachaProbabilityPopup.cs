namespace Game.Characters;

/// <summary>Tells how likely each helper is.</summary>
[Window(30043)]
public sealed class UIGachaProbabilityPopup : UIClosableWindow
{
    private const int CELL_WIDTH = 800;
    private const int CELL_HEIGHT = 92;

    public UIListView mList = null!;

    private int mMaxProbability;
    private List<GachaTable> mGachaInfo = [];

    public override void SetInfo(IUIInfoData? data)
    {
        base.SetInfo(data);
        SetGachInfoData(group: 0);
    }

    public void SetGachInfoData(int group)
    {
        mGachaInfo = [.. (GameTableManager.Instance.GetCharacterGachaGroup(group) ?? []).OrderBy(lot => lot.index)];
        mMaxProbability = mGachaInfo.Sum(lot => lot.probability);
        mList.Init(CELL_WIDTH, CELL_HEIGHT);
        mList.SetItemCount(mGachaInfo.Count, UIListView.ItemInitType.Reset);
    }

    public void OnScrollUpdateItem(int i, Node row)
    {
        if (mGachaInfo.IsInOfRange(i))
            row.Get<UIScrollItemGachaProbability>()?.SetInfo(mGachaInfo[i], mMaxProbability);
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        mList.OnUpdateItem = OnScrollUpdateItem;
    }
}

/// <summary>A helper, and how likely he is.</summary>
public sealed class UIScrollItemGachaProbability : Component
{
    public Label mName = null!;
    public Label mProbability = null!;

    public void SetInfo(GachaTable lot, int max)
    {
        mName.Text = GameTableManager.GetNullableData<CharacterTable>(lot.itemId) is { } helper ? GameTableManager.GetText(helper.name) : "";
        mProbability.Text = $"{(float)lot.probability / max * 100:f3}%";
    }
}
