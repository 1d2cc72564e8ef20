namespace Game.Mail;

/// <summary>Lets the player choose the helper who comes out of a letter.</summary>
[Window(30052)]
public sealed class UIWindowSelectCharacter : UIClosableWindow
{
    private const int CELL_WIDTH = 222;
    private const int CELL_HEIGHT = 232;
    private const float BEFORE_LIST = 0.03f;

    [Required]
    public UIListView? mCharacterList;

    /// <summary>Shown while nobody is chosen.</summary>
    public Node? mNoneSelectObject;

    /// <summary>The button that can be pressed, then what is seen in its place.</summary>
    public Node[] mConfirmObjects = [];

    [Required]
    public UISelectedCharacterInfo? mSelectCharacterInfo;

    private long mMalilIndex;
    private List<CharacterTable> mCharacterTableList = [];
    private CharacterTable? mSelectCharacter;
    private Action<RSCallBackData>? mSuccessCallBack;

    protected override void OnCreated()
    {
        base.OnCreated();
        mCharacterList!.OnUpdateItem = OnScrollUpdateItem;
        mCharacterList.Init(CELL_WIDTH, CELL_HEIGHT);
    }

    public override void SetInfo(IUIInfoData? data)
    {
        OnSelectItemCallBack(null);
        base.SetInfo(data);
    }

    public void SetDataInfo(long mailID, List<CharacterTable> characterTableList)
    {
        (mMalilIndex, mCharacterTableList) = (mailID, characterTableList);
        After(BEFORE_LIST, () => mCharacterList!.SetItemCount(mCharacterTableList.Count, UIListView.ItemInitType.Reset), clock: Clock.Ui);
    }

    /// <param name="successCallBack">Is given the opened letter.</param>
    public void SetCallBackData(Action<RSCallBackData> successCallBack) => mSuccessCallBack = successCallBack;

    public void OnSelectSummons()
    {
        if (mSelectCharacter is { } character)
            WebManager.Instance.RequestMailOpen(mMalilIndex, character.index, isPackage: false, isTheme: false, OnOpened);
    }

    private void OnScrollUpdateItem(int index, Node cell)
    {
        if (mCharacterTableList.IsInOfRange(index))
            cell.Get<UIScrollItemSelectCharacter>()?.SetInfo(mCharacterTableList[index], character => OnSelectItemCallBack(character));
    }

    private void OnSelectItemCallBack(CharacterTable? chosen)
    {
        mSelectCharacter = chosen;
        mSelectCharacterInfo!.SetActiveSelf(chosen != null);
        mNoneSelectObject?.SetActiveSelf(chosen == null);
        mConfirmObjects.ShowGroupArrayObject(chosen != null ? 0 : 1);
        if (chosen is { } character)
            mSelectCharacterInfo!.SetInfo(character, clickCallBack: null);
    }

    private void OnOpened(RSCallBackData reply)
    {
        if (!reply.success)
            return;
        Close();
        Once.Call(ref mSuccessCallBack, reply);
    }
}
