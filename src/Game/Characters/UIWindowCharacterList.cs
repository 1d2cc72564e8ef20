namespace Game.Characters;

/// <summary>Lets the player pick one of his helpers, as the face that others see.</summary>
[Window(30072)]
public sealed class UIWindowCharacterList : UIBaseWindow
{
    private const int CELL_WIDTH = 220;
    private const int CELL_HEIGHT = 250;

    public UIListView mInvenList = null!;
    public Node mSortButton = null!;
    public Node mSortArrow = null!;
    public Label mSortLabel = null!;
    public UIInvenSorting mSortingObject = null!;

    private List<Character> mCharcterInven = [];
    private Action<int>? mSelectCallBack;
    private Action? mCloseCallBack;

    private static int Setting => LocalPrefs.GetIntFromKey(LocalPrefs.PREFS_READY_SETTING_CHARACTER_SORT, 1);

    public void SetInfo(Action<int>? selectCallBack, Action? closeCallBack, bool IsShowSortButton)
    {
        (mSelectCallBack, mCloseCallBack) = (selectCallBack, closeCallBack);
        mSortButton.Active = IsShowSortButton;
        mSortingObject.OnClose();
        mCharcterInven = [.. (UserManager.Instance.GetInventory(ItemType.Character)?.Values ?? Enumerable.Empty<Inventory>())
            .Cast<Character>().Where(helper => GameTableManager.Instance.GetItemTable(helper.mIndex) is { show: > 0 })];
        Show(isDescending: false);
    }

    public void OnSortClick() => mSortingObject.SetSoritngData(isCharacter: true, Setting, chosen =>
    {
        LocalPrefs.SetIntFromKey(LocalPrefs.PREFS_READY_SETTING_CHARACTER_SORT, chosen);
        Show(isDescending: chosen % 2 == 0);
    });

    public void OnClose()
    {
        mCloseCallBack?.Invoke();
        Close();
    }

    public override bool OnKeyEscapeExcute()
    {
        if (mSortingObject.Node.Active)
            mSortingObject.OnClose();
        else
            OnClose();
        return true;
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        mInvenList.OnUpdateItem = OnScrollUpdateItem;
        mInvenList.Init(CELL_WIDTH, CELL_HEIGHT);
    }

    private void Show(bool isDescending)
    {
        mCharcterInven.Sort((x, y) =>
        {
            int order = string.Compare(GameTableManager.GetText(x.mIndex), GameTableManager.GetText(y.mIndex), StringComparison.CurrentCulture);
            return isDescending ? -order : order;
        });
        mSortLabel.Text = UIInvenSorting.NameOf(isCharacter: true, Setting);
        mSortArrow.Rotation = UIInvenSorting.TurnOf(Setting);
        mInvenList.SetItemCount(mCharcterInven.Count, UIListView.ItemInitType.Reset);
    }

    private void OnScrollUpdateItem(int i, Node cell)
    {
        if (mCharcterInven.IsInOfRange(i))
            cell.Get<UIScrollItemCharacter>()?.SetCharInfo(mCharcterInven[i], OnSelect, UserManager.Instance.GetAvatar());
    }

    private void OnSelect(int index)
    {
        mSelectCallBack?.Invoke(index);
        Close();
    }
}
