using System.Text.RegularExpressions;

namespace Game.Account;

/// <summary>Writes a letter to those who run the town.</summary>
[Window(30031)]
public sealed partial class UIServiceCenterPopup : UIClosableWindow
{
    private const int MOST_LETTERS = 256;
    private const int TEXT_NAME = 1000089;
    private const int TEXT_PLAYER_ID = 1000066;
    private const int TEXT_NOT_CHOSEN = 1000091;
    private const int TEXT_LETTER_EMPTY = 1000106;
    private const int TEXT_ADDRESS_BROKEN = 1000107;
    private const int TEXT_SENT = 1200031;

    private static readonly Color mInquireTypeColor = new(142 / 255f, 158 / 255f, 171 / 255f);
    private static readonly Color ChosenColor = new(0, 0, 0);

    public Node? mTypeSelectGroup;
    public Label? mPid;
    public Label? mNickName;
    public Label? mInquireTextCount;
    public Label? mInquireType;

    [Required]
    public TextInput? mInquireInput;

    [Required]
    public TextInput? mMailInput;

    /// <summary>A mark for each kind of letter.</summary>
    public Node[] mSelectObjectArray = [];

    [TextId]
    public int[] mTypeStringIndexArray = [1000063, 1000093, 1000094, 1000095];

    private readonly TypedFilter filter = new(trims: false, allowsEmoji: false);

    /// <summary>-1 until one is chosen.</summary>
    private int mTypeSelectIndex = -1;

    // A match anywhere is enough: people write their name beside the address.
    [GeneratedRegex(@"[a-zA-Z0-9!#$%&'*+/=?^_`{|}~-]+(?:\.[a-zA-Z0-9!#$%&'*+/=?^_`{|}~-]+)*@(?:[a-zA-Z0-9](?:[a-zA-Z0-9-]*[a-zA-Z0-9])?\.)+[a-zA-Z0-9](?:[a-zA-Z0-9-]*[a-zA-Z0-9])?")]
    private static partial Regex Address { get; }

    public override void SetInfo(IUIInfoData? data)
    {
        base.SetInfo(data);
        mNickName.SetText(UIUtils.StringFormat(TEXT_NAME, UserManager.Instance.GetUserName()));
        mPid.SetText(UIUtils.StringFormat(TEXT_PLAYER_ID, UserManager.Instance.GetUserLoginID()));
        mInquireInput!.Text = mMailInput!.Text = "";
        mTypeSelectGroup?.SetActiveSelf(false);
        Choose(-1);
        OnInquireTextChange();
    }

    public void OnInquireTextChange()
    {
        filter.Apply(mInquireInput!);
        mInquireTextCount.SetText(UIUtils.GetCountOf(mInquireInput!.Text.Length, MOST_LETTERS));
    }

    public void OnTypeSortClick() => mTypeSelectGroup?.SetActiveSelf(true);

    /// <param name="mark">The place of the kind in the list.</param>
    public void OnTypeSelect(int mark)
    {
        Choose(mark);
        OnClose();
    }

    public void OnSendClick()
    {
        if (mInquireInput!.Text == "")
            UIWindowToast.Open(GameTableManager.GetText(TEXT_LETTER_EMPTY), 1);
        else if (!Address.IsMatch(mMailInput!.Text))
            UIWindowToast.Open(GameTableManager.GetText(TEXT_ADDRESS_BROKEN), 1);
        else
            WebManager.Instance.RequestCustomerSatisfactionSend(
                (short)(mTypeSelectIndex < 0 ? mTypeStringIndexArray.Length : mTypeSelectIndex + 1), mInquireInput.Text, mMailInput.Text, OnSent);
    }

    public override void OnClose()
    {
        if (mTypeSelectGroup is { Active: true } list)
            list.Active = false;
        else
            Close();
    }

    public override bool IsKeyEscapeExcute() => true;

    private void OnSent(RSCallBackData reply)
    {
        if (!reply.success)
            return;
        UIWindowToast.Open(GameTableManager.GetText(TEXT_SENT), 1);
        OnClose();
    }

    private void Choose(int type)
    {
        mTypeSelectIndex = type;
        mSelectObjectArray.ShowGroupArrayObject(type);
        mInquireType.SetText(GameTableManager.GetText(type < 0 ? TEXT_NOT_CHOSEN : mTypeStringIndexArray.ElementAtOrDefault(type)));
        mInquireType?.Tint = type < 0 ? mInquireTypeColor : ChosenColor;
    }
}
