namespace Game.Characters;

/// <summary>Tells about a helper.</summary>
[Window(30017)]
public sealed class UIWindowCharacterInfo : UIBaseWindow
{
    public Node mCharParent = null!;

    /// <summary>The name, then what is known of him.</summary>
    public UICharacterInfoProfile[] mProfileArray = [];
    public Label mStoryDescLabel = null!;

    private Node? mCharacter;

    public override void SetInfo(IUIInfoData? data)
    {
        base.SetInfo(data);
        if (data is UIWindowCharacterInfoData shown)
            SetCharIndex(shown.mCharacterIdnex, shown.mLevel);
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
    }

    public void OnClose() => Close();

    public override bool OnKeyEscapeExcute()
    {
        Close();
        return true;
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
