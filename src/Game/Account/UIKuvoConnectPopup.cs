/*
 * Takes an address and a password, sends them to the server and shows one of three groups of
 * nodes: the form, the success or the failure. OnConnect checks the input and starts the request,
 * OnConnected chooses the group, and OnConfirmClick leads from a result to the end or back to the
 * form. The opener's record, handed over by SetKuvoQuestInfo, carries the new link back to it.
 */
using System.Text.RegularExpressions;

namespace Game.Account;

/// <summary>Links the player's account in the partner club.</summary>
[Window(30105)]
public sealed partial class UIKuvoConnectPopup : UIClosableWindow
{
    private const int FORM = 0;
    private const int DONE = 1;
    private const int FAILED = 2;
    private const int TEXT_ADDRESS_MISSING = 1026102;
    private const int TEXT_PASSWORD_MISSING = 1026103;
    private const int TEXT_FAILED = 1026201;

    /// <summary>
    /// Two codes share one text, so a wrong and a refused password look alike to the player.
    /// OnConnected uses TEXT_FAILED for a code that isn't listed.
    /// </summary>
    [TextId]
    private static readonly Dictionary<ResponseError, int> FailureTexts = new()
    {
        [ResponseError.CLUB_ADDRESS_UNKNOWN] = 1026202,
        [ResponseError.CLUB_PASSWORD_WRONG] = 1026203,
        [ResponseError.CLUB_PASSWORD_REFUSED] = 1026203,
        [ResponseError.CLUB_ADDRESS_TAKEN] = 1026204,
    };

    /// <summary>What is seen while typing, after success and after failure.</summary>
    public Node[] mGroup = [];

    [Required]
    public TextInput? mId;

    [Required]
    public TextInput? mPassword;
    public Label? mFailDescLabel;

    /// <summary>Says that the address isn't complete.</summary>
    public Node? mValidateEmailDscObject;

    /// <summary>Leads newcomers to the club's own page.</summary>
    public Node? mNewcomer;

    private RSKuvoQuestInfo? mKuvoQuestInfo;

    /// <summary>
    /// The whole address must match. After the @ stands either four numbers from 0 to 255 or dotted
    /// names that begin with a letter, with an ending of two to four letters: "com" fits, an ending
    /// of five letters doesn't.
    /// </summary>
    [GeneratedRegex(@"^(([\w-]+\.)+[\w-]+|([a-zA-Z]{1}|[\w-]{2,}))@((([0-1]?[0-9]{1,2}|25[0-5]|2[0-4][0-9])\.([0-1]?[0-9]{1,2}|25[0-5]|2[0-4][0-9])\.([0-1]?[0-9]{1,2}|25[0-5]|2[0-4][0-9])\.([0-1]?[0-9]{1,2}|25[0-5]|2[0-4][0-9])){1}|([a-zA-Z]+[\w-]+\.)+[a-zA-Z]{2,4})$")]
    private static partial Regex MatchEmailPattern { get; }

    /// <summary>The record of the window that opened this one. It learns of the link.</summary>
    public void SetKuvoQuestInfo(RSKuvoQuestInfo? info) => mKuvoQuestInfo = info;

    public override void SetInfo(IUIInfoData? data)
    {
        base.SetInfo(data);
        mId!.Text = mPassword!.Text = "";
        mValidateEmailDscObject?.SetActiveSelf(false);
        mNewcomer?.SetActiveSelf(PartnerClub.HasPage);
        Show(FORM);
    }

    public void OnKeySubmitCoupon()
    {
        OnConnect();
        SoundManager.Instance.PlaySound(SoundManager.mButtonClickSound);
    }

    public void OnConnect()
    {
        mValidateEmailDscObject?.SetActiveSelf(false);
        if (!WebManager.IsOnlineMode)
        {
            // The popup gets OnConnect itself, so another try reads the fields anew.
            UINetworkErrorPopup.OpenModal(again: OnConnect);
            return;
        }
        string address = mId!.Text.Trim(), password = mPassword!.Text.Trim();
        // The address goes first: when both fields are empty, the dialog asks for the address.
        if (address == "" || password == "")
            UIWindowDialogCommon.Open(
                DialogButtonOptionType.ButtonOne, GameTableManager.GetText(address == "" ? TEXT_ADDRESS_MISSING : TEXT_PASSWORD_MISSING));
        else if (!MatchEmailPattern.IsMatch(address))
            mValidateEmailDscObject?.SetActiveSelf(true);
        else
            WebManager.Instance.RequestKuvoUserConnect(address, password, OnConnected);
    }

    public void OnConfirmClick()
    {
        // A state of 1 or more closes the window. Otherwise the form returns with what was typed,
        // since Show leaves the fields alone.
        if (mKuvoQuestInfo is { state: >= 1 })
            Close();
        else
            Show(FORM);
    }

    public void OnSignUpPage() => PartnerClub.OpenPage();

    private void OnConnected(RSCallBackData reply)
    {
        // The record is changed in place and before DONE is shown, because OnConfirmClick reads
        // its state to decide whether to close.
        if (reply.code == 0 && reply.body is RSKuvoUserConnect linked && mKuvoQuestInfo != null)
            (mKuvoQuestInfo.state, mKuvoQuestInfo.userId) = (linked.state, linked.userId);
        if (reply.code != 0)
            mFailDescLabel.SetText(GameTableManager.GetText(FailureTexts.GetValueOrDefault((ResponseError)reply.code, TEXT_FAILED)));
        Show(reply.code == 0 ? DONE : FAILED);
    }

    private void Show(int group) => mGroup.ShowGroupArrayObject(group);
}
