namespace Game.Characters;

/// <summary>Tells about a helper, and has the films in which he plays.</summary>
[Window(30017)]
public sealed class UIWindowCharacterInfo : UIClosableWindow
{
    public Node mCharParent = null!;

    /// <summary>The name, then what is known of him.</summary>
    public UICharacterInfoProfile[] mProfileArray = [];
    public Label mStoryDescLabel = null!;

    /// <summary>His story, and his films.</summary>
    public Node[] mTabGroup = [];
    public UICustomToggleObject[] mCharacterTab = [];
    public UIListView mScrollOVA = null!;

    /// <summary>Shown for a helper who is in no film.</summary>
    public Node mObjEmpty = null!;

    private Node? mCharacter;
    private List<OvaTable> mListOva = [];

    public override void SetInfo(IUIInfoData? data)
    {
        base.SetInfo(data);
        if (data is UIWindowCharacterInfoData shown)
            SetCharIndex(shown.mCharacterIdnex, shown.mLevel);
        OnStoryTab();
    }

    public void SetCharIndex(int index, int level)
    {
        if (GameTableManager.GetNullableData<CharacterTable>(index) is not { } row)
            return;
        for (int i = 0; i < mProfileArray.Length; i++)
            mProfileArray[i].SetDesc(i == 0 ? row.name : row.profileDesc.IsInOfRange(i - 1) ? row.profileDesc[i - 1] : 0);
        mStoryDescLabel.Text = GameTableManager.GetText(row.storyDesc);
        mCharacter.Live?.Destroy();
        mCharacter = UIUtils.GetStandingCharacter(index);
        mCharacter?.SetParent(mCharParent);
        mCharacter.SetChildrensColor<Sprite>(level > 0 ? Color.White : UIUtils.mNotHereYet);
        mListOva = GameTableManager.Instance.GetOvaTables(index) ?? [];
        mObjEmpty.Active = mListOva.Count == 0;
        mScrollOVA.SetItemCount(mListOva.Count, UIListView.ItemInitType.Reset);
    }

    public void OnStoryTab() => ShowScroll(0);
    public void OnFilmTab() => ShowScroll(1);

    /// <summary>Films are kept from now on, or no longer.</summary>
    public void OnChangeToggleSave() => mScrollOVA.Refresh();

    public override void Close()
    {
        MoviePlayerManager.RefreshOvaBadgeView();
        base.Close();
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        mScrollOVA.OnUpdateItem = (index, row) => UIScrollItemOva.Fill(mListOva, index, row);
        mScrollOVA.Init();
    }

    private void ShowScroll(int tab)
    {
        mTabGroup.ShowGroupArrayObject(tab);
        for (int i = 0; i < mCharacterTab.Length; i++)
            mCharacterTab[i].SetToggleActive(i == tab);
    }
}

/// <summary>One thing that is known of a helper.</summary>
public sealed class UICharacterInfoProfile : Component
{
    public Label mLabel = null!;

    /// <param name="textId">0 for nothing.</param>
    public void SetDesc([TextId] int textId)
    {
        Node.Active = textId > 0;
        mLabel.Text = textId > 0 ? GameTableManager.GetText(textId) : "";
    }
}
