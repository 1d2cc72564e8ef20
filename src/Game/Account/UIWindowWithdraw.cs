namespace Game.Account;

/// <summary>Deletes the account. Nobody does that by mistake: he has to type so first.</summary>
[Window(30030)]
public sealed class UIWindowWithdraw : UIClosableWindow
{
    private const int TEXT_GOODBYE = 1000061;

    [Required]
    public Button? mBtnDrop;

    [Required]
    public TextInput? mInput;

    private string mStrConfirm = "";

    public override void SetInfo(IUIInfoData? data)
    {
        base.SetInfo(data);
        mInput!.Show("");
        UpdateInput();
    }

    public void UpdateInput() => mBtnDrop.SetButtonEnable_image(mInput!.Text == mStrConfirm, "button_coral", "button_disabled");

    public void OnClickConfirm() => AuthenticationManager.Instance.Withdraw(isDeleted =>
    {
        if (isDeleted)
            UIOptionPopup.SendLoginScene();
    });

    public override bool IsKeyEscapeExcute() => true;

    protected override void OnCreated()
    {
        base.OnCreated();
        mStrConfirm = GameTableManager.GetText(TEXT_GOODBYE);
    }
}
