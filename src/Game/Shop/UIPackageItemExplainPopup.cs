namespace Game.Shop;

/// <summary>Lists what a pack holds, before it is bought.</summary>
[Window(30051)]
public sealed class UIPackageItemExplainPopup : UIBaseWindow
{
    private const int CELL_WIDTH = 704;
    private const int CELL_HEIGHT = 166;

    public UIListView mRewardScroll = null!;
    public Label? mTitle;

    private PackageTable? mPackageTable;

    public void SetPackageIndex(int itemId)
    {
        if (GameTableManager.GetNullableData<ItemTable>(itemId) is not { } item)
            return;
        mTitle.SetText(GameTableManager.GetText(item.name));
        mPackageTable = GameTableManager.GetNullableData<PackageTable>(item.package);
        mRewardScroll.SetItemCount(mPackageTable?.content?.Length ?? 0, UIListView.ItemInitType.Reset);
    }

    public void OnScrollUpdateItem(int i, Node row)
    {
        if (mPackageTable is { content: { } content, count: { } count } && i < content.Length && i < count.Length)
            row.Get<UIScrollItemReward>()?.SetInfo(content[i], count[i]);
    }

    public void OnConfirm() => Close();
    public void OnClose() => Close();
    public override bool IsKeyEscapeExcute() => true;

    public override bool OnKeyEscapeExcute()
    {
        Close();
        return true;
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        mRewardScroll.OnUpdateItem = OnScrollUpdateItem;
        mRewardScroll.Init(CELL_WIDTH, CELL_HEIGHT);
    }
}
