namespace Game.Shop;

/// <summary>Lists what a pack holds.</summary>
public abstract class UIPackageContents : UIClosableWindow
{
    private const int CELL_WIDTH = 704;
    private const int CELL_HEIGHT = 166;

    public UIListView mRewardScroll = null!;
    public Label? mTitle;

    private PackageTable? table;

    public void OnScrollUpdateItem(int i, Node row)
    {
        if (table is { content: { } content, count: { } count } && i < content.Length && i < count.Length)
            row.Get<UIScrollItemReward>()?.SetInfo(content[i], count[i]);
    }

    public void OnConfirm() => Close();
    public override bool IsKeyEscapeExcute() => true;

    protected void Show([TextId] int name, PackageTable? package)
    {
        table = package;
        mTitle.SetText(GameTableManager.GetText(name));
        mRewardScroll.SetItemCount(package?.content?.Length ?? 0, UIListView.ItemInitType.Reset);
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        mRewardScroll.OnUpdateItem = OnScrollUpdateItem;
        mRewardScroll.Init(CELL_WIDTH, CELL_HEIGHT);
    }
}
