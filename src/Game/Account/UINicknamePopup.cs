/*
 * Leads through a change of name in two steps, kept in mState. OnConfirm serves both: while typing
 * it checks the name and shows it once more, while confirming it checks again and sends the
 * request. OnClose goes one step back before it closes the window. After a success OnChanged tells
 * the opener through its callback, then closes.
 */
namespace Game.Account;

/// <summary>Changes the player's name: first it is typed, then confirmed. The first changes are free.</summary>
[Window(30027)]
public sealed class UINicknamePopup : UIClosableWindow
{
    private const int TYPING = 0;
    private const int CONFIRMING = 1;
    private const int TEXT_WORD_REFUSED = 1021117;
    private const int TEXT_NOTHING_TYPED = 1200008;
    private const int TEXT_SAME_NAME = 1200009;
    private const int TEXT_NAME_REFUSED = 1200037;
    private const int TEXT_FREE_CHANGES = 1000132;

    [Required]
    public TextInput? mInput;

    /// <summary>The price.</summary>
    public Label? mChangePay;

    /// <summary>How many changes are still free.</summary>
    public Label? mDescLabel;

    /// <summary>The name, to be looked at once more.</summary>
    public Label? mConfirmNickNameLabel;

    /// <summary>The first is seen when the change is free, all others when it isn't.</summary>
    public Node[] mConfirmBtns = [];

    /// <summary>What is seen in each of the two steps.</summary>
    public Node[] mNickNameCheckState = [];

    private readonly TypedFilter filter = new(trims: false, allowsEmoji: false, isName: true);
    private string mUserName = "";
    private Action? mNickNameChangeCallBack;
    private int mState;

    /// <summary>
    /// The price in diamonds, or 0 while the settings aren't there.
    /// </summary>
    private static int Cost => GameTableManager.Instance.ContentsConf?.nameChangeCost ?? 0;

    public void SetChangeNickNameCallBack(Action? callback) => mNickNameChangeCallBack = callback;

    public override void SetInfo(IUIInfoData? data)
    {
        base.SetInfo(data);
        mUserName = UserManager.Instance.GetUserName();
        mChangePay.SetText(UIUtils.GetCountComma(Cost));
        (mInput!.Hint.Live?.Get<Label>()).SetText(mUserName);
        bool isFree = UserManager.Instance.IsNickNameChangeFree();
        mDescLabel?.Node.SetActiveSelf(isFree);
        mDescLabel.SetText(UIUtils.StringFormat(TEXT_FREE_CHANGES, UserManager.Instance.GetNickNameChangeFreeCount()));
        for (int i = 0; i < mConfirmBtns.Length; i++)
            mConfirmBtns[i].SetActiveSelf(isFree == (i == 0));
        ShowStep(TYPING);
    }

    public void OnChangeNickName() => filter.Apply(mInput!);

    public void OnKeySubmitNickName()
    {
        OnConfirm();
        SoundManager.Instance.PlaySound(SoundManager.mButtonClickSound);
    }

    public void OnConfirm()
    {
        // The filter is told not to trim, so outer spaces fall away here. A name made of spaces
        // becomes empty and is refused below.
        string name = mInput!.Text.Trim();
        if (GameTableManager.Instance.ContainsFilter(name, out string word))
        {
            UIWindowToast.Open($"{GameTableManager.GetText(TEXT_WORD_REFUSED)}({word})", 1);
            return;
        }
        // Runs in both steps, so gems or free changes that were used up in between are noticed
        // before the request.
        if (!UserManager.Instance.IsNickNameChangeFree() && !UIUtils.GoodsCheck((int)GoodsType.Diamond, Cost, isCheckOnly: false))
            return;
        // Only the typing step compares with the current name, while an empty name is refused in
        // both.
        if (name == "" || (mState == TYPING && name == mUserName))
        {
            UIWindowToast.Open(GameTableManager.GetText(name == "" ? TEXT_NOTHING_TYPED : TEXT_SAME_NAME), 1);
            return;
        }
        if (mState == CONFIRMING)
        {
            // The step stays at CONFIRMING until OnChanged has the reply.
            WebManager.Instance.RequestUserNameChange(name, OnChanged);
            return;
        }
        mConfirmNickNameLabel.SetText(name);
        ShowStep(CONFIRMING);
    }

    public override void OnClose()
    {
        if (mState == TYPING)
            Close();
        else
            ShowStep(TYPING);
    }

    private void OnChanged(RSCallBackData reply)
    {
        if (reply.success)
        {
            mNickNameChangeCallBack?.Invoke();
            Close();
        }
        else if (reply.code != RSCallBackData.NO_REPLY && !UIUtils.LackErrorCheck(reply.code))
        {
            // Reached when a reply came and LackErrorCheck didn't take its code. Without a reply
            // the confirming step stays, so the player can send the same name again.
            UIWindowToast.Open(GameTableManager.GetText(TEXT_NAME_REFUSED), 1);
            ShowStep(TYPING);
        }
    }

    private void ShowStep(int step)
    {
        mState = step;
        mNickNameCheckState.ShowGroupArrayObject(step);
    }
}
